/*
 * Checks how recovery phrases are read, judged while typed, generated and turned into a digest.
 * Most cases start from one known phrase, rewrite it as a person might, and expect the canonical
 * English form back or a refusal. The refusals also check that no word of the phrase reaches the
 * error message or the console.
 */
import { sha1 } from '@noble/hashes/legacy.js';
import { bytesToHex, concatBytes } from '@noble/hashes/utils.js';
import { HDKey } from '@scure/bip32';
import { mnemonicToSeedSync } from '@scure/bip39';
import { afterEach, describe, expect, test, vi } from 'vitest';
import { AccountDigestGenerator } from './accountDigest';
import {
  findUnknownWord,
  generateMnemonic,
  isValidMnemonicForRecovery,
  looksLikeMnemonic,
  normalizeMnemonic,
} from './mnemonic';
import { getNumericMnemonic, isValidNumberMnemonic, numberList } from './numericMnemonic';
import { validateMnemonic, WalletArgumentValidator } from './walletArgumentValidator';

/** The first vector of BIP-39. */
const PHRASE = `${'abandon '.repeat(11)}about`;

afterEach(() => vi.restoreAllMocks());

test('a phrase’s words become numbers that fit the cards’ checksum', () => {
  // The last number is 1 + 48 × 2047 = 98257, and the set shows that none occurs twice.
  expect([numberList[0], numberList[2047], new Set(numberList).size]).toEqual(['00001', '98257', 2048]);
  const numbers = getNumericMnemonic(PHRASE).split(' ').map(Number);
  const sum = numbers.reduce((total, word) => total + word, 0);
  // Each number is 1 more than a multiple of 48, so taking away one per word leaves a multiple.
  // Here abandon is 00001 and about is 00145: 11 + 145 = 156, and 156 - 12 = 144 = 3 × 48.
  expect((sum - numbers.length) % 48).toBe(0);
});

describe('a typed phrase', () => {
  test.each([
    ['with every kind of space', `  ${PHRASE.replaceAll(' ', '\u3000 \t')}\n`],
    ['a word a line', PHRASE.replaceAll(' ', '\r\n')],
    ['with capitals and commas', PHRASE.replaceAll(' a', ', A')],
    ['numbered', PHRASE.split(' ').reduce((text, word, index) => `${text}${index + 1}. ${word}\n`, '')],
    ['in numbers', getNumericMnemonic(PHRASE)],
    [
      'in Arabic numbers',
      getNumericMnemonic(PHRASE).replace(/\d/g, digit => String.fromCharCode(0x660 + Number(digit))),
    ],
    ['in numbers that are numbered', `1) ${getNumericMnemonic(PHRASE).replaceAll(' ', '\n2) ')}`],
  ])('%s becomes its one canonical form', (_, typed) => {
    expect(normalizeMnemonic(typed)).toBe(PHRASE);
    expect(isValidMnemonicForRecovery(typed)).toBe(true);
  });

  // Lower-casing alone would turn İ into an i with a separate dot and leave ı as it is, and
  // neither spelling is in the list. GIRA is completed from its four letters.
  test.each(['GİRAFFE', 'GI\u0307RAFFE', 'gıraffe', 'GIRA', 'gira'])('%s stands for giraffe', written => {
    const phrase = `${'giraffe '.repeat(11)}above`;
    expect(normalizeMnemonic(phrase.replaceAll('giraffe', written))).toBe(phrase);
  });

  test('in numbers may have their sum below, but no number that has lost its zero', () => {
    const numbers = getNumericMnemonic(PHRASE);
    // Grouped sums fall apart at their separators into pieces of one to three digits, which are
    // dropped like line numbers. Ungrouped ones are dropped for having six or seven digits.
    for (const sum of ['826380', '826,380', '1.179.096', '1179096'])
      expect(normalizeMnemonic(`${numbers}\n= ${sum}`)).toBe(PHRASE);
    // 1009 would be the word 01009 (1 + 48 × 21). It is kept as a thirteenth word, so the phrase
    // is refused instead of being read without it.
    expect(isValidMnemonicForRecovery(`${numbers}\n1009`)).toBe(false);
  });

  // 00145 does mean about, but numbers are only translated if every word is one. The eleven words
  // are already turned down by the count in isValidMnemonicForRecovery.
  test.each([
    ['a wrong checksum', PHRASE.replace('about', 'abandon')],
    ['words and numbers mixed', PHRASE.replace('about', '00145')],
    ['eleven words and a doubled space', PHRASE.replace('about', '')],
  ])('with %s is refused, and the error holds none of its words', (_, typed) => {
    const told = [vi.spyOn(console, 'log'), vi.spyOn(console, 'error'), vi.spyOn(console, 'warn')];
    expect(() => normalizeMnemonic(typed)).toThrow(/^normalizeMnemonic: invalid mnemonic$/);
    expect(isValidMnemonicForRecovery(typed)).toBe(false);
    expect(JSON.stringify(told.flatMap(spy => spy.mock.calls))).not.toMatch(/abandon|about|00145/i);
  });
});

