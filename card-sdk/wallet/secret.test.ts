/*
 * Tests how a wallet seed gets onto a card: made by the card, sent by the app or entered in secure
 * recovery. A recording transport keeps the commands and gives prepared replies; commands without
 * one succeed. The card's private key is known here, so an encrypted seed can be opened and
 * compared.
 */
import { secp256k1 } from '@noble/curves/secp256k1.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import { describe, expect, test, vi } from 'vitest';
import { toAppPrivateKey } from '../crypto/appPrivateKey';
import { ECIESDec } from '../crypto/encryption';
import { APDUError } from '../error';
import { recordingTransport } from '../testing';
import { CardType } from '../transport/transport';
import { createWalletByMnemonic } from '../utils/seeds';
import * as secret from './secret';

const cardKey = '5'.repeat(64);
const cardPublicKey = bytesToHex(secp256k1.getPublicKey(Buffer.from(cardKey, 'hex'), false));
const appId = 'a1'.repeat(20);
const appKey = toAppPrivateKey('7'.repeat(64));

describe('the seed', () => {
  // The word count goes out as one hex byte: 24 is 18. The signer's app ID follows directly.
  test.each([
    [12, '0c'],
    [24, '18'],
  ])('is made by the card for %i words', async (words, data) => {
    const transport = recordingTransport(CardType.Ro);
    expect(await secret.createSeedByCard(transport, appId, appKey, words)).toBe(true);
    expect(transport.sent[1]?.data.slice(0, 42)).toBe(data + appId);
  });

  test('is confirmed by a checksum that the card verifies', async () => {
    const transport = recordingTransport(CardType.Uvo, { CHECKSUM: '6a80' });
    expect(await secret.sendCheckSum(transport, 1234)).toBe(false);
    // 1234 is 4d2, filled up to four bytes.
    expect(transport.sent).toMatchObject([{ name: 'CHECKSUM', data: '000004d2' }]);
  });

  test('is refused by a card that has one, and never logged', async () => {
    const log = vi.spyOn(console, 'error');
    const transport = recordingTransport(CardType.Ro, { SET_SEED: '6881' });
    const seed = 'c0ffee'.repeat(20);
    const set = secret.setSeed(transport, appId, appKey, seed, cardPublicKey);
    await expect(set).rejects.toThrow(/returnCode: 6881.*wallet is exist/);
    await expect(set).rejects.toBeInstanceOf(APDUError);
    // Not hex, so it fails before sending; the error must not quote the digits.
    await expect(secret.setSeed(transport, appId, appKey, `${seed}zz`, cardPublicKey)).rejects.toThrow();
    const missing = secret.setSeed(transport, appId, appKey, seed, '');
    await expect(missing).rejects.toThrow('SEPublicKey can not be undefined');
    // Nonce and SET_SEED of the first call; the other two calls failed before sending.
    expect(transport.sent).toHaveLength(2);
    expect(log).toHaveBeenCalledTimes(3);
    // JSON.stringify leaves out an error's message, because it isn't enumerable, so String(error)
    // is added to search it too.
    expect(
      JSON.stringify(log.mock.calls.map(([label, error]) => [label, String(error), error])),
    ).not.toContain('c0ffee');
  });

  // BIP-39, test vectors with an empty passphrase; CIP-3, "Icarus".
  const phrase = 'eight country switch draw meat scout mystery blade tip drift useless good keep usage title';
  // 96 bytes. The first, c0, has its three lowest bits clear, and byte 31, 45, begins with the
  // bits 010, as createAdaMasterKeyByMnemonic forces them.
  const cardano =
    'c065afd2832cd8b087c4d9ab7011f481ee1e0721e78ea5dd609f3ab3f156d245d176bd8fd4ec60b4731c3918a2a72a02' +
    '26c0cd119ec35b47e4d55884667f552a23f7fdcd4a10c6cd2c7393ac61d877873e248f417634aa3d812af327ffe9d620';

  // 316 and 317 lie on both sides of the limit for Uvo cards. Ro gets the Cardano key whatever its
  // version.
  test.each([
    [CardType.Uvo, 316, false],
    [CardType.Uvo, 317, true],
    [CardType.Ro, 12, true],
  ])(
    'of a phrase goes to a %s card of version %i: with Cardano key %s',
    async (type, version, hasCardano) => {
      const GET_SE_VERSION = `${version.toString(16).padStart(4, '0')}9000`;
      const transport = recordingTransport(type, { GET_SE_VERSION });
      await createWalletByMnemonic(transport, appId, appKey, phrase, cardPublicKey);
      expect(transport.sent.map(({ name }) => name)).toEqual(['GET_SE_VERSION', 'GET_NONCE', 'SET_SEED']);
      // The last 184 digits are the 92 bytes that signing adds. ECIESDec returns false on failure,
      // which becomes an empty text.
      const seed = ECIESDec(cardKey, transport.sent[2]?.data.slice(0, -184) ?? '') || '';
      expect(seed.slice(128)).toBe(hasCardano ? cardano : '');
      // 64 bytes of seed, or 160 with the Cardano key. Without this check, a failed decryption
      // would pass the 316 case.
      expect(seed).toHaveLength(hasCardano ? 320 : 128);
    },
  );
});

describe('secure recovery', () => {
  test('sends word counts, boxes and cancellations in P1', async () => {
    const transport = recordingTransport(CardType.Uvo, { MCU_CANCEL_RECOVERY: '6985' });
    expect(await secret.initSecureRecovery(transport, 24)).toBe(true);
    expect(await secret.setSecureRecoveryIdx(transport, 9)).toBe(true);
    expect(await secret.cancelSecureRecovery(transport, '00')).toBe(false);
    expect(await secret.cancelSecureRecovery(transport, '01')).toBe(false);
    // The number 24 is sent as 18, and the cancel types 00 and 01 are translated to 05 and A1.
    expect(transport.sent).toEqual([
      { name: 'MCU_SET_MNEMONIC_INFO', P1: '18', P2: '00', data: '' },
      { name: 'MCU_SET_CHARACTER_ID', P1: '09', P2: '00', data: '' },
      { name: 'MCU_CANCEL_RECOVERY', P1: '05', P2: '00', data: '' },
      { name: 'MCU_CANCEL_RECOVERY', P1: 'A1', P2: '00', data: '' },
    ]);
    await expect(secret.cancelSecureRecovery(transport, 'A1')).rejects.toThrow('Type:A1 is invalid');
  });

  test('returns the card’s status words unchanged', async () => {
    // Neither is 9000, yet nothing is thrown: callers read the meaning from the status word.
    const transport = recordingTransport(CardType.Uvo, {
      GET_MCU_STATUS: '7004',
      MCU_START_SET_SEED: '7030',
    });
    expect(await secret.getSecureRecoveryStatus(transport)).toBe('7004');
    expect(await secret.initMcuSetSeed(transport)).toBe('7030');
  });

  test('is not available on the Ro card', async () => {
    const transport = recordingTransport(CardType.Ro);
    const refusal = 'Quendalion Ro does not support this command.';
    await expect(secret.initSecureRecovery(transport, 12)).rejects.toThrow(refusal);
    await expect(secret.setSecureRecoveryIdx(transport, 0)).rejects.toThrow(refusal);
    // 02 is no valid type either; the refusal shows that the card is checked first.
    await expect(secret.cancelSecureRecovery(transport, '02')).rejects.toThrow(refusal);
    await expect(secret.getSecureRecoveryStatus(transport)).rejects.toThrow(refusal);
    await expect(secret.initMcuSetSeed(transport)).rejects.toThrow(refusal);
    expect(transport.sent).toEqual([]);
  });
});
