/** Phones and cards over Bluetooth LE: what the application does with its card, started as it starts on a phone. */
import { pairedRegisters, walletRegisters } from 'simulators/card/prepared';
import { beforeEach, expect, test, vi } from 'vitest';
import * as indexedDb from '@/platform/indexedDb';
import { stubLocalStorage } from '../tools/testing/localStorage';

/** The whole application starts here, again and again. */
vi.setConfig({ testTimeout: 60_000 });

/**
 * Holds what a phone keeps in local storage and also the state of the simulated cards, which is
 * why a restart finds both again.
 */
const storage = stubLocalStorage();
/**
 * Within reach without being added by a test, unlike the second card, QDU0000002.
 */
const CARD = 'QDU0000001';

beforeEach(async () => {
  storage.clear();
  // Keys are kept here and not in local storage, so clearing that alone would let a pairing leak
  // into the next test.
  for (const name of await indexedDb.listEntries('')) await indexedDb.removeEntry(name);
});

/** A new process over what the last one left behind. */
async function startPhone() {
  // Drops every loaded module and with it all state in memory. Everything below is therefore
  // imported dynamically, after this line.
  vi.resetModules();
  // Gives the new process the same module instance that this file uses, so entries outlast the
  // restart and the tests can remove them.
  vi.doMock('@/platform/indexedDb', () => indexedDb);
  const { prepareDatabase } = await import('@/platform/database');
  await prepareDatabase();
  const { initializeQdmSdk } = await import('@/app/start/initializeApplication');
  await initializeQdmSdk();
  const { cardsAround } = await import('simulators/card/around');
  // Reaches the cards that are around at this moment, not those that a test adds later.
  for (const { screen } of cardsAround.all) screen.autoConfirm = true;
  const { getBleService } = await import('./bluetooth/bleService');
  const { isQuendalionCardBleDeviceName, parseCardIdFromBleDeviceName } = await import(
    './bluetooth/deviceName'
  );
  const { getCardServiceByCardId } = await import('./registry');

  const find = (cardId: string) =>
    new Promise<string>((resolve, reject) => {
      // The callback may come many times. The first match or error settles the promise, and later
      // ones have no effect. If neither comes, the search only ends with the test's time limit.
      getBleService().startScanning((devices, error) => {
        const found = devices.find(
          ({ name }) =>
            name && isQuendalionCardBleDeviceName(name) && parseCardIdFromBleDeviceName(name) === cardId,
        );
        // Comes before the error check, so a card that was found counts even if an error is told
        // with it.
        if (found) resolve(found.id);
        if (error) reject(error);
      });
    }).finally(() => getBleService().stopScanning());

  // The registry keeps one service for each model, so after a second connection the service from
  // the first one can still be used.
  const connect = async (cardId: string) => {
    await getBleService().connectByDeviceId(await find(cardId));
    return getCardServiceByCardId(cardId);
  };
  return { cardsAround, connect, ble: getBleService() };
}

/** Another phone beside the same cards. */
async function startOtherPhone() {
  // Only the cards' own state is carried over. The rest of local storage, which the first phone
  // wrote, is gone.
  const cards = storage.getItem('simulated-cards') ?? '';
  storage.clear();
  storage.setItem('simulated-cards', cards);
  return startPhone();
}

const phone = { appDeviceName: 'Phone', password: '12345678' };

test('a phone pairs with a new card, and the pairing outlasts a restart', async () => {
  const card = await (await startPhone()).connect(CARD);
  expect(await card.getCardInfo()).toMatchObject({
    cardId: CARD,
    pairStatus: false,
    isCardRecognized: false,
  });
  const appId = await card.registerDevice(phone);

  const again = await (await startPhone()).connect(CARD);
  expect(await again.getCardInfo()).toMatchObject({ pairStatus: true, isCardRecognized: true });
  // The card already knows this phone, so the same ID comes back and the password isn't checked.
  expect(await again.registerDevice({ ...phone, password: 'no matter' })).toBe(appId);
});

test('a second phone needs the pairing password, and a locked card takes none', async () => {
  await (await (await startPhone()).connect(CARD)).registerDevice(phone);
  const { connect, cardsAround } = await startOtherPhone();
  const card = await connect(CARD);
  const tablet = { appDeviceName: '@i Tab\u202elet', password: '87654321' };
  await expect(card.registerDevice(tablet)).rejects.toThrow('returnCode: 6982');
  // One wrong password has cost one attempt and leaves 4. It also leaves the phone without an ID,
  // as the next line checks.
  expect(await card.getCardInfo()).toMatchObject({ pairRemainTimes: 4, isCardRecognized: false });
  expect(await card.getAppId()).toBe('');

  const appId = await card.registerDevice({ ...tablet, password: phone.password });
  // Listed in the order of pairing. The first name has no prefix, so its platform is undefined; in
  // the second, the prefix became "ios" and the hidden character is spelled out.
  const [first, second] = await card.getPairedApps();
  expect(first).toMatchObject({ deviceName: 'Phone', isCurrent: false, platform: undefined });
  expect(second).toEqual({ appId, deviceName: 'Tab[U+202E]let', isCurrent: true, platform: 'ios' });
  await card.removePairedDevice(first?.appId ?? '');
  expect(await card.getPairedApps()).toHaveLength(1);

  cardsAround.add('Uvo', { cardId: 'QDU0000002', main: { ...pairedRegisters, isLocked: true } });
  const locked = await connect('QDU0000002');
  // A locked card answers with a code of its own, not the 6982 of a wrong password.
  await expect(locked.registerDevice(phone)).rejects.toThrow('returnCode: 6914');
  // The refusal leaves the ID from the first card in place.
  expect(await locked.getAppId()).toBe(appId);
});

