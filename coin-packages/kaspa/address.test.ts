/*
 * Checks Kaspa's address code in both directions, starting from one key address and one script
 * address. Decoding must lead to the right output script and script type, and encoding the decoded
 * payload must give back the same text. The refused addresses are each made from the good key
 * address by one change, so that each one reaches a different check.
 */
import { bytesToHex } from '@noble/hashes/utils.js';
import { expect, test } from 'vitest';
import {
  addressToOutScript,
  convert,
  decodeAddress,
  decodeAddressVersion,
  encodeAddress,
  pubkeyToAddress,
  ScriptType,
} from './address';

/** From the tests of Kaspa's own node, as all three kinds here. */
const KEY = 'kaspa:qr35ennsep3hxfe7lnz5ee7j5jgmkjswsn35ennsep3hxfe7ln35cdv0dy335';
const SCRIPT = 'kaspa:precqv0krj3r6uyyfa36ga7s0u9jct0v4wg8ctsfde2gkrsgwgw8jgxfzfc98';

test.each([
  [KEY, /^20.{64}ac$/, 0],
  [SCRIPT, /^aa20.{64}87$/, 2],
])('%s is the address of its script', (address, script, scriptType) => {
  const paid = addressToOutScript(address);
  expect(bytesToHex(paid.outScript)).toMatch(script);
  expect(paid.scriptType).toBe(scriptType);
});

test.each([
  [KEY.replace('kaspa:qr', 'kaspa:Qr'), 'Mixed case'],
  [KEY.replace('kaspa:', ''), 'Invalid format'],
  [KEY.replace('kaspa:', 'kaspatest:'), 'Invalid prefix'],
  [KEY.replace('qr35', 'qr53'), 'Invalid checksum'],
  [KEY.toUpperCase(), 'Invalid value'],
])('%s is refused', (address, message) => {
  // Upper case passes decodeAddressVersion, which lowers the text first, but decodeAddress then
  // looks up the characters as given and fails at the first one, Q.
  expect(() => decodeAddress(address)).toThrow(message);
});

test('keys become addresses and back, bit by bit', () => {
  const { payload } = decodeAddress(KEY);
  expect(encodeAddress(bytesToHex(payload))).toBe(KEY);
  expect(pubkeyToAddress(Uint8Array.of(2, ...payload), ScriptType.P2PK_SCHNORR)).toBe(KEY);
  // The version and 33 bytes of key are 272 bits, so 55 words of five bits; with 8 words of
  // checksum that makes 63.
  expect(pubkeyToAddress(Uint8Array.of(2, ...payload), ScriptType.P2PK_ECDSA)).toMatch(/^kaspa:.{63}$/);
  expect(() => pubkeyToAddress(payload, ScriptType.P2SH)).toThrow('Unsupported scriptType: 2');
  expect(decodeAddressVersion(KEY.toUpperCase())).toBe(0);
  expect(() => encodeAddress(`02${bytesToHex(payload)}`)).toThrow('Invalid pubkey hex length: 66');
  expect([...convert([0xff, 0xff], 8, 5)]).toEqual([31, 31, 31, 16]);
  expect(() => convert([0xff, 0xff], 8, 5, true)).toThrow('strict mode');
});
