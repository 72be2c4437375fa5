/** One page of a list that the server gives in parts. */
export type Page<Entry> = { data: Entry[]; current_page: number; last_page: number };
