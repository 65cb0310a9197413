/*
 * Derives keys of the stored wallet from paths that an app sends, and returns an extended key or a
 * signature. Reading a key takes two commands, joined by the session's keyReader: a signed one
 * sets it, and the next read encrypts its reply to that app.
 */
import { hexToBytes } from '@noble/hashes/utils.js';
import { SignCurve } from 'card-sdk/commands.table';
import { encryptFor } from '../ecies';
import { type CardKey, deriveKey, extendedKeyOf } from '../keys/cardKey';
import { readPath, splitAtPath } from '../keys/path';
import { readSeeds } from '../state';
import { type Chip, type Handlers, orRefuse, requireThat, signed } from './handler';

/** The key of a path as it reaches the card. */
export function keyAt({ state }: Chip, path: Uint8Array): CardKey {
  const { seeds } = state.main;
  requireThat(seeds, '6985');
  // A path that can't be read or derived ends as 6a80.
  return orRefuse(() => deriveKey(readSeeds(state.thiefsSeeds ?? seeds), readPath(path)));
}

const curves: readonly string[] = Object.values(SignCurve);
const isCurve = (code: string): code is SignCurve => curves.includes(code);

export const keyCommands: Handlers = {
  /** Allows this app to read one key, with the next command. */
  AUTH_EXT_KEY: signed(({ session }, { app }) => {
    session.keyReader = app;
  }),

  GET_EXT_KEY: (chip, { data }) => {
    const { keyReader } = chip.session;
    requireThat(keyReader, '6985');
    // Cleared before the path is read, so a refused path uses up the permission too.
    chip.session.keyReader = undefined;
    return encryptFor(hexToBytes(keyReader.publicKey), extendedKeyOf(keyAt(chip, data)));
  },

  SIGN_DATA: signed((chip, { P1, data }) => {
    const { profile, state } = chip;
    requireThat(!profile.runsScripts(state.seVersion), '6d00');
    // P1 = 1 becomes '01' before the lookup among the curves.
    const curve = P1.toString(16).padStart(2, '0');
    requireThat(isCurve(curve), '6b00');
    const [path, message] = splitAtPath(data);
    const key = keyAt(chip, path);
    return orRefuse(() => key.sign(curve, message));
  }),
};
