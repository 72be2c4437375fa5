import {
  chooseMusicType,
  examFieldUpdate,
  examVideoFieldUpdate,
  findMusicTypes,
  findTitles,
  uploadVideo,
  validateAndSavePieceDetails,
  validatePieceDetailsField,
} from '@/actions/exam/examDetails';
import { hasUploadToSave, hasVideoToUpload } from '@/actions/exam/pieceVideo';
import type { Task } from '@/actions/results';
import { Button } from '@/components/basics/Button';
import { Page } from '@/components/screen/Page';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { EditorActions } from './EditorActions';
import { EditorHeading } from './EditorHeading';
import { SyllabusFields } from './SyllabusFields';
import { VideoFields } from './VideoFields';
import { inLine } from '@/utils/punctuation';

type PiecePageProps = { index: number; run: (task: Task) => unknown; onNextPress: () => void };

/** One piece of an exam: what is played, and its video. */
export function PiecePage({ index, run, onNextPress }: PiecePageProps) {
  const dispatch = useAppDispatch();
  const exam = useAppSelector(state => state.exam);
  const musicTypes = useAppSelector(state => state.syllabus.musicTypes);
  const piece = exam.pieceDetails[index];
  const { musicTypeId, musicTitleId, musicSelectionList, video, saved } = piece;
  const isWaiting = hasVideoToUpload(video);
  const isUnsaved = hasUploadToSave(video, saved);
  const error = exam.pieceDetailsError[index];
  const pieceNum = index + 1;

  return (
    <Page
      action={
        <>
          {video.type === 'upload' && !video.uploadedLink ? (
            <Button
              kind={isWaiting ? 'primary' : 'outline'}
              icon="cloud-upload"
              title={labels.uploadVideo}
              onPress={() => run(uploadVideo(index))}
              canRepeat
            />
          ) : null}
          <EditorActions
            onSave={() => run(validateAndSavePieceDetails())}
            next={labels.next}
            onNext={onNextPress}
            first={isUnsaved ? 'save' : isWaiting ? null : 'next'}
          />
        </>
      }
    >
      <EditorHeading
        title={inLine(`${labels.piece}${pieceNum}`, labels.details)}
        candidate={exam}
        facts={[
          [labels.instrument, exam.instrumentName],
          [labels.grade, exam.grade],
        ]}
      />
      <SyllabusFields
        musicType={{
          options: musicTypes,
          value: musicTypeId,
          error: error.musicType,
          onEmpty: () => dispatch(findMusicTypes()),
          onChange: key => dispatch(chooseMusicType(index, key)),
        }}
        musicTitle={{
          options: musicSelectionList,
          value: musicTitleId,
          error: error.musicTitle,
          onEmpty: () => dispatch(findTitles(index)),
          onChange: value => {
            dispatch(examFieldUpdate({ index, prop: 'musicTitleId', value }));
            dispatch(validatePieceDetailsField({ index, prop: 'musicTitle' }));
          },
        }}
      />
      <VideoFields
        video={video}
        isUnsaved={isUnsaved}
        pieceNum={pieceNum}
        error={video.type === 'link' ? error.videoLink : error.uploadedLink}
        onChange={change => dispatch(examVideoFieldUpdate({ index, ...change }))}
        onLinkLeft={() => dispatch(validatePieceDetailsField({ index, prop: 'videoLink' }))}
      />
    </Page>
  );
}
