import { secp256k1 } from '@noble/curves/secp256k1.js';
import { bytesToHex, concatBytes, hexToBytes } from '@noble/hashes/utils.js';
import { encryptFor } from '../ecies';
import { MOST_APPS, MOST_TRIES, NAME_BYTES, pairedApp } from '../state';
import { type Chip, decrypt, type Handlers, Refusal, requireThat, signed, withScreen } from './handler';

/** As the card's screen has it: without the zeros in front, and without the sign of its platform. */
const shownName = (name: string): string =>
  new TextDecoder().decode(hexToBytes(name)).replace(/^\0*(@[ai] )?/, '');

const PASSWORD_BYTES = 4;
const APP_KEY_BYTES = 65;

/**
 * The first app sets the pairing password. The others must know it, and five wrong attempts lock the card. Cards with a
 * screen also ask the user.
 */
export async function pair({ profile, screen, state: { main }, changeMain }: Chip, record: Uint8Array) {
  requireThat(record.length === PASSWORD_BYTES + APP_KEY_BYTES + NAME_BYTES, '6700');
  const password = bytesToHex(record.subarray(0, PASSWORD_BYTES));
  const publicKey = record.subarray(PASSWORD_BYTES, PASSWORD_BYTES + APP_KEY_BYTES);
  const name = bytesToHex(record.subarray(PASSWORD_BYTES + APP_KEY_BYTES));
  requireThat(
    profile.passwordDigits.test(password) && secp256k1.utils.isValidPublicKey(publicKey, false),
    '6a80',
  );
  const app = { ...pairedApp(bytesToHex(publicKey), ''), name };
  // Checked first, so that an app whose registration lost its reply doesn't use up a try.
  requireThat(!main.apps.some(({ appId }) => appId === app.appId), '6a80');
  requireThat(!main.isLocked, '6914');
  requireThat(main.apps.length < MOST_APPS, '6a84');
  if (main.password && password !== main.password) {
    const triesLeft = main.triesLeft - 1;
    changeMain({ triesLeft, isLocked: triesLeft === 0 });
    throw new Refusal('6982');
  }
  if (profile.hasScreen) requireThat(await screen.ask('Pair?', [shownName(name)]), '7f00');
  changeMain({ password, apps: [...main.apps, app], triesLeft: MOST_TRIES });
  return hexToBytes(app.appId);
}

export const pairingCommands: Handlers = {
  REGISTER: (chip, { P1, data }) => {
    requireThat(P1 === 1, '6b00');
    return pair(chip, decrypt(data));
  },

  GET_PAIRED_DEVICES: signed(({ state: { main } }) =>
    concatBytes(...main.apps.map(({ appId, name }) => hexToBytes(appId + name))),
  ),

  REMOVE_DEVICES: signed(({ state: { main }, changeMain }, { data, app }) => {
    const appId = bytesToHex(data);
    // With the last app gone, anyone could pair with the wallet that is left.
    requireThat(appId !== app.appId, '6a80');
    const apps = main.apps.filter(paired => paired.appId !== appId);
    requireThat(apps.length < main.apps.length, '6a88');
    changeMain({ apps });
  }),

  RENAME_DEVICES: signed(({ state: { main }, changeMain }, { data, app }) => {
    requireThat(data.length === NAME_BYTES, '6700');
    const name = bytesToHex(data);
    changeMain({
      apps: main.apps.map(paired => (paired.appId === app.appId ? { ...paired, name } : paired)),
    });
  }),

  GET_PAIR_PWD: withScreen(
    signed(({ state: { main } }, { app }) =>
      encryptFor(hexToBytes(app.publicKey), hexToBytes(main.password ?? '')),
    ),
  ),

  CHANGE_PAIR_PWD: signed(({ profile, state, changeMain }, { data }) => {
    requireThat(profile.changesPassword(state.seVersion), '6d00');
    const password = bytesToHex(decrypt(data));
    requireThat(profile.passwordDigits.test(password), '6a80');
    requireThat(!state.main.isLocked, '6914');
    // Restoring the backup later would bring back the old password.
    requireThat(!state.backup, '6917');
    requireThat(password !== state.main.password, '6916');
    changeMain({ password });
  }),

  CHANGE_PAIR_STATUS: signed(({ changeMain }, { P1 }) => {
    requireThat(P1 <= 1, '6b00');
    changeMain(P1 ? { isLocked: true } : { isLocked: false, triesLeft: MOST_TRIES });
  }),

  SHOW_FULL_ADDRESS: signed(({ changeMain }, { P1 }) => {
    requireThat(P1 <= 1, '6b00');
    changeMain({ hidesAddresses: P1 === 1 });
  }),
};
