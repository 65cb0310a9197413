/** Files that the bundler puts beside the bundle: their addresses. */
declare module '*.wasm' {
  const address: string;
  export default address;
}

declare module '*.ttf' {
  const address: string;
  export default address;
}
