/** The command set of the M card. Commands that it shares with the Uvo card use the same handlers. */
import { equalBytes } from '@noble/ciphers/utils.js';
import { bytesToHex, concatBytes, hexToBytes } from '@noble/hashes/utils.js';
import { PathType } from 'card-sdk/commands.table';
import { COMMAND } from 'maker-data/mCommands.table';
import { DFU_RESPONSE } from 'qdm-sdk/commands.table';
import { SEED_WITH_NONCE_VERSION, VERSION } from 'qdm-sdk/version.table';
import { toNames } from '../commandNames';
import { backupCommands } from '../commands/backup';
import { basicCommands } from '../commands/basics';
import {
  type Chip,
  type CommandSet,
  decrypt,
  type Handler,
  type Handlers,
  orRefuse,
  Refusal,
  requireThat,
  signed,
} from '../commands/handler';
import { keyAt, keyCommands } from '../commands/keyReads';
import { microcontrollerCommands } from '../commands/microcontroller';
import { pair, pairingCommands } from '../commands/pairing';
import { platformCommands } from '../commands/platform';
import { keep, requireNoWallet, seedCommands } from '../commands/seed';
import { encryptFor } from '../ecies';
import { extendedKeyOf } from '../keys/cardKey';
import { accountPath, symbolOf } from './keyId';
import { checkSignature } from './signature';
import { mSigningCommands } from './signing';

const INFO_BYTES = 30;

const { SE, MCU } = VERSION.RULES.A5;
/**
 * Both versions must be high enough. The microcontroller's is hexadecimal text and is compared as
 * a number, since as text '9' would rank above '10'.
 */
const takesEncryptedPassword = ({ state: { seVersion, mcuVersion } }: Chip) =>
  seVersion >= SE && Number.parseInt(mcuVersion, 16) >= Number.parseInt(MCU, 16);

const readKey =
  (type: PathType): Handler =>
  (chip, { P1, P2 }) => {
    const { keyReader } = chip.session;
    // A key reader must be in the session first, because the answer is encrypted to its public
    // key.
    requireThat(keyReader, '6985');
    const path = orRefuse(() => accountPath(P1, P2, type));
    // Ed25519 keys of the two types used below have no chain code, so their plaintext is the
    // public key alone.
    return encryptFor(hexToBytes(keyReader.publicKey), extendedKeyOf(keyAt(chip, path)));
  };

const BALANCE_BYTES = 9;

/** Coin, then eight digits before the point and eight behind it. */
function readBalances(data: Uint8Array): string[] {
  // Exactly four rows, 36 bytes; a coin can't be left out.
  requireThat(data.length === 4 * BALANCE_BYTES, '6700');
  return [0, 1, 2, 3].map(row => {
    const balance = data.subarray(row * BALANCE_BYTES, (row + 1) * BALANCE_BYTES);
    const digits = bytesToHex(balance.subarray(1));
    // Each half-byte is one decimal digit, so a to f are refused.
    requireThat(/^\d{16}$/.test(digits), '6a80');
    // 0000001250000000 becomes 12.50000000, then 12.5. The point is still there when zeros are
    // cut, so 10.00000000 gives 10 and not 1.
    const amount = `${Number(digits.slice(0, 8))}.${digits.slice(8)}`.replace(/\.?0+$/, '');
    return `${amount} ${symbolOf(balance)}`;
  });
}

/** Coin (1 byte) and last address index (2) of each coin in the app. */
const ADDRESS_BYTES = 3;

const MCU_HEAD = Uint8Array.of(0, 9, 0, 0, 0);

/** The microcontroller has status words of its own. */
const ofMicrocontroller =
  (run: Handler | undefined): Handler =>
  async (chip, command) => {
    // A refusal becomes an answer in the data instead of a status word of the card; other errors
    // go on to the caller. A handler that is absent or returns nothing counts as success.
    const answer = async () => {
      try {
        return (await run?.(chip, command)) ?? hexToBytes(DFU_RESPONSE.SUCCESS);
      } catch (error) {
        if (!(error instanceof Refusal)) throw error;
        return hexToBytes(DFU_RESPONSE.RECHARGING＿ERROR);
      }
    };
    return concatBytes(MCU_HEAD, await answer());
  };

/**
 * Picked one by one, so that the set doesn't take over the other basic commands.
 */
