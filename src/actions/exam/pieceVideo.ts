import type { State } from '@/store';
import { isUploadedVideoLink } from '@/store/selectors';
import { isEmptyOrWhiteSpace } from '@/utils/form/checks';
import { loadedBeside, mergeChanges, type Loaded } from '@/utils/form/mergeChanges';

type PieceVideo = { type: 'link' | 'upload'; link: string; uploadedLink: string; filePath: string };
type Saved = { videoLink: string };

/** The video that a piece has on the server, as its editor shows it: an uploaded one, or a link to one elsewhere. */
export const toVideo = (state: State, videoLink: string) =>
  videoLink && isUploadedVideoLink(state, videoLink)
    ? ({ type: 'upload', link: '', uploadedLink: videoLink } as const)
    : ({ type: 'link', link: videoLink, uploadedLink: '' } as const);

/** Whether a video of this phone was chosen that isn't uploaded yet. */
export const hasVideoToUpload = ({ type, uploadedLink, filePath }: PieceVideo) =>
  type === 'upload' && !uploadedLink && !isEmptyOrWhiteSpace(filePath);

/** Whether an uploaded video would be gone from the piece if the editor closed now. */
export const hasUploadToSave = ({ type, uploadedLink }: PieceVideo, saved: Loaded<Saved>) =>
  type === 'upload' && uploadedLink !== '' && uploadedLink !== saved.videoLink;

/** The link that goes to the server. An uploaded video stays for who has only looked at the field for links. */
export function getVideoLink({ type, link, uploadedLink }: PieceVideo) {
  const typed = isEmptyOrWhiteSpace(link) ? '' : link;
  return type === 'link' ? typed || uploadedLink : uploadedLink || typed;
}

type Edited<Played, Video> = { played: Played; video: Video; saved: Loaded<NoInfer<Played> & Saved> };

/**
 * An edited piece with what others have made of it since it was `saved`; the server has it `now`. What was changed here
 * stays. `together` are the fields that name its title.
 */
export function catchUp<Played extends object, Video extends PieceVideo>(
  state: State,
  { played, video, saved }: Edited<Played, Video>,
  now: NoInfer<Played> & Saved,
  together: readonly (keyof NoInfer<Played>)[],
) {
  const chosen = hasVideoToUpload(video) ? video.filePath : getVideoLink(video);
  const mine = { ...played, videoLink: chosen };
  const merged = mergeChanges(mine, saved, now, together);
  const { videoLink, ...piece } = merged;
  return {
    piece: {
      ...piece,
      video: videoLink === chosen ? video : { ...video, ...toVideo(state, videoLink) },
      saved: loadedBeside<Played & Saved>(merged, now),
    },
    isNews: merged !== mine,
  };
}
