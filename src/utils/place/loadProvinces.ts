type Tables = typeof import('@/constants/provinces');

let tables: Promise<Tables> | undefined;

/** Brings the tables of provinces and cities. They are large, so nothing else imports them. */
export function loadProvinces() {
  tables ??= import('@/constants/provinces').catch(error => {
    tables = undefined;
    throw error;
  });
  return tables;
}
