/*
 * Runs the pairing functions against a recording transport, which answers a command by name with a
 * prepared reply and keeps what was sent. A reply ends with its status word, so "9000" alone is
 * success without data. The tests hold the card's private key as well as the app's, so they can
 * decrypt what was encrypted for the card. Where a call must be refused early, they check that
 * nothing was sent, or that the decisive command is absent.
 */
import { secp256k1 } from '@noble/curves/secp256k1.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import { describe, expect, test } from 'vitest';
import { toAppPrivateKey } from '../crypto/appPrivateKey';
import { ECIESDec, ECIESenc } from '../crypto/encryption';
import { SDKError } from '../error';
import { recordingTransport } from '../testing';
import { CardType } from '../transport/transport';
import {
  changePairingPassword,
  getPairedApps,
  getPairingPassword,
  register,
  removePairedDevice,
  renameDevice,
} from './client';

const cardKey = '5'.repeat(64);
const cardPublicKey = bytesToHex(secp256k1.getPublicKey(Buffer.from(cardKey, 'hex'), false));
const appKey = toAppPrivateKey('7'.repeat(64));
const appPublicKey = bytesToHex(secp256k1.getPublicKey(Buffer.from(appKey, 'hex'), false));
const appId = 'a1'.repeat(20);
const otherAppId = 'b2'.repeat(20);
const hex = (text: string) => Buffer.from(text).toString('hex');

describe('pairing', () => {
  // The plaintext is password, app key and a 30-byte name. 123456 is filled up to ff123456, lower
  // case after decryption; Phone has 5 bytes, so 25 zero bytes come first; 31 letters are cut to
  // 30.
  test.each([
    [CardType.Uvo, '123456', 'Phone', `ff123456${appPublicKey}${'00'.repeat(25)}${hex('Phone')}`],
    [CardType.Ro, '12345678', 'x'.repeat(31), `12345678${appPublicKey}${hex('x'.repeat(30))}`],
  ])('tells a %s card password, key and name', async (cardType, password, name, plaintext) => {
    const transport = recordingTransport(cardType, { REGISTER: `${appId}9000` });
    expect(await register(transport, appPublicKey, password, name, cardPublicKey)).toBe(appId);
    const [sent] = transport.sent;
    expect(sent).toMatchObject({ name: 'REGISTER', P1: '01', P2: '00' });
    expect(ECIESDec(cardKey, sent?.data ?? '')).toBe(plaintext);
  });

  // Seven digits are enough for Uvo but not for Ro. In the last row both password and key are bad:
  // the message shows that the key is checked first.
  test.each([
    [CardType.Ro, '1234567', cardPublicKey, 'password must be 8 digits'],
    [CardType.Uvo, '12345', cardPublicKey, 'password must be 6-8 digits'],
    [CardType.Uvo, '1234567a', cardPublicKey, 'password must be 6-8 digits'],
    [CardType.Uvo, '12345', '', 'SEPublicKey can not be undifined'],
  ])(
    'fails before anything is sent to a %s card with password %s',
    async (cardType, password, key, message) => {
      const transport = recordingTransport(cardType);
      await expect(register(transport, appPublicKey, password, 'Phone', key)).rejects.toThrow(message);
      expect(transport.sent).toEqual([]);
    },
  );
});

