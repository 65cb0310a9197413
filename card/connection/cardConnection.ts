import { getCardRepository } from '@/database/cards/cardRepository';
import { messageOf } from '@/utils/texts';
import { BleErrorUtils } from '../bluetooth/bleErrorUtils';
import { getBleService } from '../bluetooth/bleService';
import { CardNoAppletError, ConnectCardFailedError } from '../errors/cardErrors';
import { getCardServiceByCardId } from '../registry';
import { bleQueue } from '../sessionQueue';
import { ConnectedCardVerifier } from './connectedCardVerifier';

/** Does nothing if the card is already connected. */
export async function connectCard(bleDeviceId: string): Promise<void> {
  console.log('connectCard >>> start.');
  try {
    const service = getBleService();
    if (await service.isConnected(bleDeviceId)) {
      console.log('connectCard >>> already connected.');
      return;
    }
    await service.connectByDeviceId(bleDeviceId);
    console.log('connectCard >>> done.');
  } catch (error) {
    console.log('connectCard >>> error=', error);
    if (BleErrorUtils.isUnauthorized(error) || BleErrorUtils.isPoweredOff(error)) throw error;
    throw new ConnectCardFailedError(messageOf(error));
  }
}

/** For screens that leave the card connected after a session. Does nothing if somebody uses it by now. */
export async function disconnectIdleCard(): Promise<void> {
  if (!bleQueue.isInSession) await disconnectCard();
}

/** Whatever the card is doing. */
export async function disconnectCard(): Promise<void> {
  console.log('disconnectCard >>> start.');
  await getBleService().safeDisconnect();
  console.log('disconnectCard >>> done.');
}

export enum BleCardConnectStatus {
  IDLE = 'IDLE',
  CONNECTING = 'CONNECTING',
  CONNECTED = 'CONNECTED',
  /** The card has been checked and can be used with its wallet. */
  VERIFIED = 'VERIFIED',
}

export interface ConnectRequest {
  cardId: string;
  bleDeviceId: string;
  /** Connects without checking the card. */
  skipVerify?: boolean | undefined;
}

/** Connects to a card and checks it, unless `skipVerify` is set. Reports its progress. */
export async function connectAndVerify(
  { cardId, bleDeviceId, skipVerify }: ConnectRequest,
  tell: (status: BleCardConnectStatus) => void,
): Promise<void> {
  try {
    tell(BleCardConnectStatus.CONNECTING);
    await connectCard(bleDeviceId);
    tell(BleCardConnectStatus.CONNECTED);
    if (skipVerify) {
      console.log('useCardConnection >> connect >>> skipVerify');
      return;
    }
    const shownCard = getCardRepository().findOneById(cardId);
    const verifier = new ConnectedCardVerifier(getCardServiceByCardId(cardId), shownCard);
    if (!(await verifier.hasMainApplet())) throw new CardNoAppletError();
    await verifier.verifyCardInfo();
    console.log('useCardConnection >> connect >>> verified');
    tell(BleCardConnectStatus.VERIFIED);
  } catch (error) {
    tell(BleCardConnectStatus.IDLE);
    throw error;
  }
}
