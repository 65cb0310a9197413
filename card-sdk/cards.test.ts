/** The SDK against the simulated cards, which know nothing of it. */

import { ed25519 } from '@noble/curves/ed25519.js';
import { secp256k1 } from '@noble/curves/secp256k1.js';
import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import { base32 } from '@scure/base';
import { type CardOptions, createSimulatedCard, type SimulatedCard } from 'simulators/card/card';
import { simulatedSEPublicKey } from 'simulators/card/keys';
import type { CardModel } from 'simulators/card/profiles';
import { describe, expect, test, vi } from 'vitest';
import { toAppPrivateKey } from './crypto/appPrivateKey';
import { coin, common, config, device, info, mcu, setting, utils, wallet } from './index';

/**
 * Each repeat ends with a space, so this makes twelve words: eleven times "abandon", then "about".
 */
const ABANDON = `${'abandon '.repeat(11)}about`;
/** The first two address keys of that phrase: BIP-84, test vectors. */
const ADDRESS_KEYS = [
  '0330d54fd0dd420a6e5f8d3624f5f3482cae350f79d5f0753bf5beef9c2d91af3c',
  '03e775fd51f0dfb8cd865d9ff1cca2a158cf651fe997fdc9fee9c1d3b5e995ea77',
];
/**
 * Coin index 0 with the hardened bit set.
 */
const BITCOIN = '80000000';

/**
 * Makes a new key pair at each call, so two apps in one test differ. `keygen` gives a compressed
 * public key, which is expanded here to the uncompressed 65 bytes that the tests register.
 */
function newApp() {
  const { secretKey, publicKey } = secp256k1.keygen();
  const appPublicKey = bytesToHex(secp256k1.Point.fromBytes(publicKey).toBytes(false));
  return { appPublicKey, appPrivateKey: toAppPrivateKey(bytesToHex(secretKey)) };
}

/** A card and an app that is paired with it. */
async function pairedCard(model: CardModel, options?: CardOptions) {
  const card = createSimulatedCard(model, options);
  const transport = card.connect();
  const app = newApp();
  const { register } = wallet.client;
  // The screen confirms by itself while the app registers, whatever the options say. Afterwards
  // the option applies again, or false without one, so that a test can look at the screen and
  // press its button itself.
  card.screen.autoConfirm = true;
  const appId = await register(transport, app.appPublicKey, '12345678', '@a Phone', simulatedSEPublicKey);
  card.screen.autoConfirm = options?.autoConfirm ?? false;
  return { card, transport, ...app, appId };
}

/**
 * The card is read at the account level with purpose 84, and `index` only enters the derivation
 * that follows without the card. Any transport can be combined with any app's credentials, which
 * the backup test uses.
 */
const addressKey = ({ transport, appPrivateKey, appId }: Awaited<ReturnType<typeof pairedCard>>, index = 0) =>
  new coin.ECDSACoin(BITCOIN).getPublicKey(transport, appPrivateKey, appId, index, 84);

