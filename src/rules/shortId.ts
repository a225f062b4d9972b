// As much of an id as someone can read out.
export const shortId = (id: string) => id.slice(-10).toUpperCase();
