import { drawing } from '../server/drawings';

/** A picture of the stand-in server, without the server. */
export const picture = (name: string) => `data:image/svg+xml,${encodeURIComponent(drawing(name))}`;
