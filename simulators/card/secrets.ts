/**
 * The keys of the simulated maker and its cards. They open nothing real: each is the hash of a text that anyone can
 * read here. A build without the simulators holds none of them.
 */
import { sha256 } from '@noble/hashes/sha2.js';
import { utf8ToBytes } from '@noble/hashes/utils.js';

const keyNamed = (name: string): Uint8Array => sha256(utf8ToBytes(`simulated ${name}`));

/** Opens what apps encrypt to the secure element. The same in all cards; `keys.ts` has its public half. */
export const sePrivateKey = keyNamed('secure element');

/** Signs signing scripts, token data and firmware. */
export const makerPrivateKey = keyNamed('maker');

/** Known to the firmware service and to every card: each proves with it who it is. */
export const firmwareServiceKey = keyNamed('firmware service');
