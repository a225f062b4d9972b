// On a phone the faces are part of the build: app.config.js lists them.
export const addFontFaces = () => {};