describe.each(['Uvo', 'Ro'] as const)('a %s card', model => {
  test('pairs with two apps; one of them names itself and removes the other', async () => {
    const { transport, appId, appPrivateKey } = await pairedCard(model, { autoConfirm: true });
    const { register, getPairedApps, renameDevice, removePairedDevice } = wallet.client;
    const other = newApp();
    // Sends the same public key at each call; only the password differs.
    const pair = (password: string) =>
      register(transport, other.appPublicKey, password, '@i Telefon è', simulatedSEPublicKey);
    // The wrong password is refused without harm to the first pairing, and the counter stands at 4
    // afterwards.
    await expect(pair('87654321')).rejects.toThrow('returnCode: 6982');
    expect(await info.getCardInfo(transport)).toMatchObject({ paired: true, pairRemainTimes: 4 });
    const otherAppId = await pair('12345678');
    // This call has just succeeded. Repeating it with a key that is now paired is refused, even
    // with the right password.
    await expect(pair('12345678')).rejects.toThrow('returnCode: 6a80');
    expect(await common.hi(transport, otherAppId)).toBe(true);

    await renameDevice(transport, appId, appPrivateKey, '@a Tablet');
    // The list is read with the other app's credentials, and shows the first app under its new
    // name. The è must survive the way to the card and back.
    expect(await getPairedApps(transport, otherAppId, other.appPrivateKey)).toEqual([
      { appId, deviceName: '@a Tablet' },
      { appId: otherAppId, deviceName: '@i Telefon è' },
    ]);
    await removePairedDevice(transport, appId, appPrivateKey, otherAppId);
    expect(await common.hi(transport, otherAppId)).toBe(false);
    // An app that has been removed gets an error, not an empty list.
    await expect(getPairedApps(transport, otherAppId, other.appPrivateKey)).rejects.toThrow('appsInfo');
  });

  test('takes the seed of a phrase, once, and has its published keys', async () => {
    const paired = await pairedCard(model);
    const { transport, appId, appPrivateKey } = paired;
    const create = () =>
      utils.createWalletByMnemonic(transport, appId, appPrivateKey, ABANDON, simulatedSEPublicKey);
    await create();
    // These are the keys at m/84'/0'/0'/0/0 and m/84'/0'/0'/0/1, so this checks the card's seed,
    // the account path and the derivation without the card together.
    expect([await addressKey(paired, 0), await addressKey(paired, 1)]).toEqual(ADDRESS_KEYS);
    expect(await info.getCardInfo(transport)).toMatchObject({ walletCreated: true, hasCardanoSeed: true });
    // A second seed is refused, although it is the same phrase.
    await expect(create()).rejects.toThrow('wallet is exist');
  });

  test('is locked, hides addresses and is wiped', async () => {
    const { transport, appId, appPrivateKey } = await pairedCard(model, { autoConfirm: true });
    // Both settings are moved away from and back to their first values, so a setting that works in
    // only one direction fails the test.
    await setting.card.switchLockStatus(transport, appId, appPrivateKey, true);
    await setting.card.toggleDisplayAddress(transport, appId, appPrivateKey, false);
    expect(await info.getCardInfo(transport)).toMatchObject({ locked: true, showDetail: false });
    await setting.card.switchLockStatus(transport, appId, appPrivateKey, false);
    await setting.card.toggleDisplayAddress(transport, appId, appPrivateKey, true);
    expect(await info.getCardInfo(transport)).toMatchObject({ locked: false, showDetail: true });
    // Needs no app credentials, unlike the settings above.
    await setting.card.resetCard(transport);
    expect(await info.getCardInfo(transport)).toMatchObject({ paired: false, walletCreated: false });
    // The card ID can still be read after the wipe, when no app is paired any more.
    expect(await device.getCardId(transport)).toMatch(/^QD[UR]\d{7}$/);
  });
});

test('no log line holds more than four digits of a payload', async () => {
  // The spies must be in place before the card is paired, so that the lines of the registration
  // are caught too.
  const logs = (['debug', 'log', 'error'] as const).map(level => vi.spyOn(console, level));
  const { transport, appId, appPrivateKey } = await pairedCard('Uvo');
  // Sends 40 bytes, whose 80 hex digits would show up in the search below if they were logged.
  await common.echo(transport, '5eed'.repeat(20));
  const key = simulatedSEPublicKey;
  await utils.createWalletByMnemonic(transport, appId, appPrivateKey, ABANDON, key);
  // The card already has a wallet by now, so this covers what is logged when a seed is refused.
  await expect(
    wallet.secret.setSeed(transport, appId, appPrivateKey, 'ab'.repeat(64), key),
  ).rejects.toThrow();
  await wallet.client.getPairingPassword(transport, appId, appPrivateKey);
  const lines = logs.flatMap(log => log.mock.calls.map(call => call.join(' ')));
  // Proves that the spies caught the log; without it, an empty list would pass the next check. The
  // line gives the payload's length, not its content.
  expect(lines).toContain('SE SET_SEED, 353 bytes: 9000');
  // Four hex digits in a row are allowed because a status word has four; a fifth means that
  // something else was logged.
  expect(lines.filter(line => /[\da-f]{5}/.test(line))).toEqual([]);
});

