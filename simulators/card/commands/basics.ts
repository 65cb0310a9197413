/*
 * Answers plain questions about the card. No handler here checks an app's signature, and nothing
 * changes except the session's nonce. SAY_HI compares an app's id with the paired ones and replies
 * with a status word alone, while the others return bytes from the state.
 */
import { hmac } from '@noble/hashes/hmac.js';
import { sha1 } from '@noble/hashes/legacy.js';
import { sha512 } from '@noble/hashes/sha2.js';
import { bytesToHex, concatBytes, hexToBytes, randomBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import type { StoredSeeds } from '../state';
import { type Handlers, requireThat } from './handler';

/** Identifies the wallet; all zeros if there is none. */
const digestOf = (seeds: StoredSeeds | undefined): Uint8Array =>
  seeds ? sha1(hmac(sha512, utf8ToBytes('Bitcoin seed'), hexToBytes(seeds.wallet))) : new Uint8Array(20);

export const basicCommands: Handlers = {
  ECHO: (_, { data }) => data,

  SAY_HI: ({ state }, { data }) => {
    const appId = bytesToHex(data);
    requireThat(
      state.main.apps.some(app => app.appId === appId),
      '6982',
    );
  },

  GET_NONCE: ({ session }) => {
    session.nonce = randomBytes(8);
    return session.nonce;
  },

  GET_CARD_ID: ({ state }) => utf8ToBytes(state.cardId),

  // High byte first: 0x0432 is sent as 04 32.
  GET_SE_VERSION: ({ state: { seVersion } }) => Uint8Array.of(seVersion >> 8, seVersion & 0xff),

  GET_CARD_INFO: ({ state: { main } }) => {
    // The reply has a fixed 31 bytes: four of flags and counts, five of the digest's start, one
    // flag, the 20-byte digest, one flag.
    const digest = digestOf(main.seeds);
    return concatBytes(
      Uint8Array.of(
        Number(main.apps.length > 0),
        Number(main.isLocked),
        main.triesLeft,
        Number(!!main.seeds),
      ),
      digest.subarray(0, 5),
      Uint8Array.of(Number(main.hidesAddresses)),
      digest,
      Uint8Array.of(Number(!!main.seeds?.cardano)),
    );
  },
};
