/** A transaction that another library has signed: the digests of the simulated world are those that it has signed too. */
import { secp256k1 } from '@noble/curves/secp256k1.js';
import { concatBytes, hexToBytes } from '@noble/hashes/utils.js';
import { expect, test } from 'vitest';
import { digestOf } from './zcashDigest';

const PUBLIC_KEY = '034f355bdcb7cc0af728ef3cceb9615d90684bb5b2ca5f859ab0f0b704075871aa';
/**
 * Starts with its own length, 19 in hex for 25 bytes, as `digestOf` expects.
 */
const SCRIPT = '1976a914fc7250a211deddc70ee5a2738de5f07817351cef88ac';
/**
 * Both inputs belong to the same key, but each needs its own signature, since its outpoint and
 * value are part of the digest. Values are eight bytes, lowest first: the first is 50000000 and
 * the second 7000000.
 */
const SIGNED = [
  {
    outpoint: `${'ab'.repeat(32)}01000000`,
    value: '80f0fa0200000000',
    signature:
      '3045022100e5847d66888c06d76508c069396a00840fea43b9bbb989d2d90ed36d19127776022055375b0e94ede3eaa64e906d38e25dc3a4a410b0343b9e3fcf39aceb29ff34cb',
  },
  {
    outpoint: `${'cd'.repeat(32)}00000000`,
    value: 'c0cf6a0000000000',
    signature:
      '3045022100a1c58800c946107e939485cbf4538d9dc57be5948bcfac22c9d85bbbb0b62bf0022056b51228fc86a73425cb7104b3cdb080187f73eaf469f059d97a736d62c1df5b',
  },
];
/**
 * Amount first, then the script with its length. Their order is part of what was signed.
 */
const OUTPUTS = [
  '4e61bc00000000001976a9149564d9fed247986b15a2f57d0b3b032eeb28476c88ac',
  '00639f02000000001976a914fc7250a211deddc70ee5a2738de5f07817351cef88ac',
];
const SEQUENCE = new Uint8Array(4).fill(0xff);

test('of the newer form', () => {
  const [script, publicKey] = [hexToBytes(SCRIPT), hexToBytes(PUBLIC_KEY)];
  for (const { outpoint, value, signature } of SIGNED) {
    // Hash type 1 covers all inputs, so `all` must list them in the transaction's order. The parts
    // are joined before hashing, which is why both scripts can be given as one entry.
    const digest = digestOf({
      version: 5,
      branchId: hexToBytes('5510e7c8'),
      lockTime: new Uint8Array(4),
      expiryHeight: hexToBytes('c0c62d00'),
      outputs: OUTPUTS.map(hexToBytes),
      outpoint: hexToBytes(outpoint),
      value: hexToBytes(value),
      script,
      sequence: SEQUENCE,
      hashType: 1,
      all: {
        outpoints: SIGNED.map(input => hexToBytes(input.outpoint)),
        values: SIGNED.map(input => hexToBytes(input.value)),
        scripts: [concatBytes(script, script)],
        sequences: [SEQUENCE, SEQUENCE],
      },
    });
    const { Signature } = secp256k1;
    // The signatures are in DER, but `verify` takes the compact form.
    const compact = Signature.fromBytes(hexToBytes(signature), 'der').toBytes();
    expect(secp256k1.verify(compact, digest, publicKey, { prehash: false })).toBe(true);
  }
});
