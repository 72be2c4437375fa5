import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { GiftTxnDetails } from '@/api/fund';
import { Icon } from '@/components/basics/Icon';
import { MaybeTouchable } from '@/components/basics/MaybeTouchable';
import { Text } from '@/components/basics/Text';
import { LinkGroups } from '@/components/list/LinkGroups';
import { SectionHeader } from '@/components/list/SectionHeader';
import { SolidItemContainer } from '@/components/list/SolidItemContainer';
import { Picture } from '@/components/media/Picture';
import { Avatar } from '@/components/people/Avatar';
import { COLOR, INPUT, pictureSize, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { useAppSelector } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { wayToBooked } from '@/utils/lesson/booked';
import { open, type SceneProps } from '@/utils/navigation';
import { getFullname } from '@/utils/people/names';
import { formatUTCToLocalNaturalDateTime } from '@/utils/time/dates';
import { TransactionSign } from './TransactionRow';
import { TransactionScreen } from './TransactionScreen';

/** A gift that was given or received, as the wallet knows it. */
export const GiftTransactionDetailScreen = ({ route: { params } }: SceneProps<'giftTransactionDetailScreen'>) => (
  <TransactionScreen {...params}>
    <Details />
  </TransactionScreen>
);

function Details() {
  const { fundTxn: txn, detailRows } = useAppSelector(state => state.fund.fundTxnDetails);
  const isTeacher = useAppSelector(isVMXTeacher);
  const gift = Array.isArray(detailRows) ? null : detailRows;
  const amount = txn.txn_amount || 0;
  const openLesson = gift?.bookingSlotId && wayToBooked({ booking_slot_id: gift.bookingSlotId }, isTeacher);
  return (
    <>
      <SolidItemContainer style={styles.card}>
        {gift ? <GiftAndPerson gift={gift} isReceived={amount > 0} /> : <TransactionSign icon="card-giftcard" />}
        <View>
          <Text kind="display" style={!amount && styles.nothing}>
            {amount.toFixed(2)}
            <Text kind="note"> {txn.currency_code}</Text>
          </Text>
          <Text kind="strong" style={styles.text}>
            {txn.txn_type_name}
          </Text>
        </View>
      </SolidItemContainer>
      <SectionHeader isQuiet title={labels.details} />
      <LinkGroups
        groups={[
          [
            { title: labels.paymentDate, value: formatUTCToLocalNaturalDateTime(txn.txn_date) },
            { title: labels.paymentMethod, value: labels.myWallet },
            ...(openLesson
              ? [
                  {
                    title: labels.lesson,
                    value: <Text style={styles.link}>{labels.viewMore}</Text>,
                    onPress: openLesson,
                  },
                ]
              : []),
          ],
        ]}
      />
    </>
  );
}

/** From whom to whom: the arrow leads from the user's gift to the other person, or from that person to the gift. */
function GiftAndPerson({ gift, isReceived }: { gift: GiftTxnDetails; isReceived: boolean }) {
  const { giftImgUrl, giftName, avatarUrl, FirstName, LastName, lid, tid } = gift;
  const name = getFullname(FirstName, LastName);
  const parts = [
    <Part key="gift" name={giftName} picture={<Picture uri={giftImgUrl} style={styles.picture} />} />,
    <Icon key="arrow" name="arrow-forward" size={32} color={COLOR.SUCCESS} style={styles.arrow} />,
    <Part
      key="person"
      name={name}
      picture={<Avatar uri={avatarUrl} name={name} size="strip" />}
      onPress={
        lid
          ? () => open('profilePreviewScreen', { learnId: lid })
          : tid
            ? () => open('profilePreviewScreen', { teachId: tid })
            : undefined
      }
    />,
  ];
  return <View style={styles.banner}>{isReceived ? parts.reverse() : parts}</View>;
}

const Part = ({ name, picture, onPress }: { name: string; picture: ReactNode; onPress?: () => void }) => (
  <MaybeTouchable onPress={onPress} style={styles.part}>
    {picture}
    <Text kind="small" style={styles.text}>
      {name}
    </Text>
  </MaybeTouchable>
);

const styles = StyleSheet.create({
  card: { alignItems: 'center' },
  nothing: { color: COLOR.QUIET_TEXT },
  text: { textAlign: 'center' },
  link: { color: INPUT.EDIT_BLUE },
  banner: { flexDirection: 'row', alignSelf: 'stretch', justifyContent: 'center', gap: space.s },
  part: { flex: 1, maxWidth: 140, alignItems: 'center', gap: space.xs },
  picture: { width: pictureSize.strip, height: pictureSize.strip, borderRadius: radius.round },
  arrow: { marginTop: (pictureSize.strip - 32) / 2 },
});
