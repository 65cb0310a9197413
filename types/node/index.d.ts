/**
 * What phones have of Node and browsers, beside what React Native declares itself. Many packages ask for Node's types, and
 * get these: in the phone's code, anything else of a browser or of Node doesn't compile.
 */

/** The build puts in the settings. */
declare var process: { readonly env: Readonly<Record<string, string | undefined>> };

declare var performance: { now(): number };
declare function queueMicrotask(task: () => void): void;
declare function requestIdleCallback(task: () => void): number;

/** From `src/platform/globals`. */
declare var crypto: { getRandomValues<T extends Uint8Array | Uint32Array>(values: T): T };

/** From `src/platform/nodeBuffer`, once a chain's library has imported it. */
declare var Buffer: typeof import('buffer').Buffer;

declare class TextEncoder {
  encode(text?: string): Uint8Array<ArrayBuffer>;
}

/** Reads UTF-8 only. */
declare class TextDecoder {
  constructor(label?: 'utf-8', options?: { fatal?: boolean; ignoreBOM?: boolean });
  decode(bytes?: ArrayBuffer | ArrayBufferView): string;
}

declare var URL: {
  prototype: URL;
  new (url: string | URL, base?: string | URL): URL;
  canParse(url: string | URL, base?: string | URL): boolean;
};

interface FormData {
  append(name: string, value: Blob, fileName: string): void;
}

/** Hermes, the phones' script engine, has these. It lacks others, like `toSorted` and `Object.groupBy`. */
interface NewerArray<T> {
  findLast<Found extends T>(isWanted: (item: T, index: number) => item is Found): Found | undefined;
  findLast(isWanted: (item: T, index: number) => unknown): T | undefined;
  findLastIndex(isWanted: (item: T, index: number) => unknown): number;
  with(index: number, item: T): T[];
}
interface Array<T> extends NewerArray<T> {}
interface ReadonlyArray<T> extends NewerArray<T> {}
