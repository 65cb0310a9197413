/*
 * Has simulated cards sign three digests in one call, then checks each signature with the public
 * key of its own address index. A signature that was made with another key or returned in another
 * place would fail the check.
 */
import { secp256k1 } from '@noble/curves/secp256k1.js';
import { hexToBytes } from '@noble/hashes/utils.js';
import { coin, tx, utils } from 'card-sdk';
import { ECDSA } from 'maker-data/ecdsaScript.table';
import { createSimulatedCard } from 'simulators/card/card';
import { knownApp, walletRegisters } from 'simulators/card/prepared';
import { expect, test } from 'vitest';
import { signAllOnCard } from './signOnCard';

test.each([
  ['Uvo', 348],
  ['Ro', 16],
] as const)(
  'a %s card signs several things at once, each with its own key, in their order',
  async (model, seVersion) => {
    const state = { main: walletRegisters, seVersion };
    const card = createSimulatedCard(model, { state, autoConfirm: true });
    const { appId, appPrivateKey } = knownApp;
    const request = { transport: card.connect(), appId, appPrivateKey, addressIndex: 0 };
    // The first and the last digest are equal but belong to different paths, so only the key tells
    // their signatures apart.
    const digests = ['a1', 'b2', 'a1'].map(byte => byte.repeat(32));
    const signatures = await signAllOnCard(request, {
      script: ECDSA.script + ECDSA.signature,
      items: await Promise.all(
        digests.map(async (digest, index) => ({
          path: await utils.getPath('80000000', index),
          fields: [digest],
        })),
      ),
      signatureType: tx.SignatureType.DER,
    });
    const bitcoin = new coin.ECDSACoin('80000000');
    for (const [index, digest] of digests.entries()) {
      const key = await bitcoin.getPublicKey(request.transport, appPrivateKey, appId, index);
      // The digest is signed as it is, so it must not be hashed again here.
      const options = { prehash: false, format: 'der' } as const;
      // If a signature is missing, the empty bytes can't verify, and the test fails.
      const signature = signatures[index] ?? new Uint8Array();
      expect(secp256k1.verify(signature, hexToBytes(digest), hexToBytes(key), options)).toBe(true);
    }
  },
);
