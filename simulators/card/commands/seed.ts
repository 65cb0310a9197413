/*
 * Gives the card its wallet, or wipes it. The seeds come from a phrase the card makes, from an
 * app's encrypted data, or from a phrase entered on the card, and each way ends in the same
 * storing step. Until then a made phrase waits in the card's state and an entered one in its
 * memory.
 */
import { bytesToHex } from '@noble/hashes/utils.js';
import { generateMnemonic, validateMnemonic } from '@scure/bip39';
import { wordlist } from '@scure/bip39/wordlists/english.js';
import { sumOf, toNumericWords } from '../phrase';
import { emptyRegisters, type StoredSeeds, seedsOf } from '../state';
import { type Chip, decrypt, type Handlers, Refusal, requireThat, signed, withScreen } from './handler';
import { PhraseEntry } from './phraseEntry';

const SEED_BYTES = 64;
const CARDANO_KEY_BYTES = 96;

/** 12, 18 or 24 words: 128, 192 or 256 bits of entropy. */
const strengths = new Map([
  [12, 128],
  [18, 192],
  [24, 256],
]);

const ready = { kind: 'ready' } as const;

/** Stores the wallet's seeds. */
export function keep({ profile, state, change, screen }: Chip, seeds: StoredSeeds): void {
  const { wallet, cardano } = seeds;
  // Firmware that doesn't keep the Cardano key still takes the wallet; the extra key is dropped
  // without an error.
  const keepsCardano = profile.keepsCardanoKey(state.seVersion);
  const kept = { wallet, cardano: keepsCardano ? cardano : undefined };
  // One change stores the seeds and drops the new phrase, so the card never holds both.
  change({ main: { ...state.main, seeds: kept }, newPhrase: undefined });
  screen.show(ready);
}

/** A phrase that the card has made is taken, also before anybody has copied it. */
export const requireNoWallet = ({ state }: Chip) =>
  requireThat(!state.main.seeds && !state.newPhrase, '6881');

function entryOf({ memory }: Chip): PhraseEntry {
  requireThat(memory.entry, '6985');
  return memory.entry;
}

function endEntry({ memory, screen }: Chip): void {
  memory.entry = undefined;
  screen.show(ready);
}

const FORGET_WORD = 0x05;
const END_RECOVERY = 0xa1;

export const seedCommands: Handlers = {
  /** A card with a screen shows the phrase. The wallet exists once the user has proved to have copied it. */
  CREATE_WALLET: signed((chip, { data }) => {
    // Empty data counts as 0 words, which has no strength and gives 6a80.
    const strength = strengths.get(data[0] ?? 0);
    requireThat(strength && data.length === 1, '6a80');
    requireNoWallet(chip);
    const phrase = generateMnemonic(wordlist, strength);
    if (chip.profile.hasScreen) {
      chip.change({ newPhrase: phrase });
      chip.screen.show({ kind: 'phrase', words: toNumericWords(phrase) });
    } else keep(chip, seedsOf(phrase));
  }),

  /** The right sum is taken once. The phrase is forgotten then. */
  CHECKSUM: withScreen((chip, { data }) => {
    const { newPhrase } = chip.state;
    requireThat(data.length === 4, '6700');
    requireThat(newPhrase, '6985');
    // The four bytes are one number, high byte first: 00 00 01 02 is 258. A wrong sum leaves the
    // phrase in place for another attempt.
    requireThat(Number.parseInt(bytesToHex(data), 16) === sumOf(newPhrase), '6984');
    keep(chip, seedsOf(newPhrase));
  }),

  SET_SEED: signed((chip, { data }) => {
    const seeds = decrypt(data);
    requireThat(seeds.length === SEED_BYTES || seeds.length === SEED_BYTES + CARDANO_KEY_BYTES, '6700');
    requireNoWallet(chip);
    // With 64 bytes this is an empty string, stored as undefined below; with 160 bytes it holds
    // the last 96.
    const cardano = bytesToHex(seeds.subarray(SEED_BYTES));
    keep(chip, { wallet: bytesToHex(seeds.subarray(0, SEED_BYTES)), cardano: cardano || undefined });
  }),

  MCU_SET_MNEMONIC_INFO: withScreen((chip, { P1 }) => {
    requireThat(strengths.has(P1), '6b00');
    requireNoWallet(chip);
    // Starting again replaces an entry under way, and its words are lost.
    chip.memory.entry = new PhraseEntry(chip.screen, P1);
  }),

  MCU_SET_CHARACTER_ID: withScreen((chip, { P1 }) => {
    entryOf(chip).pressBox(P1);
  }),

  MCU_CANCEL_RECOVERY: withScreen((chip, { P1 }) => {
    requireThat(P1 === FORGET_WORD || P1 === END_RECOVERY, '6b00');
    // Forgetting a word needs an entry, or gives 6985. Ending is accepted without one and just
    // shows the ready screen.
    if (P1 === FORGET_WORD) entryOf(chip).forgetWord();
    else endEntry(chip);
  }),

  GET_MCU_STATUS: withScreen(chip => {
    // The status travels as the status word, so even a normal state is thrown.
    throw new Refusal(entryOf(chip).status);
  }),

  MCU_START_SET_SEED: withScreen(chip => {
    requireNoWallet(chip);
    const { phrase } = entryOf(chip);
    requireThat(phrase, '6985');
    // The entry ends before the phrase is validated: a full phrase with a bad checksum gives 7030
    // and must be entered from the start. An incomplete one is refused above and keeps its words.
    endEntry(chip);
    requireThat(validateMnemonic(phrase, wordlist), '7030');
    keep(chip, seedsOf(phrase));
  }),

  RESET_CARD: async ({ profile, screen, change, memory }) => {
    if (profile.hasScreen) {
      requireThat(await screen.ask('Reset the card?', ['Wallet and pairings are wiped.']), '7f00');
    }
    // Wiped only after the user's yes; a no leaves wallet, pairings and entry as they were.
    memory.entry = undefined;
    // The backup area is the platform's: it outlives a reset.
    change({ main: emptyRegisters, newPhrase: undefined });
    screen.show(ready);
  },
};
