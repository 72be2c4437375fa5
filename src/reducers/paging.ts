/** How far a list that loads page by page has come. */
export const paging = { isLoading: false, isNewPageLoading: false, maxPage: 0 };
