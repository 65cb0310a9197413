/** Files that the bundler puts beside the bundle: their addresses. */
declare module '*.wasm' {
  const address: string;
  export default address;
}

declare module '*.ttf' {
  const address: string;
  export default address;
}

/** A script that runs inside of web pages, `<name>.page.ts`, as one text: see tools/bundle/pageText.mjs. */
declare module '*.page?text' {
  const text: string;
  export default text;
}
