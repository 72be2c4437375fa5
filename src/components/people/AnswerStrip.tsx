import { Strip } from '@/components/list/Strip';

type Answer = {
  answer?: string | null;
  /** Subjects and people have a picture. */ avatarUrl?: string | null;
  name?: string | null;
};

/** The answers to a question of a profile. */
export const AnswerStrip = ({ answers = [] }: { answers?: readonly Answer[] }) => (
  <Strip
    items={answers.map(({ avatarUrl, name, answer }) => ({
      picture: avatarUrl || undefined,
      text: avatarUrl ? name : answer,
    }))}
  />
);
