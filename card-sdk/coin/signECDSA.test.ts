/*
 * Runs `signECDSA` against a recording transport with canned replies, then inspects both the
 * commands sent and the signature returned. The table varies the derivation path while hash and
 * keys stay the same. A second test covers the refusal of other card models.
 */
import { ECDSA } from 'maker-data/ecdsaScript.table';
import { expect, test, vi } from 'vitest';
import { PathType } from '../commands.table';
import { toAppPrivateKey } from '../crypto/appPrivateKey';
import { recordingTransport } from '../testing';
import { CardType } from '../transport/transport';
import { SignatureType } from '../tx/signatureForms';
import { signECDSA } from './signECDSA';

const hash = 'ab'.repeat(32);
/**
 * `options` is spread after this object, so a row can replace `txHash`.
 */
const request = {
  txHash: hash,
  addressIndex: 3,
  appId: 'a1'.repeat(20),
  appPrivateKey: toAppPrivateKey('7'.repeat(64)),
};

test.each([
  [{}, '1532' + '8000002C' + '80000002' + '80000000' + '00000000' + '00000003'],
  [
    { txHash: `0x${hash}`, purpose: 49 },
    '1532' + '80000031' + '80000002' + '80000000' + '00000000' + '00000003',
  ],
  [{ pathType: PathType.SLIP0010 }, '0d10' + '8000002C' + '80000002' + '80000000'],
  [{ depth: 0 }, '0132'],
])('%j: the script gets path and hash', async (options, path) => {
  // The reply is DER followed by the status word 9000: `02 01 05` is r and `02 01 01` is s, hence
  // '05' and '01' below.
  const transport = recordingTransport(CardType.Ro, { EXECUTE_SCRIPT: '30060201050201019000' });
  const confirmCB = vi.fn();
  const authorizedCB = vi.fn();
  const signature = await signECDSA('80000002', {
    transport,
    ...request,
    ...options,
    confirmCB,
    authorizedCB,
  });
  expect(signature).toEqual({ r: '05', s: '01' });
  expect(transport.sent.map(({ name }) => name)).toEqual(['SEND_SCRIPT', 'GET_NONCE', 'EXECUTE_SCRIPT']);
  expect(transport.sent[0]?.data).toBe(ECDSA.script + ECDSA.signature);
  // The argument starts with the path's length in bytes: 0x15 = 21 is one type byte plus five
  // levels of four. The last 184 digits follow the hash and are not compared.
  expect(transport.sent[2]?.data.slice(0, -184)).toBe(path + hash);
  expect([confirmCB, authorizedCB].map(callback => callback.mock.calls.length)).toEqual([1, 0]);
});

test('only a Ro card has that script', async () => {
  const transport = recordingTransport(CardType.Uvo);
  const run = signECDSA('80000002', { transport, ...request, signatureType: SignatureType.DER });
  await expect(run).rejects.toThrow('signECDSA >>> not support card type: Uvo');
  expect(transport.sent).toEqual([]);
});
