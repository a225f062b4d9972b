// A field's label without the star that says it is required.
export const unstarred = (label: string) => label.replace(/\s*\*/, '');
