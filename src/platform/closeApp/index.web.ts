// A browser's own Back leaves the page.
export const closeApp = () => {};
export const onBackPress = () => () => {};
