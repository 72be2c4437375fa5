/**
 * Loads a part of the app. In a browser it comes over the network and is asked for until it has arrived: React never
 * tries a second time by itself.
 */
export async function loadPart<Part>(load: () => Promise<Part>): Promise<Part> {
  try {
    return await load();
  } catch (error) {
    const isOffline = error instanceof Error && error.name === 'AsyncRequireError';
    if (!isOffline) throw error;
    await new Promise(resolve => setTimeout(resolve, 2000));
    return loadPart(load);
  }
}
