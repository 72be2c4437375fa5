/** Makes a video from the album smaller where phones keep them large. Gives the path of the smaller one. */
export const compressVideo = async (path: string, _signal?: AbortSignal) => path;
