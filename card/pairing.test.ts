/** Phones and cards over Bluetooth LE: what the application does with its card, started as it starts on a phone. */
import { createSimulatedCard, type SimulatedCard } from 'simulators/card/card';
import { knownPhrase, walletRegisters } from 'simulators/card/prepared';
import type { CardState } from 'simulators/card/state';
import { disturbEveryStep } from 'simulators/card/walk';
import { beforeEach, expect, test, vi } from 'vitest';
import * as indexedDb from '@/platform/indexedDb';
import { stubLocalStorage } from '../tools/testing/localStorage';

const storage = stubLocalStorage();
const CARD = 'QDU0000001';

beforeEach(async () => {
  storage.clear();
  for (const name of await indexedDb.listEntries('')) await indexedDb.removeEntry(name);
});

/** A new process over what the last one left behind. */
async function startPhone() {
  vi.resetModules();
  vi.doMock('@/platform/indexedDb', () => indexedDb);
  const { prepareDatabase } = await import('@/platform/database');
  await prepareDatabase();
  const { initializeQdmSdk } = await import('@/app/start/initializeApplication');
  await initializeQdmSdk();
  const { cardsAround } = await import('simulators/card/around');
  const { getBleService } = await import('./bluetooth/bleService');
  const { isQuendalionCardBleDeviceName, parseCardIdFromBleDeviceName } = await import(
    './bluetooth/deviceName'
  );
  const { getCardServiceByCardId } = await import('./registry');

  const find = (cardId: string) =>
    new Promise<string>((resolve, reject) => {
      getBleService().startScanning((devices, error) => {
        const found = devices.find(
          ({ name }) =>
            name && isQuendalionCardBleDeviceName(name) && parseCardIdFromBleDeviceName(name) === cardId,
        );
        if (found) resolve(found.id);
        if (error) reject(error);
      });
    }).finally(() => getBleService().stopScanning());

  const connect = async (cardId: string) => {
    await getBleService().connectByDeviceId(await find(cardId));
    return getCardServiceByCardId(cardId);
  };
  return { cardsAround, connect, ble: getBleService() };
}

/** Another phone beside the same cards. */
async function startOtherPhone() {
  const cards = storage.getItem('simulated-cards') ?? '';
  storage.clear();
  storage.setItem('simulated-cards', cards);
  return startPhone();
}

test('a phone pairs with a new card, and both know each other after a restart', async () => {
  const phone = await startPhone();
  const card = await phone.connect(CARD);
  expect(await card.getCardInfo()).toMatchObject({
    cardId: CARD,
    pairStatus: false,
    isCardRecognized: false,
  });
  const appId = await card.registerDevice({ appDeviceName: 'Phone', password: '12345678' });
  expect(await card.getPairedApps()).toEqual([
    { appId, deviceName: 'Phone', isCurrent: true, platform: undefined },
  ]);

  const restarted = await startPhone();
  const again = await restarted.connect(CARD);
  expect(await again.getCardInfo()).toMatchObject({ pairStatus: true, isCardRecognized: true });
  expect(await again.registerDevice({ appDeviceName: 'Phone', password: '0' })).toBe(appId);
});
