const youtube =
  /^(?:https?:\/\/)?(?:www\.)?(?:youtu\.be\/|youtube\.com\/(?:embed\/|v\/|watch\?(?:\S*&)?v=))([\w-]{11})\S*$/i;

export const isYoutubeUrl = (text: string) => youtube.test(text);

export const getYoutubeVideoId = (text: string) => youtube.exec(text)?.[1] ?? null;

/** The address that plays the video inside a page. The template comes with the search results of the music library. */
export const getYoutubeEmbedUrl = (id?: string | null, template?: string | null) =>
  id && template ? template.replace('{YOUTUBE_ID}', () => encodeURIComponent(id)) : null;
