/** The owner of an iPhone has refused what Facebook can't do without. iOS never asks twice. */
export class TrackingRefused extends Error {
  constructor() {
    super('Facebook needs the permission to track.');
  }
}
