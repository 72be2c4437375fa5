import { View } from 'react-native';
import { COLOR } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { Badge } from '@/components/basics/Badge';

const colors = {
  awaitingApproval: COLOR.UNREAD,
  pendingBooking: COLOR.UNREAD,
  bookLesson: COLOR.COBALT_BLUE,
  accepted: COLOR.FAINT_SUCCESS,
  booked: COLOR.FAINT_SUCCESS,
  expired: COLOR.FAINT_WARNING,
  rejected: COLOR.FAINT_FAILED,
  deleted: COLOR.FAINT_FAILED,
};
export type OfferStatus = keyof typeof colors;

/** Where a lesson stands that a student has asked for or a teacher has offered. */
export const OfferBadge = ({ status }: { status: OfferStatus }) => (
  <View style={{ alignItems: 'flex-start' }}>
    <Badge text={labels[status]} color={colors[status]} />
  </View>
);
