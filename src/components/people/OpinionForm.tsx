import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { result, type Task } from '@/actions/results';
import { space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { Button } from '@/components/basics/Button';
import { CheckBoxWithText } from '@/components/form/CheckBoxWithText';
import { LabelledField } from '@/components/form/LabelledField';
import { LabelledInput } from '@/components/form/LabelledInput';
import { StarPicker } from '@/components/form/StarPicker';
import { useTask } from '@/components/form/useTask';
import { Screen } from '@/components/screen/Screen';
import { Avatar, type AvatarProps } from './Avatar';

export type WrittenOpinion = { rating: number; comment: string; anonymous: boolean };

type OpinionFormProps = {
  title: string;
  /** What is rated. */
  label: string;
  /** Whom it is about. */
  person?: Pick<AvatarProps, 'uri' | 'name'>;
  /** What was written before. */
  before?: Partial<WrittenOpinion> | null;
  canBeAnonymous?: boolean;
  /** The comment's limit, which the form shows and doesn't enforce. */
  maxChar?: number;
  send: (opinion: WrittenOpinion) => Task;
  /** Follows on a result that isn't an error. */
  onDone?: () => void;
};

/** Stars and a comment about a person, a lesson or a call. */
export function OpinionForm({
  title,
  label,
  person,
  before,
  canBeAnonymous = false,
  maxChar = 300,
  send,
  onDone,
}: OpinionFormProps) {
  const [first] = useState({ rating: 0, comment: '', anonymous: false, ...before });
  const [opinion, setOpinion] = useState(first);
  const { rating, comment, anonymous } = opinion;
  const { run, frame } = useTask(onDone);
  const submit = () => run(rating ? send(opinion) : async () => result('error', '', messages.noRating));
  return (
    <Screen
      {...frame}
      title={title}
      hasChanges={rating !== first.rating || comment !== first.comment}
      isEdit
      action={<Button title={labels.submit} onPress={submit} canRepeat />}
    >
      {person ? (
        <View style={styles.person}>
          <Avatar {...person} size="l" />
        </View>
      ) : null}
      <LabelledField label={label}>
        <StarPicker label={label} value={rating} onChange={rating => setOpinion({ ...opinion, rating })} />
      </LabelledField>
      <LabelledInput
        label={labels.leaveComment}
        placeholder={messages.reviewCommentPH}
        value={comment}
        onChange={comment => setOpinion({ ...opinion, comment })}
        isMultiline
        hasCounter={maxChar}
      />
      {canBeAnonymous ? (
        <CheckBoxWithText
          label={labels.leaveAsAnonymous}
          value={anonymous}
          onChange={anonymous => setOpinion({ ...opinion, anonymous })}
        />
      ) : null}
    </Screen>
  );
}

const styles = StyleSheet.create({ person: { alignItems: 'center', marginTop: space.s } });
