// On a phone the faces are part of the build: app.json lists them.
export const addFontFaces = () => {};
