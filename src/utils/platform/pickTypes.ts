/** A file that the person chose. */
export type PickedFile = { path: string; mime: string; name: string };

/** `side` cuts a square out of the picture and gives it that many pixels. */
export type PictureOptions = { side?: number };
