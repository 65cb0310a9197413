import { getCardRepository } from '@/database/cards/cardRepository';
import { timeout } from '@/utils/timeout';
import { getBleService } from '../bluetooth/bleService';
import { isQuendalionCardBleDeviceName, parseCardIdFromBleDeviceName } from '../bluetooth/deviceName';
import { ConnectCardFailedError } from '../errors/cardErrors';

const SCAN_TIMEOUT_MS = 30_000;

const isCard = (cardId: string, name: string | null) =>
  !!name && isQuendalionCardBleDeviceName(name) && parseCardIdFromBleDeviceName(name) === cardId;

/** Scans for a card by its ID until it is found, the time is up, or the session is cancelled. */
async function scanFor(cardId: string, cancelled: Promise<never>): Promise<string> {
  const service = getBleService();
  const found = new Promise<string>((resolve, reject) => {
    service.startScanning((devices, error) => {
      const device = devices.find(({ name }) => isCard(cardId, name));
      if (device) resolve(device.id);
      else if (error) reject(error);
    });
  });
  const failure = new ConnectCardFailedError(`Card ${cardId} is not in reach`);
  return timeout(Promise.race([found, cancelled]), SCAN_TIMEOUT_MS, failure).finally(service.stopScanning);
}

/** The card's Bluetooth device ID: the stored one, or the result of a scan, which is then stored. */
export async function findBleDeviceId(cardId: string, cancelled: Promise<never>): Promise<string> {
  const cards = getCardRepository();
  const card = cards.findOneById(cardId);
  if (card?.bleDeviceId) return card.bleDeviceId;
  const bleDeviceId = await scanFor(cardId, cancelled);
  if (card) cards.updateBleDeviceId(cardId, bleDeviceId);
  return bleDeviceId;
}
