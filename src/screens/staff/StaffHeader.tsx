import { COLOR } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { confirm } from '@/utils/confirm';
import { HeaderButton } from '@/components/screen/Header';
import { LogoHeader } from '@/components/screen/LogoHeader';

type StaffHeaderProps = {
  role: 'admin' | 'support';
  onMenu: () => void;
  onNotifications: () => void;
  hasNewNotification?: boolean;
  /** Runs once the person has confirmed to go back to their own account. */
  onSwitchBack: () => void;
};

/** The bar of an administrator's or a support person's home. */
export function StaffHeader({ role, onMenu, onNotifications, hasNewNotification, onSwitchBack }: StaffHeaderProps) {
  const askToSwitchBack = () => confirm(labels.backToTeacher, messages.confirmBackToTeacher, onSwitchBack);

  return (
    <LogoHeader
      isHome
      title={labels[role]}
      left={
        <>
          <HeaderButton icon="menu" title={labels.menu} color={COLOR.WHITE} onPress={onMenu} canRepeat />
          <HeaderButton
            icon="notifications"
            title={labels.notifications}
            hasDot={hasNewNotification}
            color={COLOR.WHITE}
            onPress={onNotifications}
          />
        </>
      }
      right={
        <HeaderButton
          icon="switch-account"
          title={labels.backToTeacher}
          color={COLOR.WHITE}
          onPress={askToSwitchBack}
          canRepeat
        />
      }
    />
  );
}
