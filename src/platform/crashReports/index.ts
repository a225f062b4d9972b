// The seam for a crash-reporting service: a deployment puts its adapter here.
export const reportCrash = (error: unknown) => console.error('The app crashed', error);
