// Refusals are the HTTP status as a number. Everything else is one of these.

/** The answer never came, so nobody knows whether the server has done what it was asked. */
export class NoAnswer extends Error {}

/** The person didn't want to wait any longer. */
export class GivenUp extends NoAnswer {}

/** The file that was to be sent is gone from the phone. */
export class NoFile extends Error {}
