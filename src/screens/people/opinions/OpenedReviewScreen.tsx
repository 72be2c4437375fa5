import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { getEndorsement, getEndorsementById, getVariousTypeReviewById } from '@/actions/people/opinions';
import { Stars } from '@/components/basics/Stars';
import { Text } from '@/components/basics/Text';
import { SectionHeader } from '@/components/list/SectionHeader';
import { SolidItemContainer } from '@/components/list/SolidItemContainer';
import { Await } from '@/components/screen/Await';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { isEmptyOrWhiteSpace } from '@/utils/form/checks';
import type { SceneProps } from '@/utils/navigation';

type Props = SceneProps<'openedReviewScreen'>;
type Params = Props['route']['params'];

/** An endorsement or a review in full. What a list knows of it shows until the whole is there. */
export function OpenedReviewScreen({ route: { params } }: Props) {
  const [opinion, setOpinion] = useState(() => knownOf(params));
  const load = async () => {
    const whole = await find(params);
    if (whole) setOpinion(whole);
  };
  const comment = opinion?.comment ?? '';
  const isEmpty = isEmptyOrWhiteSpace(comment);
  return (
    <Screen title={labels.review}>
      <Await isThere={opinion !== undefined} mayBeOld load={load}>
        <SolidItemContainer style={styles.rating}>
          <Text kind="strong">{labels.rating}</Text>
          <Stars rating={opinion?.rating ?? 0} size={36} />
        </SolidItemContainer>
        <SolidItemContainer>
          <SectionHeader title={labels.comment} />
          <Text kind={isEmpty ? 'note' : 'body'}>{isEmpty ? labels.na : comment}</Text>
        </SolidItemContainer>
      </Await>
    </Screen>
  );
}

function knownOf(params: Params) {
  if ('eId' in params) return undefined;
  const { item } = params;
  return { rating: item.rating, comment: 'comment' in item ? item.comment : item.review_text };
}

function find(params: Params) {
  if ('eId' in params) return getEndorsementById(params);
  const { item } = params;
  if ('to_user_id' in item) {
    const { from_user_id: fromUid, to_user_id: toUid } = item;
    return fromUid ? getEndorsement({ fromUid, toUid }) : undefined;
  }
  const id = item.teacher_review_id || item.student_review_id || item.meet_review_id;
  return id && item.type !== undefined ? getVariousTypeReviewById({ id, type: item.type }) : undefined;
}

const styles = StyleSheet.create({ rating: { alignItems: 'center' } });
