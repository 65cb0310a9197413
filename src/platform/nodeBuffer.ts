/** Several chain libraries need Node's `Buffer`. Their `library.ts` imports this first. */
import { Buffer } from 'buffer';

globalThis.Buffer ??= Buffer;
