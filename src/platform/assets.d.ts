/** A file that the bundler puts beside the bundle: its address. */
declare module '*.wasm' {
  const address: string;
  export default address;
}
