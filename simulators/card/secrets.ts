/**
 * The private keys of the simulated maker and its cards. They protect nothing real: each is the hash of a text that
 * anyone can read here. Builds without the simulators don't contain them.
 */
import { sha256 } from '@noble/hashes/sha2.js';
import { utf8ToBytes } from '@noble/hashes/utils.js';

const keyNamed = (name: string): Uint8Array => sha256(utf8ToBytes(`simulated ${name}`));

/** Decrypts what apps encrypt for the secure element. The same in all cards; `keys.ts` has the public key. */
export const sePrivateKey = keyNamed('secure element');

/** Signs signing scripts, token data and firmware. */
export const makerPrivateKey = keyNamed('maker');

/** Shared by the firmware service and all cards, to authenticate each other. */
export const firmwareServiceKey = keyNamed('firmware service');