// The columns are the text, the answer during typing and the answer afterwards. A last word is
// spared only while a listed word begins like it: gir may become giraffe, girr can't. A space
// after gir finishes it. An unfinished number is spared too, as it may become the sum.
test.each([
  ['girafe zebra', 'girafe', 'girafe'],
  ['zebra  gir', undefined, 'gir'],
  ['zebra gir ', 'gir', 'gir'],
  ['zebra girr', 'girr', 'girr'],
  ['My phrase: giraffe', 'my', 'my'],
  ['1. GIRA, 2. zebra\n3. İMAGE', undefined, undefined],
  ['00049 0009', undefined, '0009'],
  ['00049 00097 8263', undefined, '8263'],
  ['00049 00098 00097\n= 826380', '00098', '00098'],
])('of “%s”, the unknown word is %s while somebody types, and then %s', (text, typing, ended) => {
  expect([findUnknownWord(text, text), findUnknownWord(text)]).toEqual([typing, ended]);
});

test('a word that is put in or corrected in the middle is spared like the last one', () => {
  // The previous text had g, so gi is what this key changed, and it is spared. In the next call
  // the key changed oyster, and gi, the same before and after, is reported.
  expect(findUnknownWord('zebra gi oyster wal', 'zebra g oyster wal')).toBeUndefined();
  expect(findUnknownWord('zebra gi oyster wal', 'zebra gi oyste wal')).toBe('gi');
});

test('what is typed into a search is known as a phrase, also by the first four letters of its words', () => {
  // Ten known words in a row of eleven are enough, and no checksum is needed.
  expect(looksLikeMnemonic('SIRE GIRA ADD ABOV ZOO ACTR BARR ALON ANIM AVOI ATOM AIR')).toBe(true);
  expect(looksLikeMnemonic('where can I buy some coffee with the card that I have in my pocket')).toBe(false);
});

test('new phrases have 12, 18 or 24 words and are valid', async () => {
  // The word count times 10.7, rounded down, gives the bits of entropy: 128, 192 and 256.
  for (const strength of [12, 18, 24]) {
    const phrase = await generateMnemonic({ strength, lang: 'english' });
    expect(phrase.split(' ')).toHaveLength(strength);
    expect(normalizeMnemonic(phrase)).toBe(phrase);
  }
  expect(isValidNumberMnemonic(await generateMnemonic({ strength: 12 }))).toBe(true);
  // Fifteen words would give 160 bits, which BIP-39 allows, so the refusal has to come from the
  // argument check.
  await expect(generateMnemonic({ strength: 15 })).rejects.toMatchObject({
    domainCode: '11',
    stateCode: '200',
  });
});

test('the digest is made of the BIP-32 master key', async () => {
  // The expected value comes from another BIP-32 implementation, so a mistake in the HMAC step of
  // fromSeed can't hide in both. Stored digests would no longer match if this changed.
  const master = HDKey.fromMasterSeed(mnemonicToSeedSync(PHRASE));
  const material = concatBytes(master.privateKey as Uint8Array, master.chainCode as Uint8Array);
  const digest = bytesToHex(sha1(material));
  expect(await AccountDigestGenerator.bip32generate(` ${PHRASE}`)).toBe(digest);
  expect(AccountDigestGenerator.fromMasterKey(master)).toBe(digest);
});

test('the type of a phrase is recognised', () => {
  expect(validateMnemonic('01', '')).toBe(true);
  expect(validateMnemonic('02', '123456 123456')).toBe(true);
  expect(validateMnemonic('02', '123456  123456')).toBe(false);
  expect(validateMnemonic('03', '12345')).toBe(true);
  expect(validateMnemonic('04', '1')).toBe(false);
  expect(WalletArgumentValidator.validate('HD_ACCOUNT', [{ keyId: 'a', publicKey: 'b'.repeat(66) }])).toBe(
    false,
  );
  // The text belongs to the latest validation, so it has to be read right after the failing call.
  // data/0 is the first item of the array.
  expect(WalletArgumentValidator.errorsText()).toContain("data/0 must have required property 'chainCode'");
});
