import { useState, type ReactNode } from 'react';
import { getImmediateStudents } from '@/actions/lesson/immediate';
import { orNull } from '@/actions/request';
import type { Contact } from '@/api/profile';
import { Await } from '@/components/screen/Await';
import { HeaderButton } from '@/components/screen/Header';
import { useRenewal } from '@/components/screen/useRenewal';
import { labels } from '@/i18n/labels';
import { open, type SceneKey } from '@/utils/navigation';

type Page = {
  contacts: readonly Contact[];
  retry: () => void;
  /** Leads to further students, and back from there with the one who was added. */
  right: ReactNode;
};
type StudentsToChooseProps = { title: string; popToScene: SceneKey; children: (page: Page) => ReactNode };

/** Loads the teacher's students for a scene that chooses among them. */
export function StudentsToChoose({ title, popToScene, children }: StudentsToChooseProps) {
  const [contacts, setContacts] = useState<Contact[]>();
  const load = () => getImmediateStudents().then(setContacts);
  const renew = () => void load().catch(orNull);
  useRenewal(() => contacts && renew());
  const add = () => open('searchStudentScreen', { popToScene, shouldPromptAddRelation: true });
  return (
    <Await title={title} isThere={contacts !== undefined} load={load}>
      {contacts &&
        children({
          contacts,
          retry: renew,
          right: <HeaderButton icon="person-add" title={labels.addStudent} onPress={add} />,
        })}
    </Await>
  );
}
