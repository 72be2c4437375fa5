/** How far a list that loads page by page has come: the last page that it holds, and the last one there is. */
export const paging = { page: 0, maxPage: 0 };
