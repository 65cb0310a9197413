/*
 * Checks the signed end of privileged commands with Node's own crypto, so the signing code is not
 * compared with itself. The recording transport answers `GET_NONCE` with a fixed nonce, which lets
 * each test rebuild the exact hex that must have been signed. The table test calls
 * `getCommandSignature` directly; the others go through `requireSuccess`, where the order of the
 * sent commands matters too.
 */
import { createPublicKey, verify } from 'node:crypto';
import { commands } from 'maker-data/commands.table';
import { expect, test, vi } from 'vitest';
import { requireSuccess } from '../apdu/run';
import { toAppPrivateKey } from '../crypto/appPrivateKey';
import { recordingTransport } from '../testing';
import { CardType } from '../transport/transport';
import { getCommandSignature } from './commandSignature';

/** The generator point of secp256k1 belongs to the private key 1. */
const PRIVATE_KEY = toAppPrivateKey('1'.padStart(64, '0'));
const X = '79be667ef9dcbbac55a06295ce870b07029bfcdb2dce28d959f2815b16f81798';
const Y = '483ada7726a3c4655da4fbfc0e1108a8fd17b448a68554199c47d08ffb10d4b8';
/**
 * A JWK takes the coordinates as base64url of their raw bytes, not as hex text.
 */
const base64url = (hex: string) => Buffer.from(hex, 'hex').toString('base64url');
const publicKey = createPublicKey({
  key: { kty: 'EC', crv: 'secp256k1', x: base64url(X), y: base64url(Y) },
  format: 'jwk',
});

const APP_ID = 'A1'.repeat(20);
const NONCE = '0123456789abcdef';

/** What was signed, as OpenSSL sees it. */
function isSignatureOf(appIdWithSignature: string, signed: string): boolean {
  // 40 digits of app ID and 144 of signature field, which holds 72 bytes.
  expect(appIdWithSignature).toHaveLength(184);
  expect(appIdWithSignature.slice(0, 40)).toBe(APP_ID);
  // The field is filled with zeros on the left. A DER signature starts with 30, so removing whole
  // 00 pairs stops exactly at its first byte; with the zeros still there, OpenSSL could not parse
  // it.
  const signature = appIdWithSignature.slice(40).replace(/^(00)+/, '');
  return verify('sha256', Buffer.from(signed, 'hex'), publicKey, Buffer.from(signature, 'hex'));
}

const { CLA, INS } = commands.EXECUTE_SCRIPT;

test.each([
  { args: [] as const, signed: `${CLA}${INS}0000` },
  { args: ['beef'] as const, signed: `${CLA}${INS}0000beef` },
  { args: ['beef', '02', '03'] as const, signed: `${CLA}${INS}0203beef` },
  { args: ['', '', '03'] as const, signed: `${CLA}${INS}7703` },
])('a command signature covers head, data and nonce: $signed', async ({ args, signed }) => {
  const transport = recordingTransport(CardType.Uvo, { GET_NONCE: `${NONCE}9000` });
  // 77 differs from the default 00, so the cases tell the two apart: an omitted P1 is signed as
  // 00, while an empty one falls back to the entry and gives 7703 with the P2 of 03.
  const entry = { ...commands.EXECUTE_SCRIPT, P1: '77' };
  const signature = await getCommandSignature(transport, APP_ID, PRIVATE_KEY, entry, ...args);
  expect(isSignatureOf(signature, signed + NONCE)).toBe(true);
});

test('a signed command fetches its nonce first, and the log holds no payload', async () => {
  const log = vi.spyOn(console, 'debug');
  const transport = recordingTransport(CardType.Ro, { GET_NONCE: `${NONCE}9000` });
  const signer = { appId: APP_ID, appPrivateKey: PRIVATE_KEY };
  const data = '5eed'.repeat(16);
  await requireSuccess(transport, commands.EXECUTE_SCRIPT, { data, P1: '01', signer });
  await requireSuccess(transport, commands.EXECUTE_SCRIPT, { data, P1: '02', signer });
  expect(transport.sent.map(({ name }) => name)).toEqual([
    'GET_NONCE',
    'EXECUTE_SCRIPT',
    'GET_NONCE',
    'EXECUTE_SCRIPT',
  ]);
  // Index 0 is the `GET_NONCE` command, so the signed one comes second.
  const [, first] = transport.sent;
  expect(first?.data.startsWith(data)).toBe(true);
  // What follows the payload is the app ID with its signature. The 0100 shows that the caller's P1
  // is covered, and that the P2 left out is signed as 00.
  expect(isSignatureOf(first?.data.slice(data.length) ?? '', `${CLA}${INS}0100${data}${NONCE}`)).toBe(true);

  const lines = log.mock.calls.map(call => call.join(' ')).join('\n');
  // Proves that the spy saw the signing logs; without it, the next check would also pass on an
  // empty log.
  expect(lines).toContain('- appIdWithSignature: ');
  expect(lines).not.toContain(data.slice(0, 16));
});

test('without a nonce nothing is sent', async () => {
  const transport = recordingTransport(CardType.Ro, { GET_NONCE: '6f00' });
  const signer = { appId: APP_ID, appPrivateKey: PRIVATE_KEY };
  await expect(requireSuccess(transport, commands.SET_SEED, { signer })).rejects.toThrow('GET_NONCE');
  // The one entry is `GET_NONCE` itself: its 6f00 throws before `SET_SEED` goes out.
  expect(transport.sent).toHaveLength(1);
});
