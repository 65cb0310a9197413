/** Files that the bundler copies. The import is their URL. */
declare module '*.wasm' {
  const address: string;
  export default address;
}

declare module '*.ttf' {
  const address: string;
  export default address;
}

/** A script to run inside web pages (`<name>.page.ts`), as text. See tools/bundle/pageText.mjs. */
declare module '*.page?text' {
  const text: string;
  export default text;
}
