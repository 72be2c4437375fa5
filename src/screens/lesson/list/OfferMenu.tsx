import type { ReactNode } from 'react';
import { FloatingMenu } from '@/components/list/FloatingMenu';
import { labels } from '@/i18n/labels';
import { useAppSelector } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { open } from '@/utils/navigation';

/** Over what is booked: what a teacher can do with the times on offer. */
export function OfferMenu({ children }: { children: ReactNode }) {
  const isTeacher = useAppSelector(isVMXTeacher);
  if (!isTeacher) return children;
  return (
    <FloatingMenu
      options={[
        { key: 'create', icon: 'event', label: labels.createLesson, onSelect: () => open('createMeetScheduleScreen') },
        {
          key: 'edit',
          icon: 'edit-calendar',
          label: labels.editLesson,
          onSelect: () => open('hostedMeetScheduleListScreen'),
        },
        {
          key: 'settings',
          icon: 'settings',
          label: labels.settings,
          onSelect: () => open('settingScreen'),
        },
      ]}
    >
      {children}
    </FloatingMenu>
  );
}
