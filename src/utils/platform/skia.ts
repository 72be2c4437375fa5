/** The drawing engine comes with the app. */
export const loadSkia = async () => {};