const { GET_SE_VERSION, GET_NONCE, GET_CARD_INFO, SAY_HI } = basicCommands;

/**
 * Later entries replace earlier ones of the same name, so the handlers written here must stay
 * below the spread sets.
 */
const ofApplet: Handlers = {
  ...pairingCommands,
  ...seedCommands,
  ...backupCommands,
  GET_SE_VERSION,
  GET_NONCE,

  async GET_CARD_INFO(chip, command) {
    // Cuts the shared handler's answer to its first 30 bytes; a shorter one passes whole.
    return (await GET_CARD_INFO?.(chip, command))?.subarray(0, INFO_BYTES);
  },

  async SAY_HI(chip, command) {
    // Cleared first, so that a greeting that fails doesn't leave the previous app as speaker.
    chip.session.speaker = undefined;
    await SAY_HI?.(chip, command);
    const appId = bytesToHex(command.data);
    // An ID that isn't paired leaves the speaker undefined.
    chip.session.speaker = chip.state.main.apps.find(app => app.appId === appId);
  },

  /** A password that could come encrypted doesn't come in clear. */
  REGISTER: (chip, { P1, data }) => {
    const isEncrypted = P1 === 1;
    // Refuses both mismatches: clear text on a card that can decrypt, and encrypted text on one
    // that can't.
    requireThat(isEncrypted === takesEncryptedPassword(chip), '6b00');
    return pair(chip, isEncrypted ? decrypt(data) : data);
  },

  FINISH_BACKUP: seedCommands.CHECKSUM,

  SET_SEED: signed((chip, { data }) => {
    const { state, session } = chip;
    const text = decrypt(data);
    const nonce = session.nonce ?? new Uint8Array();
    // Newer cards expect the session's nonce before the 64-byte seed: with a nonce of 16 bytes the
    // text has 80. Older ones expect the seed alone.
    const start = state.seVersion >= SEED_WITH_NONCE_VERSION ? nonce.length : 0;
    requireThat(text.length === start + 64, '6700');
    requireThat(!start || equalBytes(text.subarray(0, start), nonce), '6982');
    // Must come before keep, so that an existing wallet is not overwritten.
    requireNoWallet(chip);
    keep(chip, { wallet: bytesToHex(text.subarray(start)) });
  }),

  UPDATE_BALANCE: signed(({ screen }, { data }) => {
    screen.show({ kind: 'ready', lines: readBalances(data) });
  }),

  AUTH_EXT_KEY: keyCommands.AUTH_EXT_KEY,
  GET_EXT_KEY: readKey(PathType.BIP32),
  GET_ED25519_ACC_PUBKEY: readKey(PathType.BIP32EDDSA),
  GET_XLM_ACC_PUBKEY: readKey(PathType.SLIP0010),

  // P1 counts coins from the start: 2 returns 6 bytes, and 0 returns the whole record. Before the
  // first update the answer is empty.
  GET_LAST_KEYID: ({ state: { main } }, { P1 }) =>
    hexToBytes(main.lastAddresses ?? '').subarray(0, P1 ? P1 * ADDRESS_BYTES : undefined),

  UPDATE_KEYID: signed(({ changeMain }, { P1, data }) => {
    // Here a P1 of 0 means four coins, 12 bytes.
    requireThat(data.length === (P1 || 4) * ADDRESS_BYTES, '6700');
    changeMain({ lastAddresses: bytesToHex(data) });
  }),

  ...mSigningCommands,
};

export const mCommands: CommandSet = {
  nameOf: toNames(COMMAND),
  checkSignature,
  sparesNonce: name => name === 'GET_NONCE' || name === 'SAY_HI',
  ofApplet,
  ofPlatform: {
    ...platformCommands,
    CLOSE_PWR: microcontrollerCommands.PWR_OFF,
    START_UPDATE: microcontrollerCommands.SHOW_UPDATE,
    FINISH_UPDATE: microcontrollerCommands.HIDE_UPDATE,
    CHECK_FW_STATUS: ofMicrocontroller(microcontrollerCommands.GET_MCU_VERSION),
    SEND_FW_SIGN: ofMicrocontroller(microcontrollerCommands.SEND_FW_SIGN),
    FW_RESET: ofMicrocontroller(microcontrollerCommands.FW_RESET),
    FW_UPDATE: ofMicrocontroller(microcontrollerCommands.FW_UPDATE),
  },
};
