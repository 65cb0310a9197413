/** The language of the Uvo and Ro cards. */
import { bytesToHex, concatBytes, hexToBytes } from '@noble/hashes/utils.js';
import { commands } from 'maker-data/commands.table';
import { toNames } from '../commandNames';
import { isSignature } from '../maker/signature';
import { backupCommands } from './backup';
import { basicCommands } from './basics';
import { type CommandSet, requireThat } from './handler';
import { keyCommands } from './keyReads';
import { microcontrollerCommands } from './microcontroller';
import { pairingCommands } from './pairing';
import { platformCommands } from './platform';
import { seedCommands } from './seed';
import { signingCommands } from './signing';

const APP_ID_BYTES = 20;
const SIGNATURE_BYTES = 72;

/**
 * A signed command ends with the app's ID and signature over head, data and the nonce that the card gave just before; no
 * nonce is good twice.
 */
const checkSignature: CommandSet['checkSignature'] = ({ state, session }, command) => {
  const { CLA, INS, P1, P2, data } = command;
  const { nonce } = session;
  // A session without a nonce refuses any signed command, before its data is looked at.
  requireThat(nonce, '6985');
  // The last 92 bytes are the trailer, so 100 bytes of data give end = 8: payload 0 to 7, app ID 8
  // to 27, signature 28 to 99.
  const end = data.length - APP_ID_BYTES - SIGNATURE_BYTES;
  // A payload may be empty (end = 0). A negative end must stop here, since subarray would count it
  // from the back.
  requireThat(end >= 0, '6700');
  const appId = bytesToHex(data.subarray(end, end + APP_ID_BYTES));
  const app = state.main.apps.find(paired => paired.appId === appId);
  requireThat(app, '6982');
  const payload = data.subarray(0, end);
  const text = concatBytes(Uint8Array.of(CLA, INS, P1, P2), payload, nonce);
  // The key comes from the pairing record that the ID selects, so an app can't bring its own key
  // along.
  requireThat(isSignature(text, data.subarray(end + APP_ID_BYTES), hexToBytes(app.publicKey)), '6982');
  // Handlers get the payload without its trailer, and the app that signed it.
  return { ...command, data: payload, app };
};

export const uvoAndRoCommands: CommandSet = {
  nameOf: toNames(commands),
  checkSignature,
  sparesNonce: name => name === 'GET_NONCE',
  ofApplet: {
    ...basicCommands,
    ...pairingCommands,
    ...seedCommands,
    ...keyCommands,
    ...signingCommands,
    ...backupCommands,
  },
  ofPlatform: { ...platformCommands, ...microcontrollerCommands },
};
