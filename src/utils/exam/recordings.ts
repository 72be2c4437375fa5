import { getFileNameWithExtension, getFileNameWithoutExtension, getFileTypeExtension } from '@/utils/media/files';
import { getVideoHash } from '@/utils/media/videos';
import { compressVideo } from '@/utils/platform/compressVideo';
import { STRING } from '@/constants/values';
import { getCameraFilms, getFileInfo, getFormerFilms, getPreviewFrame } from '@/utils/platform/files';
import { createTimeId } from '@/utils/platform/hash';
import { getKeptFiles, keepFile, removeKeptFile } from '@/utils/platform/keptFiles';
import { readItem, removeItem, saveItem } from '@/utils/platform/storage';

/** A video that the user recorded on this phone. */
export type RecordedVideo = {
  id: string;
  userId: number;
  filePath: string;
  thumbnailPath: string;
  fileHash: string;
  /** In bytes. */
  size: number;
  createdDateTime: string;
  modifiedDateTime: string;
  /** It can't be chosen or played yet. */
  isInWork?: boolean;
};

export type Owner = { id: number; email: string; createdAt?: { date: string } | null };

// The files tell which recordings there are, so that none is lost whatever goes wrong once it lies there. What is known of
// each is noted beside them, and found out again where it isn't.
const FOLDER = 'recordings-';
const folderOf = (userId: number) => FOLDER + userId;
/** Whether the file is one of them. */
export const isRecording = (filePath: string) => filePath.includes(`/${FOLDER}`);
const keyOf = (id: string) => `recording-${id}`;
const PICTURE = '.jpg';

type Note = Pick<RecordedVideo, 'fileHash' | 'size' | 'createdDateTime' | 'modifiedDateTime'>;

const orNothing = (error: unknown) => {
  console.warn('recording:', error);
  return null;
};

const readNote = async (id: string): Promise<Note | null> => {
  const text = await readItem(keyOf(id));
  return text ? JSON.parse(text) : null;
};

const nothing = { size: 0, created: 0, modified: 0 };

async function writeNote(id: string, filePath: string, owner: Owner): Promise<Note> {
  const { size, created, modified } = (await getFileInfo(filePath).catch(orNothing)) ?? nothing;
  const fileHash = (await getVideoHash(filePath, owner)) ?? '';
  const [createdDateTime, modifiedDateTime] = [created || modified || Date.now(), modified || Date.now()].map(time =>
    new Date(time).toISOString(),
  );
  const note = { fileHash, size, createdDateTime, modifiedDateTime };
  // What isn't known yet is looked for again.
  if (fileHash && size) await saveItem(keyOf(id), JSON.stringify(note)).catch(orNothing);
  return note;
}

const takePicture = async (filePath: string, owner: Owner, id: string) =>
  keepFile(await getPreviewFrame(filePath), folderOf(owner.id), id + PICTURE);

async function describe(filePath: string, owner: Owner, pictures: string[]): Promise<RecordedVideo> {
  const id = getFileNameWithoutExtension(filePath);
  const note = (await readNote(id).catch(orNothing)) ?? (await writeNote(id, filePath, owner));
  const picture = pictures.find(each => getFileNameWithoutExtension(each) === id);
  const thumbnailPath = picture ?? (await takePicture(filePath, owner, id).catch(orNothing)) ?? '';
  return { id, userId: owner.id, filePath, thumbnailPath, ...note };
}

const keepFilm = (uri: string, userId: number) =>
  keepFile(uri, folderOf(userId), `${createTimeId()}.${getFileTypeExtension(getFileNameWithExtension(uri))}`);

/** Takes over a video that has just been recorded. From then on it is among the user's, even if the rest fails. */
export const createVideo = async (uri: string, owner: Owner) => describe(await keepFilm(uri, owner.id), owner, []);

/** Puts a smaller video in the place of a large one, which stays until the smaller one is there and can be played. */
export async function shrinkVideo(video: RecordedVideo, owner: Owner) {
  const path = await compressVideo(video.filePath);
  if (path === video.filePath) return;
  const smaller = await createVideo(path, owner);
  const isWhole = smaller.size && smaller.fileHash && smaller.thumbnailPath;
  await removeVideo(isWhole ? video : smaller);
}

const CAMERA_USER = 'cameraUser';
const filmOwnerKey = (film: string) => `filmOwner-${getFileNameWithExtension(film)}`;

let rescue: Promise<boolean> | null = null;

/**
 * Takes over what the camera has written but couldn't hand over, because it failed or the app was ended, for whoever
 * recorded it, and what the app's former version has left, for who used that last. Answers whether there was any. Never
 * while the camera records.
 */
export const rescueVideos = (asker: Owner) =>
  (rescue ??= takeOverFilms(asker).finally(() => {
    rescue = null;
  }));

async function takeOverFilms(asker: Owner) {
  const cameraUser = await readItem(CAMERA_USER);
  const formerUser = (await readItem(STRING.AS_KEY.FORMER_USER)) ?? String(asker.id);
  const formerFilms = await getFormerFilms();
  let isAny = false;
  for (const film of new Set([...formerFilms, ...(await getCameraFilms())])) {
    const key = filmOwnerKey(film);
    // An iPhone may still have what the former version has replaced by a smaller film. That is nobody's.
    const owner = (await readItem(key)) ?? cameraUser ?? (formerFilms.includes(film) ? formerUser : '');
    // It may have to stay for now, and the next one to record may be somebody else.
    await saveItem(key, owner).catch(orNothing);
    if (!owner) continue;
    // Without a picture it was cut off so early that nothing can play it.
    const picture = await getPreviewFrame(film).catch(orNothing);
    if (!picture || !(await keepFilm(film, Number(owner)).catch(orNothing))) continue;
    isAny = true;
    await removeItem(key).catch(orNothing);
  }
  return isAny;
}

/** Makes the camera the user's: what others have left there is taken over for them first. */
export async function beginVideo(user: Owner) {
  await rescueVideos(user).catch(orNothing);
  await saveItem(CAMERA_USER, String(user.id)).catch(orNothing);
}

/** The user's recordings, the newest first. */
export async function getVideo(owner: Owner) {
  const files = await getKeptFiles(folderOf(owner.id));
  const pictures = files.filter(file => file.endsWith(PICTURE));
  const videos: RecordedVideo[] = [];
  // One after the other: a phone plays only a few videos at once to take their pictures.
  for (const file of files) if (!pictures.includes(file)) videos.push(await describe(file, owner, pictures));
  return videos.sort((one, other) => other.createdDateTime.localeCompare(one.createdDateTime));
}

export async function removeVideo({ id, userId, filePath }: Pick<RecordedVideo, 'id' | 'userId' | 'filePath'>) {
  const folder = folderOf(userId);
  await removeKeptFile(folder, getFileNameWithExtension(filePath));
  await Promise.all([removeKeptFile(folder, id + PICTURE), removeItem(keyOf(id))]).catch(orNothing);
}
