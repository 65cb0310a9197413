/** Several chain libraries expect Node's `Buffer` to be there. Their `library.ts` imports this first. */
import { Buffer } from 'buffer';

globalThis.Buffer ??= Buffer;
