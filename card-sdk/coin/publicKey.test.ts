/*
 * Checks the two ways to a public key: derivation below an account without the card, and an
 * encrypted read from the card. The derivation is compared with published extended keys. For the
 * read, a recording transport returns replies that the test encrypts itself for the app's key, so
 * decryption runs for real while the card's part is scripted.
 */
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import { createBase58check } from '@scure/base';
import { describe, expect, test } from 'vitest';
import { toAppPrivateKey } from '../crypto/appPrivateKey';
import { ECIESenc } from '../crypto/encryption';
import { recordingTransport } from '../testing';
import { CardType } from '../transport/transport';
import { EDDSACoin } from './eddsaCoin';
import { derivePubKey, getPublicKeyByPath } from './publicKey';

/** Key and chain code of an extended public key as BIP-32 writes it. */
function read(xpub: string) {
  // Decoding leaves 78 bytes: 13 of version, depth, fingerprint and child number, then 32 of chain
  // code and 33 of key.
  const bytes = createBase58check(sha256).decode(xpub);
  return { publicKey: bytesToHex(bytes.slice(45)), chainCode: bytesToHex(bytes.slice(13, 45)) };
}

// BIP-32, test vector 1.
const account = read(
  'xpub6D4BDPcP2GT577Vvch3R8wDkScZWzQzMMUm3PWbmWvVJrZwQY4VUNgqFJPMM3No2dFDFGTsxxpG5uJh7n7epu4trkrX7x7DogT5Uv6fcLW5',
);
/**
 * Child 2 of the account, and the parent of the address below, which is its child 1,000,000,000.
 */
const change = read(
  'xpub6FHa3pjLCk84BayeJxFW2SP4XRrFd1JYnxeLeU8EqN3vDfZmbqBqaGJAyiLjTAwm6ZLRQUMv1ZACTj37sR62cfN7fe5JnJ7dh8zL4fiyLHV',
);
const address = read(
  'xpub6H1LXWLaKsWFhvm6RVpEL9P4KfRZSW7abD2ttkWP3SSQvnyA8FSVqNTEcYFgJS2UaFcxupHiYkro49S8yGasTvXEYBVPamhGW6cFJodrTHy',
);

test('public keys below an account are derived as BIP-32 says', () => {
  expect(derivePubKey(account.publicKey, account.chainCode, 2, 1_000_000_000)).toEqual({
    publicKey: address.publicKey,
    parentPublicKey: change.publicKey,
    parentChainCode: change.chainCode,
  });
  // Indexes from 2^31 on are hardened, and cannot be derived from a public key.
  expect(() => derivePubKey(account.publicKey, account.chainCode, 0, 2 ** 31)).toThrow();
});

describe('reading a public key', () => {
  const appId = 'a1'.repeat(20);
  // The private key 1, whose public key is the curve's base point, written out below.
  const appKey = toAppPrivateKey('1'.padStart(64, '0'));
  const appPublicKey = '0279be667ef9dcbbac55a06295ce870b07029bfcdb2dce28d959f2815b16f81798';
  const key = 'ab'.repeat(32);
  const reply = ECIESenc(appPublicKey, key);

  test('authorises the app first, and fails with the card’s status word', async () => {
    // The key is returned although both commands end in an error status: the refused authorisation
    // is passed over, and the read counts because it brought data.
    const transport = recordingTransport(CardType.Uvo, { AUTH_EXT_KEY: '6982', GET_EXT_KEY: `${reply}6985` });
    expect(await getPublicKeyByPath(transport, appId, appKey, '32')).toBe(key);
    expect(transport.sent.map(({ name }) => name)).toEqual(['GET_NONCE', 'AUTH_EXT_KEY', 'GET_EXT_KEY']);
    // The 40 digits of the app ID and 144 of signature.
    expect(transport.sent[1]?.data).toHaveLength(184);
    expect(transport.sent[2]?.data).toBe('32');
  });

  // In turn: a status word without data, data that this app's key cannot decrypt, and an error of
  // the link. With `authFirst` false, the read is the only command sent.
  test.each([
    ['the card refuses', '6985', 'returnCode: 6985'],
    ['the key is for another app', `${ECIESenc(account.publicKey, key)}9000`, 'Decryption Failed'],
    ['the link is lost', new Error('lost'), 'lost'],
  ])('fails when %s', async (_case, GET_EXT_KEY, message) => {
    const transport = recordingTransport(CardType.Uvo, { GET_EXT_KEY });
    await expect(getPublicKeyByPath(transport, appId, appKey, '32', false)).rejects.toThrow(message);
    expect(transport.sent).toHaveLength(1);
  });

  test('sends an Ed25519 coin’s app ID and key in the other order', async () => {
    const transport = recordingTransport(CardType.Ro, { GET_EXT_KEY: `${reply}9000` });
    // Taking the method off its object checks that it keeps its `this`, which it needs for the
    // coin type.
    const { getPublicKey } = new EDDSACoin('8000014a');
    expect(await getPublicKey(transport, appKey, appId)).toBe(key);
    expect(await getPublicKey(transport, appKey, appId, false)).toBe(key);
    expect(transport.sent[1]?.data.slice(0, 40)).toBe(appId);
    // Each call sends three commands, so the reads are at 2 and 5. Their paths differ only in the
    // first byte: 10 for SLIP-0010, ed for the other derivation.
    expect(transport.sent[2]?.data).toBe('108000002C8000014a80000000');
    expect(transport.sent[5]?.data).toBe('ed8000002C8000014a80000000');
  });
});
