import { Strip } from '@/components/list/Strip';

type Answer = {
  answer?: string | null;
  name?: string | null;
  /** Subjects, languages and people have a picture. The own answers call it `imgUrl`. */
  avatarUrl?: string | null;
  imgUrl?: string | null;
};

/** The answers to a question of a profile. */
export const AnswerStrip = ({ answers = [] }: { answers?: readonly Answer[] }) => (
  <Strip
    items={answers.map(({ answer, name = answer, avatarUrl, imgUrl }) => {
      const picture = avatarUrl || imgUrl;
      return { picture: picture || undefined, text: picture ? name : answer };
    })}
  />
);
