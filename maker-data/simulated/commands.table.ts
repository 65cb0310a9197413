/**
 * The commands that an application and a Uvo or Ro card exchange.
 *
 * A row says what goes out, then, after an arrow, what comes back before the status word; all numbers are
 * big-endian. "Signed" commands end with the app ID (20 bytes) and the app's signature (DER, filled up with
 * zeros in front to 72 bytes) over CLA, INS, P1, P2, the data before the app ID, and a nonce of the card.
 */
import type { CommandEntry } from 'card-sdk/commands.table';

/** P1 and P2 are zero in every row: a signature made without them covers zeros in their place. */
const own = (INS: string): CommandEntry => ({ CLA: '80', INS, P1: '00', P2: '00' });

export const commands = {
  // What every card answers, paired or not.

  /** Any data -> the same data. */
  ECHO: own('01'),
  /** An app ID; 9000 when that app is paired with the card. */
  SAY_HI: own('02'),
  /** Nothing -> a fresh nonce, good for the one signed command that follows. */
  GET_NONCE: own('03'),
  /** Nothing -> the card ID in ASCII, such as QDU0000001. */
  GET_CARD_ID: own('04'),
  /** Nothing -> the secure element's firmware version as a number. */
  GET_SE_VERSION: own('05'),
  /**
   * Nothing -> 31 bytes: paired (00, 01), refuses new pairings (00, 01), pairing attempts left, holds a wallet
   * (00, 01), short account digest (5 bytes), hides full addresses (00 shows them), account digest (20 bytes),
   * holds a Cardano master key (00, 01). GET DATA of ISO 7816-4: what probes for a card ask first.
   */
  GET_CARD_INFO: own('ca'),
  /** An applet ID; SELECT of ISO 7816-4. */
  SELECT_APPLET: { CLA: '00', INS: 'a4', P1: '04', P2: '00' },

  // Pairing.

  /** P1 01; encrypted: password (4 bytes), app public key (65), device name (30) -> the new app ID. */
  REGISTER: own('10'),
  /** Signed, nothing -> one record for each app: app ID (20 bytes), device name (30). */
  GET_PAIRED_DEVICES: own('11'),
  /** Signed: the app ID to remove. */
  REMOVE_DEVICES: own('12'),
  /** Signed: the signer's new device name (30 bytes). */
  RENAME_DEVICES: own('13'),
  /** Uvo. Signed, nothing -> the pairing password, encrypted to the app. */
  GET_PAIR_PWD: own('14'),
  /** Ro. Signed: the new pairing password (4 bytes), encrypted. */
  CHANGE_PAIR_PWD: own('15'),
  /** Signed, P1 01: refuse new pairings, 00: allow them. */
  CHANGE_PAIR_STATUS: own('16'),

  // The wallet seed.

  /** Signed: the word count of the phrase that the card makes (1 byte). */
  CREATE_WALLET: own('20'),
  /** The sum over the words that the card has shown (4 bytes). */
  CHECKSUM: own('21'),
  /** Signed: BIP-39 seed (64 bytes) and, for cards that take it, Cardano master key (96 bytes), encrypted. */
  SET_SEED: own('22'),
  /** Uvo. P1: the word count of the phrase that will be entered on the card. */
  MCU_SET_MNEMONIC_INFO: own('23'),
  /** Uvo. P1: the position (00 to 09) of the box that was pressed on the phone. */
  MCU_SET_CHARACTER_ID: own('24'),
  /** Uvo. P1 05: forget the word being entered, a1: end the recovery. */
  MCU_CANCEL_RECOVERY: own('25'),
  /** Wipes wallet and pairings. Not signed: it is the way out when no app can sign any more. */
  RESET_CARD: own('26'),
  /** Signed, P1 00: show full addresses on the card, 01: hide them. */
  SHOW_FULL_ADDRESS: own('27'),

  // Keys.

  /** Signed, nothing: allows the key read that follows. */
  AUTH_EXT_KEY: own('30'),
  /**
   * A path -> encrypted to the app: compressed key (33 bytes) and chain code (32) for secp256k1,
   * the key alone (32 bytes) for Ed25519.
   */
  GET_EXT_KEY: own('31'),
  /**
   * Ro with signing-only firmware. Signed, P1: a `SignCurve`; length of the path (1 byte), path, digest or
   * message -> the signature: DER for ECDSA, 64 bytes on every other curve.
   */
  SIGN_DATA: own('32'),

  // Signing scripts.

  /** A script with the maker's signature. */
  SEND_SCRIPT: own('40'),
  /** Signed, P1: chunk index, P2: chunk count; a chunk of the script's argument -> the signature. */
  EXECUTE_SCRIPT: own('41'),
  /** Signed, P1: chunk index; a chunk of the argument -> the signature. */
  EXECUTE_SEGMENT_SCRIPT: own('42'),
  /** Signed, P1 as the script wants it; the argument of one transaction input -> its signature. */
  EXECUTE_UTXO_SCRIPT: own('43'),
  /** Signed, P1: chunk index, P2: length of the argument's extra part; a chunk -> the input's signature. */
  EXECUTE_UTXO_SEGMENT_SCRIPT: own('44'),
  /** Nothing -> the last signed transaction; 6d00 from firmware that runs no scripts. */
  GET_SIGNED_HEX: own('45'),
  /** Uvo. The transaction is complete. */
  FINISH_PREPARE: own('46'),
  /** Uvo. Answers once the user has decided on the card. */
  GET_TX_DETAIL: own('47'),
  /** Uvo. Nothing -> the key that opens the signatures of this transaction (32 bytes). */
  GET_TX_KEY: own('48'),
  /** Uvo. Forgets the transaction. */
  CLEAR_TX: own('49'),
  /** Token data for the first slot; P1 04, P2 18 when the maker has not signed it. */
  SET_ERC20_TOKEN: own('4a'),
  /** The same for the second slot. */
  SET_SECOND_ERC20_TOKEN: own('4b'),

  // The backup area, and cards that back up one another.

  /** Nothing -> 01 when the backup area holds wallet and pairings, else 00. */
  CHECK_REGISTER_BACKUP: own('70'),
  /** Signed, nothing: copies wallet and pairings into the backup area. */
  BACKUP_REGISTER_DATA: own('71'),
  /** Moves them back. Not signed: after a firmware update the card knows no app yet. */
  RECOVER_REGISTER_BACKUP: own('72'),
  /** Signed, nothing: empties the backup area. */
  DELETE_REGISTER_BACKUP: own('73'),
  /** Ro. Signed: the ID of a backup card in ASCII -> wallet and pairings, encrypted for that card. */
  EXPORT_BACKUP: own('74'),
  /** Ro. What the primary card exported for this card. */
  IMPORT_BACKUP: own('75'),

  // The Uvo card's microcontroller, which drives its screen and buttons.

  CANCEL_APDU: own('b0'),
  PWR_OFF: own('b1'),
  /** Status word 7002: waits for the button, 7003: word accepted, 7004: no such word. */
  GET_MCU_STATUS: own('b2'),
  /** Makes the seed of the words entered; 7030 when they are no phrase. */
  MCU_START_SET_SEED: own('b3'),
  SHOW_UPDATE: own('b4'),
  HIDE_UPDATE: own('b5'),
  /** Nothing -> the firmware version (4 bytes). */
  GET_MCU_VERSION: own('b6'),
  /** The maker's signature over the image that follows: DER, filled up with zeros in front to 72 bytes. */
  SEND_FW_SIGN: own('b7'),
  /** Waits for an image from now on. */
  FW_RESET: own('b8'),
  /** P1: chunk number, from 1, P2: chunk count; a chunk. The last one installs the image. */
  FW_UPDATE: own('b9'),
} satisfies Record<string, CommandEntry>;
