/*
 * Checks what `signData` sends and how the curve decides the form of its result, with scripted
 * replies instead of a card.
 */
import { expect, test } from 'vitest';
import { SignCurve } from '../commands.table';
import { toAppPrivateKey } from '../crypto/appPrivateKey';
import { recordingTransport } from '../testing';
import { CardType } from '../transport/transport';
import { signData } from './signData';

const credentials = { appId: 'a1'.repeat(20), appPrivateKey: toAppPrivateKey('7'.repeat(64)) };
const path = '328000002C';
const digest = 'd1'.repeat(32);

test('a digest is sent with its path; r and s come back', async () => {
  // DER: a sequence of 6 bytes with two integers of one byte, r = 07 and s = 05.
  const signature = '3006020107020105';
  const transport = recordingTransport(CardType.Ro, { SIGN_DATA: `${signature}9000` });
  const request = {
    transport,
    ...credentials,
    path,
    curve: SignCurve.SECP256K1,
    data: `0x${digest}`,
  } as const;
  expect(await signData(request)).toEqual({ signature, r: '07', s: '05' });
  // Skips the nonce request that comes before a signed command.
  const [, sent] = transport.sent;
  expect(sent).toMatchObject({ name: 'SIGN_DATA', P1: SignCurve.SECP256K1 });
  // The path's 5 bytes are counted in front of it, and the digest has lost its 0x. The 184 digits
  // cut off are what signing appends.
  expect(sent?.data.slice(0, -184)).toBe(`05${path}${digest}`);
});

test('a signature of 64 bytes comes back as it is', async () => {
  const signature = 'ff'.repeat(64);
  const transport = recordingTransport(CardType.Ro, { SIGN_DATA: `${signature}9000` });
  const request = { transport, ...credentials, path, curve: SignCurve.ED25519, data: '' };
  // Nothing is parsed for this curve, so there is no r or s.
  expect(await signData(request)).toEqual({ signature });
});