describe('the list of paired apps', () => {
  test('keeps the card’s order, and names are read without their padding', async () => {
    // The zero byte inside the name must vanish along with the padding.
    const name = hex('Ann\0é').padStart(60, '0');
    // 28 zero bytes, one A and the first byte of é make 30 bytes that end in half a character,
    // which decodes to U+FFFD.
    const cut = `${'00'.repeat(28)}4141`.slice(0, 58) + hex('é').slice(0, 2);
    // The 25 bytes at the end are half a record and must be ignored.
    const records = appId + name + otherAppId + cut + 'cc'.repeat(25);
    const transport = recordingTransport(CardType.Ro, { GET_PAIRED_DEVICES: `${records}9000` });
    expect(await getPairedApps(transport, appId, appKey)).toEqual([
      { appId, deviceName: 'Anné' },
      { appId: otherAppId, deviceName: 'A\uFFFD' },
    ]);
  });

  test('is never empty: this app is on it', async () => {
    const transport = recordingTransport(CardType.Ro, { GET_PAIRED_DEVICES: '6982' });
    await expect(getPairedApps(transport, appId, appKey)).rejects.toThrow('appsInfo is undefined');
  });

  test('an app removes others, not itself', async () => {
    const transport = recordingTransport(CardType.Ro, { REMOVE_DEVICES: '6a88' });
    const own = removePairedDevice(transport, appId, appKey, appId);
    await expect(own).rejects.toThrow('pairedAppId should not equal appId');
    expect(transport.sent).toEqual([]);
    const other = removePairedDevice(transport, appId, appKey, otherAppId);
    await expect(other).rejects.toThrow('returnCode: 6a88');
    // Index 1, because the nonce is requested first. The ID to remove stands before the signer's
    // own.
    expect(transport.sent[1]?.data.slice(0, 80)).toBe(otherAppId + appId);
  });

  test('a new name is sent in full, and every failure has the same message', async () => {
    const transport = recordingTransport(CardType.Ro);
    await renameDevice(transport, appId, appKey, 'x'.repeat(40));
    // The 40 bytes of the name, without the cut to 30 that register makes, then 92 bytes that
    // signing adds.
    expect(transport.sent[1]?.data).toHaveLength((40 + 92) * 2);
    const refusing = recordingTransport(CardType.Ro, { GET_NONCE: new Error('lost') });
    await expect(renameDevice(refusing, appId, appKey, 'x')).rejects.toThrow(
      new SDKError('renameDevice', 'SDK RenamePairedDevice failed'),
    );
  });
});

describe('the pairing password', () => {
  test('is read from a Uvo card and decrypted once the card’s screen is off', async () => {
    // FF is the filling of a six-digit password and must not be returned.
    const reply = ECIESenc(appPublicKey, 'FF123456');
    const transport = recordingTransport(CardType.Uvo, { GET_PAIR_PWD: `${reply}9000` });
    expect(await getPairingPassword(transport, appId, appKey)).toBe('123456');
    expect(transport.sent.map(({ name }) => name)).toEqual(['GET_NONCE', 'GET_PAIR_PWD', 'PWR_OFF']);
  });

  // For Uvo the count includes PWR_OFF: the card is switched off even after a refused read, and
  // when that fails, no password is returned.
  test.each([
    [CardType.Ro, {}, 'Quendalion Ro does not support this command.', 0],
    [CardType.Uvo, { GET_PAIR_PWD: '6982' }, 'password error, your password: false', 3],
    [CardType.Uvo, { PWR_OFF: new Error('lost') }, 'powerOff error', 3],
  ])('is not read from a %s card that answers %j', async (cardType, answers, message, count) => {
    const transport = recordingTransport(cardType, answers);
    await expect(getPairingPassword(transport, appId, appKey)).rejects.toThrow(message);
    expect(transport.sent).toHaveLength(count);
  });

  test('is changed on a Ro card', async () => {
    const transport = recordingTransport(CardType.Ro, { GET_SE_VERSION: '00679000' });
    await changePairingPassword(transport, appId, appKey, '87654321', cardPublicKey);
    expect(transport.sent.map(({ name }) => name)).toEqual([
      'GET_SE_VERSION',
      'GET_NONCE',
      'CHANGE_PAIR_PWD',
    ]);
    // The first 101 bytes are the encrypted password; the signer's part follows.
    expect(ECIESDec(cardKey, transport.sent[2]?.data.slice(0, 202) ?? '')).toBe('87654321');
  });

  // Versions are hex: 67 is 103, the lowest accepted, and 66 is 102. Only the last row leaves a
  // version on the transport, because it is read successfully and stored before the comparison
  // refuses it.
  test.each([
    [CardType.Uvo, '87654321', '679000', 'Only Quendalion Ro supports this command.', undefined],
    [CardType.Ro, '7654321', '679000', 'newPassword must be 8 digits', undefined],
    [CardType.Ro, '87654321', '9000', 'returnCode: 9000', undefined],
    [CardType.Ro, '87654321', 'zz9000', 'Invalid SE version: zz', undefined],
    [CardType.Ro, '87654321', '669000', 'Firmware version too low. Please update to 103', 102],
  ])('stays the old one: %s, %s, %s', async (cardType, password, GET_SE_VERSION, message, seVersion) => {
    const transport = recordingTransport(cardType, { GET_SE_VERSION });
    const change = changePairingPassword(transport, appId, appKey, password, cardPublicKey);
    await expect(change).rejects.toThrow(message);
    expect(transport.seVersion).toBe(seVersion);
    expect(transport.sent.map(({ name }) => name)).not.toContain('CHANGE_PAIR_PWD');
  });
});
