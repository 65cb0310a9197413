/** What a card keeps without power. Plain data, all bytes in hex: it can be stored, and written by hand for a test. */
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

/** Wallet and pairings: what an update saves into the backup area, and what a backup card gets. */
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
  /** Firmware of the main applet; 0 while the card has none. */
  seVersion: number;
  /** 8 hex digits. */
  mcuVersion: string;
  main: Registers;
  backup?: Registers | undefined;
  /** The main applet is there, and doesn't start. */
  isMute?: boolean;
  /** M card. The first ones came without the applet that keeps the backup. */
  lacksBackupApplet?: boolean;
  /** A recovery phrase that the card has made. It is no wallet before its user has copied it. */
  newPhrase?: string | undefined;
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

/** Stretching a phrase takes long, and tests use the same few again and again. */
const knownSeeds = new Map<string, StoredSeeds>();

/** What a card makes of a recovery phrase. */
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
