import { useEffect, useRef, type ComponentRef } from 'react';
import { getExamDetailsById, resetExamDetails, updateExamState } from '@/actions/exam/examDetails';
import { useTask } from '@/components/form/useTask';
import { Await } from '@/components/screen/Await';
import { Screen } from '@/components/screen/Screen';
import { Tabs } from '@/components/screen/Tabs';
import { useOwnRecord } from '@/components/screen/useOwnRecord';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { back, type SceneProps } from '@/utils/navigation';
import { PiecePage } from './PiecePage';
import { pieceName } from './pieceName';
import { SummaryPage } from './SummaryPage';

/** Brings together the pieces of an exam with their videos, and hands it in. */
export function EditExamScreen({
  route: {
    params: { examId },
  },
}: SceneProps<'candidateEditExamScreen'> | SceneProps<'teacherEditExamScreen'>) {
  const dispatch = useAppDispatch();
  const isThere = useAppSelector(state => state.exam.examId === examId);
  useOwnRecord(resetExamDetails);
  return (
    <Await title={labels.uploadVideo} isThere={isThere} load={() => dispatch(getExamDetailsById(examId))}>
      <Editor />
    </Await>
  );
}

function Editor() {
  const dispatch = useAppDispatch();
  const { pieceDetails, hasExamChanged, pieceIndexWithError } = useAppSelector(state => state.exam);
  const { run, frame } = useTask(back);
  const tabs = useRef<ComponentRef<typeof Tabs>>(null);
  const goToPage = (index: number) => tabs.current?.goToPage(index);

  useEffect(() => {
    if (pieceIndexWithError < 0) return;
    tabs.current?.goToPage(pieceIndexWithError);
    dispatch(updateExamState({ prop: 'pieceIndexWithError', value: -1 }));
  }, [dispatch, pieceIndexWithError]);

  return (
    <Screen {...frame} title={labels.uploadVideo} hasChanges={hasExamChanged} canScroll={false}>
      <Tabs
        ref={tabs}
        kind="footer"
        tabs={[
          ...pieceDetails.map((_, index) => ({
            name: pieceName(index),
            icon: 'music-note' as const,
            page: <PiecePage index={index} run={run} onNextPress={() => goToPage(index + 1)} />,
          })),
          { name: labels.summary, icon: 'checklist', page: <SummaryPage run={run} /> },
        ]}
      />
    </Screen>
  );
}