test.each(['lost before', 'lost after'] as const)(
  'pairing succeeds although the link was %s the registration’s reply',
  async mishap => {
    const { connect, cardsAround, ble } = await startPhone();
    const dropOut = vi.fn();
    ble.addOnDisconnectedCallback(dropOut);
    const card = await connect(CARD);
    // Only the registration is disturbed; for all other commands undefined lets them pass.
    cardsAround.get(CARD).interfere = name => (name === 'REGISTER' ? mishap : undefined);
    await expect(card.registerDevice(phone)).rejects.toThrow(/^Device \S+ was disconnected$/);
    await expect(card.getCardInfo()).rejects.toThrow('was disconnected');
    // Two requests have failed by now, but the link dropped once, so the callback ran once.
    expect(dropOut).toHaveBeenCalledOnce();

    cardsAround.get(CARD).interfere = undefined;
    await connect(CARD);
    // Called on the old service object, which uses the new link. Whether or not the card had
    // handled the registration, recovery ends in a pairing.
    const appId = await card.recoverDevice(phone.appDeviceName, phone.password);
    // The ID is derived from the phone's public key, so the phone can work it out by itself and
    // compare.
    expect(appId).toBe(await card.getAppIdFromAppPublicKey());
    expect(await card.getCardInfo()).toMatchObject({ isCardRecognized: true });
  },
);

test('a phone without an ID is not paired until the card greets it', async () => {
  const { connect, cardsAround } = await startPhone();
  const card = await connect(CARD);
  cardsAround.get(CARD).interfere = name => (name === 'REGISTER' ? 'lost after' : undefined);
  await expect(card.registerDevice(phone)).rejects.toThrow('was disconnected');

  await connect(CARD);
  cardsAround.get(CARD).interfere = name => (name === 'SAY_HI' ? 'lost before' : undefined);
  // The registration went through on the card, yet its reply never came, and now the greeting is
  // lost too. Recovery must then fail with the card's return code and not report a pairing.
  await expect(card.recoverDevice(phone.appDeviceName, phone.password)).rejects.toThrow('returnCode: 6a80');
});

test('a phone that has lost its keys isn’t paired any more', async () => {
  await (await (await startPhone()).connect(CARD)).registerDevice(phone);
  // Takes away the keys alone. Local storage still has whatever the phone noted about its pairing.
  for (const name of await indexedDb.listEntries('keychain/')) await indexedDb.removeEntry(name);
  const card = await (await startPhone()).connect(CARD);
  expect(await card.getAppId()).toBe('');
  // The card still counts itself as paired, since it keeps its own list. Only this phone is no
  // longer recognized.
  expect(await card.getCardInfo()).toMatchObject({ pairStatus: true, isCardRecognized: false });
});

test('a stored card takes over the connected card’s state, and no other card is stored', async () => {
  const { connect, cardsAround } = await startPhone();
  // Imported after the start, so that it is the repository of the running application and not one
  // from before the reset.
  const { getCardRepository } = await import('@/database/cards/cardRepository');
  cardsAround.add('Uvo', { cardId: 'QDU0000002', main: walletRegisters, seVersion: 341 });
  getCardRepository().create('QDU0000002');
  // This card was never stored, and reading its state mustn't create a record. The query below
  // would show it as a second entry.
  await (await connect(CARD)).getCardInfo();
  await (await connect('QDU0000002')).getCardInfo();
  expect(getCardRepository().query({})).toEqual([
    expect.objectContaining({ cardId: 'QDU0000002', seVersion: 341, walletCreated: true, paired: true }),
  ]);
});

test('without Bluetooth, its permission, or the card nearby, the connection fails', async () => {
  const { connect, cardsAround, ble } = await startPhone();
  await connect(CARD);
  cardsAround.bluetooth = 'off';
  expect(await ble.isPoweredOff()).toBe(true);
  await expect(connect(CARD)).rejects.toMatchObject({ errorCode: 102 });
  cardsAround.bluetooth = 'forbidden';
  // Connects by device ID, without the scan that would otherwise meet the missing permission
  // first.
  await expect(ble.connectByDeviceId('device-qdu0000001')).rejects.toMatchObject({ errorCode: 101 });
  cardsAround.bluetooth = 'on';
  cardsAround.setInReach(CARD, false);
  // Not awaited yet, so that the disconnection comes while the connection is still being made.
  const attempt = ble.connectByDeviceId('device-qdu0000001');
  await ble.safeDisconnect();
  await expect(attempt).rejects.toThrow('device-qdu0000001');
});
