/*
 * Tests the signers against a simulated card. The first test cuts the link after a chosen number
 * of signing commands and counts them, which shows what is resumed and what is signed anew. The
 * second checks Schnorr and Ed25519 signatures with an independent library, using the public keys
 * that the card reports.
 */
import { ed25519 } from '@noble/curves/ed25519.js';
import { schnorr, secp256k1 } from '@noble/curves/secp256k1.js';
import { hexToBytes } from '@noble/hashes/utils.js';
import { becomeKnownApp, holdCard, tapCard } from 'card/testing';
import { coin, utils } from 'card-sdk';
import { PathType } from 'card-sdk/commands.table';
import type { CommandName } from 'simulators/card/commandNames';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { prepareDatabase } from '@/platform/database';
import { currentCardActions } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { RoCardSigner } from './roCardSigner';
import { RoEd25519Signer } from './roEd25519Signer';
import { RoResumableSigning, type RoSigningRequest } from './roResumableSigning';
import { RoSchnorrSigner } from './roSchnorrSigner';
import { getRoAppCredentials, type RoAppCredentials } from './roSigner';

const bitcoin = new coin.ECDSACoin('80000000');
const signer = new RoCardSigner(bitcoin);
let credentials: RoAppCredentials;

beforeAll(async () => {
  await prepareDatabase();
  await becomeKnownApp();
  getStore().dispatch(currentCardActions.cardSwitched('QDR0000001'));
  // Comes last: reading the credentials throws while the phone isn't paired.
  credentials = await getRoAppCredentials();
});
beforeEach(() => {
  // An unfinished run is held at module level and would otherwise carry over into the next test.
  RoResumableSigning.clear();
});

const requests: RoSigningRequest[] = ['a1', 'b2', 'c3', 'd4', 'e5'].map((byte, addressIndex) => ({
  addressIndex,
  purpose: 84,
  digest: byte.repeat(32),
}));

/** Signs all, with the card taken away when it has signed some. Tells how many commands to sign it has heard. */
async function signInterrupted(signBefore: number, toSign = requests) {
  const card = holdCard();
  let heard = 0;
  card.interfere = (name: CommandName | undefined) =>
    name === 'SIGN_DATA' && ++heard > signBefore ? 'lost before' : undefined;
  // A failure is returned as the outcome, so that tests can inspect it like a result.
  const outcome = await tapCard(() => signer.signEcdsa(credentials, toSign)).catch(error => error);
  return { outcome, heard };
}

test('interrupted signing continues where it stopped, if the transaction is the same', async () => {
  // Without any signature there is nothing to resume, so the original error comes through
  // unwrapped.
  expect((await signInterrupted(0)).outcome).toMatchObject({ name: 'TransportError' });
  const progress = { signedCount: 2, resumedCount: 0, totalCount: 5, elapsedMillis: expect.any(Number) };
  const first = await signInterrupted(2);
  expect(first.outcome).toMatchObject({ name: 'RoSigningUtxosInterruptedError', progress });
  // Resumes with 2 signatures and fails at the next command: `signedCount` stays 2, and the
  // progress is kept for another attempt.
  expect((await signInterrupted(0)).outcome).toMatchObject({ progress: { ...progress, resumedCount: 2 } });

  const { outcome: signatures, heard } = await signInterrupted(Infinity);
  // 5 requests less the 2 resumed ones.
  expect(heard).toBe(3);
  for (const [index, { digest, addressIndex, purpose }] of requests.entries()) {
    const { r, s } = signatures[index];
    const key = await tapCard(() => signer.getPublicKey(credentials, addressIndex, purpose));
    // Padding restores leading zeros, so that r and s fill 32 bytes each, as the compact form
    // requires.
    const signature = hexToBytes(r.padStart(64, '0') + s.padStart(64, '0'));
    expect(secp256k1.verify(signature, hexToBytes(digest), hexToBytes(key), { prehash: false })).toBe(true);
  }

  await signInterrupted(2);
  // Only the last digest differs, yet all 5 are signed again: the two signatures just collected
  // belong to another set of requests.
  const changed = requests.with(4, { ...requests[4], addressIndex: 4, digest: 'ff'.repeat(32) });
  expect((await signInterrupted(Infinity, changed)).heard).toBe(5);
});

test('Schnorr and Ed25519 signatures are valid for the card’s public keys', async () => {
  holdCard();
  const digest = 'a1'.repeat(32);
  const confirmingCallback = vi.fn();
  const schnorrSigner = new RoSchnorrSigner(bitcoin, PathType.BIP32);
  const [signature = ''] = await tapCard(() =>
    schnorrSigner.signSchnorr(credentials, [{ addressIndex: 3, digest }], { confirmingCallback }),
  );
  const key = await tapCard(() => schnorrSigner.getPublicKey(credentials, 3));
  // Schnorr verification takes the x coordinate alone: dropping the first of the 33 bytes of a
  // compressed key leaves 32.
  expect(schnorr.verify(hexToBytes(signature), hexToBytes(digest), hexToBytes(key).subarray(1))).toBe(true);
  expect(confirmingCallback).toHaveBeenCalledTimes(1);

  const path = await utils.getPath('800001f5', 0, 3, PathType.SLIP0010);
  const edSigner = new RoEd25519Signer();
  // Three bytes, which shows that the message needn't have the length of a digest.
  const message = 'c0ffee';
  const edSignature = await tapCard(() => edSigner.signEd25519(credentials, path, message));
  const edKey = await tapCard(() => edSigner.getPublicKey(credentials, path));
  expect(ed25519.verify(hexToBytes(edSignature), hexToBytes(message), hexToBytes(edKey))).toBe(true);
});
