import { getCardRepository } from '@/database/cards/cardRepository';
import { timeout } from '@/utils/timeout';
import { BleErrorUtils } from '../bluetooth/bleErrorUtils';
import { getBleService } from '../bluetooth/bleService';
import { isQuendalionCardBleDeviceName, parseCardIdFromBleDeviceName } from '../bluetooth/deviceName';
import { ConnectCardFailedError } from '../errors/cardErrors';
import { note } from '../note';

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

interface Wanted {
  cardId: string;
  /** The phone's ID for it, if the caller knows one. */
  bleDeviceId?: string | undefined;
  /**
   * How often the known ID didn't lead to the card. Phones change it when their network settings are reset, for example.
   */
  failures: number;
}

/** The card's Bluetooth device ID: the known one, or the result of a scan, which is then stored. */
export async function findBleDeviceId(
  { cardId, bleDeviceId, failures }: Wanted,
  cancelled: Promise<never>,
): Promise<string> {
  const cards = getCardRepository();
  const card = cards.findOneById(cardId);
  const known = bleDeviceId ?? card?.bleDeviceId;
  if (known && !failures) return known;
  const found = await scanFor(cardId, cancelled).catch(error => {
    // Old phones only search with their location on, and after a restart they don't connect without a search. But the card
    // may just have been off.
    if (known && failures < 2 && BleErrorUtils.isLocationOff(error)) return known;
    throw error;
  });
  if (card) note(() => cards.updateBleDeviceId(cardId, found));
  return found;
}
