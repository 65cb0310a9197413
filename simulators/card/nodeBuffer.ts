/** Several chain libraries expect Node's `Buffer` to be there. A script that uses one imports this first. */
import { Buffer } from 'buffer';

globalThis.Buffer ??= Buffer;
