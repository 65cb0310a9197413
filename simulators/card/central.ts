/** The Bluetooth LE of a phone that the simulated cards lie around. */
import type { BluetoothCentral, NearbyDevice } from '@/platform/bluetooth/central';
import { BluetoothErrorCode } from '@/platform/bluetooth/errorCodes.table';
import { delay } from '@/utils/delay';
import { cardsAround } from './around';
import { type PeripheralLink, toPeripheral } from './peripheral';
import { profiles } from './profiles';
import { findCardsOnTable } from './table';

/** In milliseconds: how often a card advertises itself, and how long a phone waits for a card that doesn't answer. */
const ADVERTISES_EVERY = 200;
const GIVES_UP_AFTER = 3000;

class CentralError extends Error {
  constructor(
    readonly errorCode: BluetoothErrorCode,
    message: string,
  ) {
    super(message);
  }
}

/** Not the card's ID: a phone has a name of its own for each device. */
const deviceIdOf = (cardId: string) => `device-${cardId.toLowerCase()}`;

const nameOf = (cardId: string) => `Quendalion ${cardId}`;

/** A card that advertises itself: nobody is connected to it. */
export interface FreeCard {
  cardId: string;
  /** Undefined if another phone was faster. */
  connect(onLost: () => void): Promise<PeripheralLink | undefined>;
}

/** Other devices in range, which aren't cards. */
const others: NearbyDevice[] = [
  { id: 'device-headphones', name: 'Headphones' },
  { id: 'device-nameless', name: null },
];

const ownFreeCards = (): FreeCard[] =>
  cardsAround.all
    .filter(
      ({ state, isConnected }) =>
        profiles[state.model].hasScreen && cardsAround.isInReach(state.cardId) && !isConnected,
    )
    .map(card => ({ cardId: card.state.cardId, connect: async onLost => card.connect(onLost) }));

const findFreeCards = async (): Promise<FreeCard[]> => [...ownFreeCards(), ...(await findCardsOnTable())];

function refusal(): CentralError | undefined {
  if (cardsAround.bluetooth === 'off') {
    return new CentralError(BluetoothErrorCode.PoweredOff, 'BluetoothLE is powered off');
  }
  if (cardsAround.bluetooth === 'forbidden') {
    return new CentralError(BluetoothErrorCode.Unauthorized, 'Device is not authorized to use BluetoothLE');
  }
  return undefined;
}

/** Only a search needs the location: a card whose address is known can be connected to without it. */
const searchRefusal = () =>
  cardsAround.bluetooth === 'unplaced'
    ? new CentralError(BluetoothErrorCode.LocationOff, 'Location services are disabled')
    : refusal();

export function createCentral(): BluetoothCentral {
  const connected = new Map<string, { disconnect(): void }>();
  /** Connections that are being made, and may be given up. */
  const wanted = new Map<string, symbol>();
  let scan: ReturnType<typeof setInterval> | undefined;

  const stopScan = () => {
    clearInterval(scan);
    scan = undefined;
  };

  return {
    isPoweredOff: async () => cardsAround.bluetooth === 'off',

    startScan(onDevice, onError) {
      stopScan();
      const current = setInterval(async () => {
        const error = searchRefusal();
        if (error) {
          stopScan();
          return onError(error);
        }
        const cards = await findFreeCards();
        if (scan !== current) return;
        for (const { cardId } of cards) onDevice({ id: deviceIdOf(cardId), name: nameOf(cardId) });
        for (const device of others) onDevice(device);
      }, ADVERTISES_EVERY);
      scan = current;
    },

    stopScan,

    isConnected: async deviceId => connected.has(deviceId),

    async connect(deviceId, onDisconnected) {
      const attempt = Symbol(deviceId);
      wanted.set(deviceId, attempt);
      const deadline = Date.now() + GIVES_UP_AFTER;
      for (;;) {
        await delay(ADVERTISES_EVERY);
        const error = refusal();
        if (error) throw error;
        if (wanted.get(deviceId) !== attempt) {
          throw new CentralError(BluetoothErrorCode.ConnectionFailed, `Device ${deviceId} connection failed`);
        }
        if (connected.has(deviceId)) {
          throw new CentralError(
            BluetoothErrorCode.AlreadyConnected,
            `Device ${deviceId} is already connected`,
          );
        }
        const card = (await findFreeCards()).find(({ cardId }) => deviceIdOf(cardId) === deviceId);
        const link = await card?.connect(() => {
          connected.delete(deviceId);
          onDisconnected();
        });
        if (card && link) {
          const device = { ...toPeripheral(link), name: nameOf(card.cardId) };
          connected.set(deviceId, device);
          return device;
        }
        if (Date.now() > deadline) {
          throw new CentralError(BluetoothErrorCode.TimedOut, 'Operation timed out');
        }
      }
    },

    async disconnect(deviceId) {
      wanted.delete(deviceId);
      connected.get(deviceId)?.disconnect();
    },
  };
}
