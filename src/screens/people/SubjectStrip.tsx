import type { TeachingSubject } from '@/api/user';
import { wayTo } from '@/utils/navigation';
import { Strip } from '@/components/list/Strip';

type SubjectStripProps = {
  subjects?: readonly TeachingSubject[];
  /** The subjects of the signed-in user lead to their editor, those of others to what is taught. */
  isOwn?: boolean;
};

/** What a teacher teaches. */
export const SubjectStrip = ({ subjects = [], isOwn = false }: SubjectStripProps) => (
  <Strip
    items={subjects.map((subject, sIndex) => ({
      picture: subject.imgUrl ?? null,
      text: subject.name,
      onPress: isOwn ? wayTo('editSubjectScreen', { sIndex }) : wayTo('subjectDetailPreviewScreen', { subject }),
    }))}
  />
);
