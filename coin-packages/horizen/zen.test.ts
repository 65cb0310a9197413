/** Signed on a simulated card; a library of Bitcoin's oldest transactions says what had to be signed. */

import { bitgo, networks, payments } from '@bitgo/utxo-lib';
import { secp256k1 } from '@noble/curves/secp256k1.js';
import { Script } from '@scure/btc-signer/script.js';
import { expect, test } from 'vitest';
import { openCard } from '../testing';
import { ScriptType } from '../zcash/address';
import { addressToOutScript } from './library';
import { ZEN } from './zen';

/** The address of the curve's base point, which is a valid public key. */
const RECIPIENT = 'znbmBYaXE1eNNkRTX56LpjASXHcMERfcigj';
/**
 * The recipient's plain P2PKH script, before a block is added.
 */
const PAID = '76a914751e76e8199196d454941c45d1b3a323f1433bd688ac';
const BLOCK = '00000001cf4e27ce1dd8028408ed0a48edd445ba388170c9468ba0d42fff3052';
/**
 * Scripts hold the hash in the opposite byte order to the one nodes show.
 */
const reversed = Buffer.from(BLOCK, 'hex').reverse().toString('hex');

test('every output names a block for replay protection, and inputs are signed with that of the output they spend', async () => {
  const { request, screen } = openCard();
  const { transport, appId, appPrivateKey } = request;
  const zen = new ZEN();
  const publicKey = Buffer.from(await zen.getPublicKey(transport, appPrivateKey, appId, 0), 'hex');
  const plain = payments.p2pkh({ pubkey: publicKey }).output?.toString('hex');
  // After the plain script come a push of 32 bytes (20), the hash, a push of two bytes (02) and
  // height 200. Its byte c8 has the highest bit set, so 00 follows to keep the number positive.
  const spent = `${plain}20${reversed}02c800b4`;
  const signed = await zen.signTransaction({
    ...request,
    scriptType: ScriptType.P2PKH,
    inputs: [0, 1].map(preIndex => ({
      ...{ preTxHash: 'ab'.repeat(32), preIndex, addressIndex: 0 },
      scriptPubKey: spent,
    })),
    output: { address: RECIPIENT, value: 150_000_000, blockHash: BLOCK, blockHeight: 300 },
    change: { addressIndex: 0, value: 7, blockHash: BLOCK, blockHeight: 100_000 },
  });
  const buffer = Buffer.from(signed, 'hex');
  const transaction = bitgo.UtxoTransaction.fromBuffer<bigint>(buffer, false, 'bigint', networks.bitcoin);
  // Heights are little-endian and as short as possible: 300 is 2c01, and 100,000 is a08601.
  expect(transaction.outs.map(({ script }) => script.toString('hex'))).toEqual([
    `${PAID}20${reversed}022c01b4`,
    `${plain}20${reversed}03a08601b4`,
  ]);
  // The change isn't displayed, only what leaves the wallet.
  expect(screen).toEqual(['1.5 ZEN', `to ${RECIPIENT}`]);
  for (const [index, { script }] of transaction.ins.entries()) {
    const [signature, key] = Script.decode(script) as [Uint8Array, Uint8Array];
    // 0x81 is SIGHASH_ALL with ANYONECANPAY: all outputs, but only this input.
    expect(signature.at(-1)).toBe(0x81);
    // The digest covers the whole spent script with its block, not just the plain part.
    const digest = transaction.hashForSignature(index, Buffer.from(spent, 'hex'), 0x81);
    const compact = secp256k1.Signature.fromBytes(signature.subarray(0, -1), 'der').toBytes();
    // The digest is already hashed; without this option the library would hash it again.
    expect(secp256k1.verify(compact, digest, key, { prehash: false })).toBe(true);
  }
});

// The prefix of a Zcash address is neither of the two that Horizen's table lists.
test('an address of another chain is refused', () => {
  expect(() => addressToOutScript('t1XVXWCvpMgBvUaed4XDqWtgQgJSu1Ghz7F')).toThrow('Invalid Address');
});