describe('a Uvo card', () => {
  test('tells a paired app the pairing password', async () => {
    const { transport, appId, appPrivateKey } = await pairedCard('Uvo');
    expect(await wallet.client.getPairingPassword(transport, appId, appPrivateKey)).toBe('12345678');
  });

  test('makes a seed, and has it once the user has copied the phrase', async () => {
    const { card, transport, appId, appPrivateKey } = await pairedCard('Uvo');
    await wallet.secret.createSeedByCard(transport, appId, appPrivateKey, 18);
    const { display } = card.screen;
    // Besides giving a clear failure, the check narrows the type, so that `words` can be used
    // below.
    if (display.kind !== 'phrase') throw new Error(`The card shows ${display.kind}`);
    expect(display.words).toHaveLength(18);
    // The card shows the words as numbers, and the user proves the copy by their sum.
    const sum = display.words.reduce((total, word) => total + Number(word), 0);
    // A wrong sum gives false instead of an error and creates no wallet. The phrase stays valid,
    // so the right sum is still accepted afterwards.
    expect(await wallet.secret.sendCheckSum(transport, sum + 48)).toBe(false);
    expect(await info.getCardInfo(transport)).toMatchObject({ walletCreated: false });
    expect(await wallet.secret.sendCheckSum(transport, sum)).toBe(true);
    expect(await info.getCardInfo(transport)).toMatchObject({ walletCreated: true });
  });

  /** What a person does: looks for each digit on the card, and presses the phone's box in its place. */
  async function enter({ screen }: SimulatedCard, press: (box: number) => Promise<unknown>, word: string) {
    // The display is read again for each digit, and each press is awaited first, so the box is
    // looked up in the layout that the card shows at that moment.
    for (const digit of word) {
      if (screen.display.kind !== 'boxes') throw new Error(`The card shows ${screen.display.kind}`);
      await press(screen.display.digits.indexOf(digit));
    }
  }

  test('recovers a phrase that is typed on the card', async () => {
    const paired = await pairedCard('Uvo');
    const { card, transport } = paired;
    const { secret } = wallet;
    const press = (box: number) => secret.setSecureRecoveryIdx(transport, box);
    await secret.initSecureRecovery(transport, 12);
    // This entry ends in 7004 instead of the 7002 that the words below get. It is cancelled, and
    // then all twelve words are entered.
    await enter(card, press, '00002');
    expect(await secret.getSecureRecoveryStatus(transport)).toBe('7004');
    await secret.cancelSecureRecovery(transport, '00');
    // Words are entered as five digits and kept as strings, since their leading zeros must be
    // pressed too. Eleven times 00001 and then 00145 give the seed of `ABANDON`, as the comparison
    // of keys at the end shows.
    for (const word of [...Array<string>(11).fill('00001'), '00145']) {
      await enter(card, press, word);
      expect(await secret.getSecureRecoveryStatus(transport)).toBe('7002');
      // This is the button on the card itself, not a box on the phone. It takes the status of each
      // word from 7002 to 7003.
      card.screen.press();
      expect(await secret.getSecureRecoveryStatus(transport)).toBe('7003');
    }
    expect(await secret.initMcuSetSeed(transport)).toBe('9000');
    expect(await addressKey(paired)).toBe(ADDRESS_KEYS[0]);
  });

  test('takes new firmware for its microcontroller', async () => {
    // Starts from a known old version. The update takes only the transport, so no app is paired.
    const transport = createSimulatedCard('Uvo', { state: { mcuVersion: '01020304' } }).connect();
    expect(await mcu.dfu.getMCUVersion(transport)).toBe('01020304');
    const progress: number[] = [];
    const version = await mcu.dfu.updateMCU(transport, percent => progress.push(percent), true);
    expect(await mcu.dfu.getMCUVersion(transport)).toBe(version);
    expect([progress[0], progress.at(-1)]).toEqual([50, 100]);
    // Progress may repeat a value but not fall. `toSorted` returns a copy, so the list is compared
    // with its sorted self.
    expect(progress).toEqual(progress.toSorted((a, b) => a - b));
  });
});

