/** One page of a list that the server gives in parts. Later ones needn't say again which is the last. */
export type Page<Entry> = { data: Entry[]; current_page: number; last_page?: number };
