/**
 * The state that a card keeps without power. Plain data with all bytes in hex, so it can be stored, and written by hand
 * for tests.
 */
import { sha1 } from '@noble/hashes/legacy.js';
import { bytesToHex, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { mnemonicToEntropy, mnemonicToSeedSync } from '@scure/bip39';
import { wordlist } from '@scure/bip39/wordlists/english.js';
import { masterKeyOf } from './keys/bip32Ed25519';
import type { Seeds } from './keys/cardKey';
import type { CardModel } from './profiles';

export interface PairedApp {
  appId: string;
  publicKey: string;
  /** 30 bytes, filled up with zeros in front. */
  name: string;
}

export interface StoredSeeds {
  wallet: string;
  cardano?: string | undefined;
}

/** Wallet and pairings: the part that is backed up during an update, and copied to a backup card. */
export interface Registers {
  seeds?: StoredSeeds | undefined;
  apps: PairedApp[];
  /** 8 hex digits: the pairing password with "f" in front. Set by the first app that pairs. */
  password?: string | undefined;
  triesLeft: number;
  /** No app may pair any more. */
  isLocked: boolean;
  hidesAddresses: boolean;
  /** M card. Coin (1 byte) and last address (2) of each coin. */
  lastAddresses?: string | undefined;
}

export interface CardState {
  model: CardModel;
  cardId: string;
  /** Version of the main applet; 0 while the card has none. */
  seVersion: number;
  /** 8 hex digits. */
  mcuVersion: string;
  main: Registers;
  backup?: Registers | undefined;
  /** The main applet is installed, but doesn't start. */
  isMute?: boolean;
  /** M card. The first ones had no applet for the backup. */
  lacksBackupApplet?: boolean;
  /** A new phrase from the card. It becomes a wallet once the user has copied it. */
  newPhrase?: string | undefined;
  /**
   * A thief's card: it tells and uses the keys of these seeds. All else it says as an honest card with its `main` would, so
   * it can be a counterfeit that is given a phrase, or one that repeats the ID and the digest of its victim's card.
   */
  thiefsSeeds?: StoredSeeds;
}

export const MOST_TRIES = 5;
export const MOST_APPS = 10;
export const NAME_BYTES = 30;

export const emptyRegisters: Registers = {
  apps: [],
  triesLeft: MOST_TRIES,
  isLocked: false,
  hidesAddresses: false,
};

/** Deriving seeds is slow, and tests use the same few phrases again and again. */
const knownSeeds = new Map<string, StoredSeeds>();

/** The seeds that a card derives from a recovery phrase. */
export function seedsOf(phrase: string): StoredSeeds {
  const seeds = knownSeeds.get(phrase) ?? {
    wallet: bytesToHex(mnemonicToSeedSync(phrase)),
    cardano: bytesToHex(masterKeyOf(mnemonicToEntropy(phrase, wordlist))),
  };
  knownSeeds.set(phrase, seeds);
  return seeds;
}

export function readSeeds({ wallet, cardano }: StoredSeeds): Seeds {
  return { wallet: hexToBytes(wallet), cardano: cardano === undefined ? undefined : hexToBytes(cardano) };
}

/** An app as a card lists it. Its ID hangs on its public key alone, so it has the same one on every card. */
export function pairedApp(publicKey: string, name: string): PairedApp {
  const nameField = bytesToHex(utf8ToBytes(name)).padStart(NAME_BYTES * 2, '0');
  return { appId: bytesToHex(sha1(hexToBytes(publicKey))), publicKey, name: nameField };
}
