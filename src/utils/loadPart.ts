/** A part of the app couldn't be fetched: in a browser it comes over the network. */
export const isMissingPart = (error: unknown) => error instanceof Error && error.name === 'AsyncRequireError';

/**
 * Loads a part of the app. One that is missing is asked for until it has arrived: React never tries a second time by itself.
 */
export async function loadPart<Part>(load: () => Promise<Part>): Promise<Part> {
  try {
    return await load();
  } catch (error) {
    if (!isMissingPart(error)) throw error;
    await new Promise(resolve => setTimeout(resolve, 2000));
    return loadPart(load);
  }
}
