// The bundler turns a picture into what an image takes as its source, and a font for the browser into its address.
declare module '*.svg' {
  const source: number;
  export default source;
}

declare module '*.png' {
  const source: number;
  export default source;
}

declare module '*.woff2' {
  const address: string;
  export default address;
}

declare module 'country-flag-icons/string/3x2/IN' {
  const svg: string;
  export default svg;
}

declare module '*.ttf' {
  const address: string;
  export default address;
}
