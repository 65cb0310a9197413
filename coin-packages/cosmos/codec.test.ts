/*
 * Pins the encoded messages to exact hex, then covers decoding at an offset, unknown fields,
 * incomplete input and the counters given to encodeSignDoc. The encoders are called directly, so a
 * changed byte shows up here before it changes a signature.
 */
import { bytesToHex, concatBytes } from '@noble/hashes/utils.js';
import { expect, test } from 'vitest';
import {
  Coin,
  Fee,
  ModeInfo,
  MsgSend,
  MsgWithdrawDelegatorReward,
  SignerInfo,
  SignMode,
  TxBody,
  TxRaw,
} from './codec';
import { encodeSignDoc } from './transaction';

const withdrawal = { delegator_address: 'a', validator_address: 'b' };

// In the first row, 0a is field 1 with wire type 2, 03 the length and 616263 the text; 12 then
// opens field 2.
test.each([
  ['a coin', Coin.encode({ denom: 'abc', amount: '5' }), '0a03616263120135'],
  ['a mode', ModeInfo.encode({ single: { mode: SignMode.SIGN_MODE_DIRECT } }), '0a020801'],
  ['a zero that is there', SignerInfo.encode({ sequence: 0 }), '1800'],
  ['an empty text that is there', TxBody.encode({ messages: [], memo: '' }), '1200'],
  ['a number that is none', Fee.encode({ gas_limit: Number.NaN }), ''],
  ['two signatures', TxRaw.encode({ signatures: [Uint8Array.of(1), Uint8Array.of(2)] }), '1a01011a0102'],
])('the bytes of %s', (_, encoded, hex) => {
  expect(bytesToHex(encoded)).toBe(hex);
});

test('a message is written into its place, and read out of it', () => {
  const buffer = new Uint8Array(20);
  MsgWithdrawDelegatorReward.encode(withdrawal, buffer, 10);
  expect(MsgWithdrawDelegatorReward.encode.bytes).toBe(6);
  expect(bytesToHex(buffer)).toBe(`${'00'.repeat(10)}0a0161120162${'00'.repeat(4)}`);
  // Fields that this version doesn't know are passed over: a number, and fixed ones of 64 and 32 bits.
  const unknown = [
    [0x38, 5],
    [0x39, ...Array(8).fill(1)],
    [0x3d, ...Array(4).fill(1)],
  ].flat();
  // Six known bytes and 2 + 9 + 5 unknown ones make the 22 that decode must report as read.
  const longer = concatBytes(buffer.subarray(10, 16), Uint8Array.from(unknown));
  expect(MsgWithdrawDelegatorReward.decode(longer)).toEqual(withdrawal);
  expect(MsgWithdrawDelegatorReward.decode.bytes).toBe(22);
});

test('a missing field is named, and an incomplete message is refused', () => {
  expect(() => MsgSend.encode({ to_address: 'b' } as never)).toThrow('from_address is required');
  // Three bytes hold the first field completely, so the refusal comes from the missing second one.
  const half = MsgWithdrawDelegatorReward.encode(withdrawal).subarray(0, 3);
  expect(() => MsgSend.decode(half)).toThrow('Decoded message is not valid');
  // An end beyond the buffer is refused before any byte is read.
  expect(() => MsgSend.decode(half, 0, 9)).toThrow('Decoded message is not valid');
});

// Number() would turn '0x10' into 16, '1e3' into 1000 and the empty text into 0, so converting
// alone wouldn't catch them.
test.each(['0x10', '1e3', '1.5', ''])('the counter "%s" is refused before anything is signed', sequence => {
  const account = { body: new Uint8Array(), chainId: 'cosmoshub-4', accountNumber: '0', gas: '1' };
  const signed = () =>
    encodeSignDoc({ ...account, sequence, fee: { denom: 'uatom', amount: '1' } }, '02'.repeat(33));
  expect(signed).toThrow('is no whole number');
});
