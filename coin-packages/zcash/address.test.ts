/*
 * Checks what the address reader, the version 4 composer and the firmware check refuse, without a
 * card. Each test matches part of an error message, so rewording one of those messages breaks it.
 */
import { hexToBytes } from '@noble/hashes/utils.js';
import { CardType, info } from 'card-sdk';
import { expect, test } from 'vitest';
import { addressToOutScript, pubkeyToAddressAndOutScript, ScriptType } from './address';
import { composeFinalTransaction, createUnsignedTransactions } from './library';
import { assertRoSeVersionSupportsZecScript } from './zec';

const publicKey = hexToBytes('0279be667ef9dcbbac55a06295ce870b07029bfcdb2dce28d959f2815b16f81798');

// Bitcoin's payload has 21 bytes instead of 22, and a failed checksum decodes to nothing, so both
// are invalid. The third is well formed, but its prefix is unknown.
test.each([
  ['1BgGZ9tcN4rm9KBzDn7KprQz87SZ26SAMH', 'Invalid Address'],
  ['t1XVXWCvpMgBvUaed4XDqWtgQgJSu1Ghz7G', 'Invalid Address'],
  ['znRj593Wp2QZdKScKFZ6PMnXB8KLeyxUMRU', 'Unsupport Address'],
])('%s is refused', (address, message) => {
  expect(() => addressToOutScript(address)).toThrow(message);
});

test('a script can be paid and not spent from', () => {
  const { address, outScript } = pubkeyToAddressAndOutScript(publicKey, ScriptType.P2SH);
  expect(addressToOutScript(address)).toMatchObject({ scriptType: ScriptType.P2SH, outScript });
  const payment = {
    ...{ scriptType: ScriptType.P2SH, inputs: [], branchId: 1, expiryHeight: 1 },
    output: { address, value: '1' },
  };
  const unsigned = createUnsignedTransactions(payment, publicKey);
  // The script type is checked before any signature is looked up, so the empty list doesn't
  // matter.
  expect(() => composeFinalTransaction(unsigned, [])).toThrow('Unsupport ScriptType : 1');
});

test('no script is sent to a Ro card that signs digests', () => {
  const check = (version: number) => assertRoSeVersionSupportsZecScript(CardType.Ro, version);
  expect(() => check(info.RO_SIGNING_ONLY_SE_VERSION)).toThrow('cannot run scripts');
  // One version below the limit has to return without throwing.
  check(info.RO_SIGNING_ONLY_SE_VERSION - 1);
});
