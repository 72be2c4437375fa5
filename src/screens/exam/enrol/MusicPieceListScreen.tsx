import { StyleSheet } from 'react-native';
import { getMusicPieceRequestList } from '@/actions/exam/musicPieceRequests';
import type { MusicPieceRequest } from '@/api/syllabus';
import { Badge } from '@/components/basics/Badge';
import { Touchable } from '@/components/basics/Touchable';
import { ListRow } from '@/components/list/ListRow';
import { PagedList } from '@/components/list/PagedList';
import { Screen } from '@/components/screen/Screen';
import { COLOR, space, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { open } from '@/utils/navigation';
import { alert } from '@/utils/platform/alert';
import { formatMonthYear, formatShortDate } from '@/utils/time/dates';
import { labelled } from '@/utils/punctuation';

/** The pieces that the user has asked the exam board to add, with its decisions. */
export function MusicPieceListScreen() {
  const dispatch = useAppDispatch();
  const isTeacher = useAppSelector(isVMXTeacher);
  const requests = useAppSelector(state => state.syllabus.musicPieceRequestList);
  return (
    <Screen title={labels.musicPieceRequests} canScroll={false}>
      <PagedList
        data={requests}
        load={() => dispatch(getMusicPieceRequestList())}
        headingOf={({ submittedDateTime }, now) => formatMonthYear(submittedDateTime, now)}
        emptyIcon="library-music"
        emptyText={labels.noRecordFound}
        emptyAction={{
          title: labels.newMusicPiece,
          onPress: () => open(isTeacher ? 'teacherNewMusicPieceScreen' : 'candidateNewMusicPieceScreen'),
        }}
        renderItem={({ item: { piece, composer, grade, submittedDateTime, ...decision } }) => (
          <ListRow
            title={piece}
            notes={[
              `${labels.by} ${composer}`,
              labelled(labels.gradeRequested, grade),
              labelled(labels.dateSubmitted, formatShortDate(submittedDateTime)),
            ]}
            value={<Decision {...decision} />}
          />
        )}
      />
    </Screen>
  );
}

function Decision({ status, reason }: Pick<MusicPieceRequest, 'status' | 'reason'>) {
  switch (status) {
    case 0:
      return <Badge text={labels.submitted} color={COLOR.SYSTEM_MID_GRAY} />;
    case 1:
      return <Badge text={labels.accepted} icon="check-circle" color={COLOR.SUCCESS_TEXT} />;
    case 2:
      return (
        <Touchable onPress={() => alert(labels.reasonofRejection, reason ?? '')} style={styles.reason}>
          <Badge text={labels.rejected} icon="error" color={COLOR.ERROR_TEXT} />
        </Touchable>
      );
    default:
      return null;
  }
}

const styles = StyleSheet.create({
  // Reaches over the lines above and below, which stay where they are.
  reason: { minHeight: TOUCH_SIZE, marginVertical: -(space.s + 2), justifyContent: 'center' },
});
