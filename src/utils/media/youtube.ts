const youtube =
  /^(?:https?:\/\/)?(?:www\.)?(?:youtu\.be\/|youtube\.com\/(?:embed\/|v\/|watch\?(?:\S*&)?v=))([\w-]{11})\S*$/i;

/** For forms that take links of this kind only; the app's take any. */
export const isYoutubeUrl = (text: string) => youtube.test(text);

export const getYoutubeVideoId = (text: string) => youtube.exec(text)?.[1] ?? null;

/** The address that plays the video inside a page. The template comes with the search results of the music library.
 * No screen uses it: the app's own player needs only the id.
 */
export const getYoutubeEmbedUrl = (id?: string | null, template?: string | null) =>
  id && template ? template.replace('{YOUTUBE_ID}', () => encodeURIComponent(id)) : null;
