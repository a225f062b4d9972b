// A browser hands over what was picked as it is, and an old one doesn't tell when its picker was left.
export const Preparing = () => null;
