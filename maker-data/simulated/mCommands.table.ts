/**
 * The words of the M card's language. It is older than that of the other cards: an app greets the card with its ID and
 * then signs with DER as it comes, and keys are named by coin and number in place of a path.
 *
 * A row says what goes out, then, after an arrow, what comes back before the status word. "Signed" commands end with the
 * app's signature over CLA, INS, P1, P2, the data before it, and a nonce of the card.
 */
import type { CommandEntry } from 'card-sdk/commands.table';
import { commands as shared } from './commands.table';

const own = (INS: string): CommandEntry => ({ CLA: '80', INS, P1: '00', P2: '00' });

export const COMMAND = {
  // What every card answers, paired or not.

  /** An app ID; 9000 when that app is paired. Signatures that follow are checked with its key. */
  SAY_HI: shared.SAY_HI,
  /** Nothing -> a nonce, good for the signed command that follows the next greeting. */
  GET_NONCE: shared.GET_NONCE,
  GET_SE_VERSION: shared.GET_SE_VERSION,
  /** As for other cards, but for the last byte: no M card keeps a Cardano key. Old ones end after ten bytes. */
  GET_CARD_INFO: shared.GET_CARD_INFO,
  SELECT_APPLET: shared.SELECT_APPLET,
  /** Ends a group of commands. */
  CLOSE_PWR: own('06'),

  // Pairing.

  /** Password (4 bytes), app public key (65), device name (30) -> the new app ID. P1 01: encrypted, 00: in clear. */
  REGISTER: shared.REGISTER,
  GET_PAIRED_DEVICES: shared.GET_PAIRED_DEVICES,
  REMOVE_DEVICES: shared.REMOVE_DEVICES,
  RENAME_DEVICES: shared.RENAME_DEVICES,
  GET_PAIR_PWD: shared.GET_PAIR_PWD,
  CHANGE_PAIR_STATUS: shared.CHANGE_PAIR_STATUS,

  // The wallet.

  CREATE_WALLET: shared.CREATE_WALLET,
  /** The sum over the words that the card has shown (4 bytes). */
  FINISH_BACKUP: own('21'),
  /** Signed: the seed (64 bytes), encrypted; from version 106 on, the nonce stands in front of it. */
  SET_SEED: shared.SET_SEED,
  MCU_SET_MNEMONIC_INFO: shared.MCU_SET_MNEMONIC_INFO,
  MCU_SET_CHARACTER_ID: shared.MCU_SET_CHARACTER_ID,
  MCU_CANCEL_RECOVERY: shared.MCU_CANCEL_RECOVERY,
  GET_MCU_STATUS: shared.GET_MCU_STATUS,
  MCU_START_SET_SEED: shared.MCU_START_SET_SEED,
  RESET_CARD: shared.RESET_CARD,
  SHOW_FULL_ADDRESS: shared.SHOW_FULL_ADDRESS,
  /** Signed: coin (1 byte) and balance (4 and 4, in decimal digits) of BTC, ETH, LTC and XRP. */
  UPDATE_BALANCE: own('28'),

  // Keys.

  /** Signed, nothing: allows key reads until the power goes. */
  AUTH_EXT_KEY: shared.AUTH_EXT_KEY,
  /** P1: coin, P2: account -> compressed key (33 bytes) and chain code (32), encrypted to the app. */
  GET_EXT_KEY: shared.GET_EXT_KEY,
  /** P1: coin, P2: account -> an Ed25519 key (32 bytes), encrypted to the app. */
  GET_ED25519_ACC_PUBKEY: own('33'),
  /** The same, with the key where SLIP-0010 has it. */
  GET_XLM_ACC_PUBKEY: own('34'),
  /** P1: how many coins the app knows; 00 with old firmware -> for each coin its code (1 byte) and last address (2). */
  GET_LAST_KEYID: own('35'),
  /** Signed: the same records. */
  UPDATE_KEYID: own('36'),

  // Signing.

  /**
   * A part of what is to be signed -> the signature, encrypted, once there is enough. P1 says what part it is, P2 which
   * chunk of it.
   */
  TX_PREPARE: own('51'),
  TX_PREPARE_FOR_TESTNET: own('52'),
  FINISH_PREPARE: shared.FINISH_PREPARE,
  GET_TX_DETAIL: shared.GET_TX_DETAIL,
  GET_TX_KEY: shared.GET_TX_KEY,
  CLEAR_TX: shared.CLEAR_TX,
  /** A token: decimals (1 byte), symbol (1 and 7), contract (20), maker's signature. P1 04, P2 18: without the last. */
  SET_TOKEN_1: shared.SET_ERC20_TOKEN,
  SET_TOKEN_2: shared.SET_SECOND_ERC20_TOKEN,
  /** Signed, P1: kind of the address; the ID of the key that change comes back to (5 bytes). */
  SET_CHANGE_KEYID: own('4c'),

  // Firmware.

  /** Shows on the card that an update of the secure element is under way. */
  START_UPDATE: shared.SHOW_UPDATE,
  FINISH_UPDATE: shared.HIDE_UPDATE,
  CHECK_REGISTER_BACKUP: shared.CHECK_REGISTER_BACKUP,
  BACKUP_REGISTER_DATA: shared.BACKUP_REGISTER_DATA,
  RECOVER_REGISTER_BACKUP: shared.RECOVER_REGISTER_BACKUP,
  DELETE_REGISTER_BACKUP: shared.DELETE_REGISTER_BACKUP,

  // The microcontroller. Five bytes of its own stand in front of its replies.

  /** Nothing -> the firmware version (4 bytes), and no status word. */
  CHECK_FW_STATUS: { CLA: 'FF', INS: 'b6', P1: '00', P2: '00' },
  SEND_FW_SIGN: shared.SEND_FW_SIGN,
  FW_RESET: shared.FW_RESET,
  /** P1: chunk number, from 1, P2: chunk count; a chunk -> one of `DFU_RESPONSE`. */
  FW_UPDATE: shared.FW_UPDATE,
} satisfies Record<string, CommandEntry>;
