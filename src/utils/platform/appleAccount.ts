/** What Apple tells of a person who signs in. Name and e-mail come the first time only. */
export type AppleAccount = {
  user: string;
  fullName: { givenName: string | null; familyName: string | null } | null;
  identityToken: string | null;
  authorizationCode: string | null;
  email: string | null;
};