describe('a Ro card', () => {
  test('changes its pairing password', async () => {
    const { transport, appId, appPrivateKey } = await pairedCard('Ro');
    const change = () =>
      wallet.client.changePairingPassword(transport, appId, appPrivateKey, '00000000', simulatedSEPublicKey);
    await change();
    // The second change sends the same password again, and is refused with 6916.
    await expect(change()).rejects.toThrow('returnCode: 6916');
  });

  test('signs digests and messages with the keys that it shows', async () => {
    const paired = await pairedCard('Ro');
    const { transport, appId, appPrivateKey } = paired;
    // SEP-0005, test 1.
    const phrase = 'illness spike retreat truth genius clock brain pass fit cave bargain toe';
    const account = 'GDRXE2BQUC3AZNPVFSCEZ76NJ3WWL25FYFK6RGZGIEKWE4SOOHSUJUJ6';
    await utils.createWalletByMnemonic(transport, appId, appPrivateKey, phrase, simulatedSEPublicKey);
    // 80000094 is coin 148 with the hardened bit, so this reads the key of 44'/148'/0', the path
    // that is written out for signing below.
    const publicKey = await new coin.EDDSACoin('80000094').getPublicKey(transport, appPrivateKey, appId);
    // The address decodes to 35 bytes: one version byte, the 32 bytes of the key and a checksum of
    // two.
    expect(publicKey).toBe(bytesToHex(base32.decode(account).slice(1, 33)));

    expect(await info.isSigningOnlyFirmware(transport)).toBe(true);
    expect(await utils.checkSupportScripts(transport)).toBe(false);
    // At 32 bytes it can serve both curves: as the message for Ed25519 and as a finished digest
    // for secp256k1.
    const data = 'd1'.repeat(32);
    const request = { transport, appId, appPrivateKey, data };
    const message = await coin.signData({
      ...request,
      path: utils.getFullPath({ pathType: config.PathType.SLIP0010, pathString: "44'/148'/0'" }),
      curve: coin.SignCurve.ED25519,
    });
    expect(ed25519.verify(hexToBytes(message.signature), hexToBytes(data), hexToBytes(publicKey))).toBe(true);

    // Signs with the full path of address 3, while `addressKey` derives the same key from the
    // account without the card. The signature only verifies if both ways lead to the same key.
    const { r, s } = await coin.signData({
      ...request,
      path: await utils.getPath(BITCOIN, 3, 5, config.PathType.BIP32, 84),
      curve: coin.SignCurve.SECP256K1,
    });
    // r and s can come without leading zeros, but the compact form needs exactly 32 bytes for
    // each.
    const signature = hexToBytes(r.padStart(64, '0') + s.padStart(64, '0'));
    const key = hexToBytes(await addressKey(paired, 3));
    // The data counts as a digest already; without `prehash: false` the library would hash it
    // again and the check would fail.
    expect(secp256k1.verify(signature, hexToBytes(data), key, { prehash: false })).toBe(true);
  });

  test('backs itself up on another card', async () => {
    const primary = await pairedCard('Ro');
    const { transport, appId, appPrivateKey } = primary;
    await wallet.secret.createSeedByCard(transport, appId, appPrivateKey, 12);
    const { exportBackupData, importBackupData } = setting.backup;
    // The backup is made for one card, named by its ID. A card with another ID refuses it with
    // 6a80.
    const backup = await exportBackupData(transport, appId, appPrivateKey, 'QDR0000002');
    await expect(importBackupData(createSimulatedCard('Ro').connect(), backup)).rejects.toThrow('6a80');
    const second = createSimulatedCard('Ro', { state: { cardId: 'QDR0000002' } }).connect();
    await importBackupData(second, backup);
    // The whole card info must match, including the pairing, although no app ever registered with
    // the second card.
    expect(await info.getCardInfo(second)).toEqual(await info.getCardInfo(transport));
    // The first card's app ID and private key work on the second card, and read the same key
    // there.
    expect(await addressKey({ ...primary, transport: second })).toBe(await addressKey(primary));
  });
});
