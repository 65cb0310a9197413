/** Pays for a rental once, whatever gets lost, and waits for its energy. */

import { readHoldings, refreshAfterPayment } from '@/chains/refreshHoldings';
import { readExpiration } from '@/chains/tron/readBack';
import { TronUtils } from '@/chains/tron/tronUtils';
import { getTronWebClient } from '@/chains/tron/tronWebClient';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { type Rental, senderOf } from '@/services/energyRental/keptRentals';
import type { RentalSendData, TronifyOrder } from '@/services/energyRental/records';
import { getTronifyClient, RENTAL_MS, RentalRefusedError } from '@/services/energyRental/tronifyClient';
import { txDeeds } from '@/services/history/txDeeds';
import { FetcherError } from '@/services/http/axiosFetcher';
import { delay } from '@/utils/delay';
import { MINUTE, SECOND } from '@/utils/time';
import { timeout } from '@/utils/timeout';

export const getTransferKey = ({ coinType, fromAddress, toAddress, amount }: RentalSendData): string =>
  [coinType, fromAddress.address, toAddress, amount].join();

/** The minimum remaining time to send and confirm a transfer. */
const ENOUGH_MS = 20 * SECOND;

/** Uses the network's time, because the phone's clock may be wrong. */
export async function isAlive(signed: string): Promise<boolean> {
  const { timestamp } = await getTronWebClient().getBlockReference();
  return readExpiration(signed) > timestamp + ENOUGH_MS;
}

export const getTxId = (signed: string): string =>
  TronUtils.decodeTxIdFromRawDataHex(TronUtils.decodeProtobufSignedTxHex(signed).rawDataHex);

/** Whether the network has a signed transaction. */
export const hasArrived = async (signed: string): Promise<boolean> =>
  getTronWebClient().hasTransaction(getTxId(signed));

/** The minimum remaining time to hand over a payment. It only lives for a minute. */
const ENOUGH_FOR_PAYMENT_MS = 10 * SECOND;
/** Nodes may be some blocks apart. */
const NODES_AGREE_MS = 15 * SECOND;
const PAUSE_MS = 2 * SECOND;

const hasEnoughEnergy = async ({ trxFeeInfo }: TronifyOrder, address: string): Promise<boolean> =>
  (await getTronWebClient().getAccountResources(address)).accountOwnEnergy >= (trxFeeInfo?.txCostEnergy ?? 0);

/** What the service calls an order whose energy it has sent. */
const FINISHED = 'finish';

/** The energy was there, and another transfer has used it. Not as long as somebody doesn't answer. */
async function isUsedUp(rental: Rental): Promise<boolean> {
  const { order } = rental;
  const sender = senderOf(rental);
  const answers = [
    getTronifyClient().findStatus(sender, order.orderId),
    hasEnoughEnergy(order, sender),
  ] as const;
  const [status, isThere] = await Promise.all(answers).catch(() => []);
  return status === FINISHED && isThere === false;
}

/**
 * Whether the payment for a rental can still be handed over, or has been made. "over": it will never be made. "gone": it was
 * made, and its energy never came, has been used, or was only lent for a time that has passed.
 */
export async function findPaymentState(rental: Rental): Promise<'open' | 'paid' | 'over' | 'gone'> {
  const { order, isHandedOver, isGivenUp } = rental;
  const { expiration } = order.tronFee;
  const { timestamp: now } = await getTronWebClient().getBlockReference();
  const hasFailed = isHandedOver
    ? await getTronWebClient().hasTransactionFailed(order.fullTransaction.txID)
    : undefined;
  if (hasFailed) return 'over';
  if (hasFailed === false) {
    if (isGivenUp || now > expiration + RENTAL_MS)
      return (await hasEnoughEnergy(order, senderOf(rental))) ? 'paid' : 'gone';
    // Energy that has just been sent isn't known everywhere yet.
    return now > expiration + NODES_AGREE_MS && (await isUsedUp(rental)) ? 'gone' : 'paid';
  }
  if (now + ENOUGH_FOR_PAYMENT_MS < expiration) return 'open';
  if (!isHandedOver || now > expiration + NODES_AGREE_MS) return 'over';
  // The service may still broadcast it.
  await delay(PAUSE_MS);
  return findPaymentState(rental);
}

/** The service hasn't confirmed that it received the payment. */
export class RentalUploadError extends Error {
  override readonly name = 'RentalUploadError';
}

/**
 * Hands the signed payment over to the service, which broadcasts it and provides the energy. If the reply is lost, the same
 * payment can be handed over again: it can only be made once.
 */
export async function uploadRental(cardId: string, rental: Rental): Promise<void> {
  const { coinType, fullTransaction } = rental.order;
  const payment = { coinType, addresses: [senderOf(rental)], txId: fullTransaction.txID };
  const before = readHoldings(cardId, payment);
  // It may have been made, whatever the answer is.
  await upload(rental).finally(() => void refreshAfterPayment(cardId, { ...payment, before }));
}

const TRIES = 3;

/** No response, or one that says nothing about the upload. */
const isLost = (error: unknown): boolean =>
  !(error instanceof RentalRefusedError) &&
  !(error instanceof FetcherError && error.httpCode && error.httpCode < 500);

async function upload({ order, tx1, isHandedOver = false }: Rental): Promise<void> {
  const { orderId, fullTransaction } = order;
  const { txID } = fullTransaction;
  const { signature } = TronUtils.decodeProtobufSignedTxHex(tx1);
  const signedId = getTxId(tx1);
  if (signedId !== txID.toLowerCase())
    throw new Error(`useUploadHashUseCase >>> ${signedId} is signed, and ${txID} was ordered`);
  let hasLostReply = isHandedOver;
  for (let left = TRIES; ; left--) {
    try {
      await getTronifyClient().uploadHash({ orderId, transaction: fullTransaction }, signature);
      break;
    } catch (error) {
      hasLostReply ||= isLost(error);
      // After a lost reply, the service refuses a payment that it already has.
      const isPaid = hasLostReply && getTronWebClient().hasTransaction(txID);
      if (isPaid && (await isPaid.catch(() => false))) break;
      if (left > 1 && isLost(error)) {
        await delay(PAUSE_MS);
        continue;
      }
      SentryWrapper.reportError(error, { domain: SentryDomain.RentEnergy, caller: 'useUploadHashUseCase' });
      throw hasLostReply ? new RentalUploadError(`useUploadHashUseCase >>> ${String(error)}`) : error;
    }
  }
  txDeeds.note({ txId: signedId, deed: 'energy' });
}

/** "late" after a minute, and "never" if the service has given up. */
export type EnergyArrival = 'here' | 'late' | 'never';

export async function waitForEnergy({ order }: Rental, fromAddress: string): Promise<EnergyArrival> {
  const end = Date.now() + MINUTE;
  /** A payment in USDT uses energy too, so before it is made, the energy isn't the transfer's. */
  async function hasEnergy(): Promise<boolean> {
    const hasFailed = await getTronWebClient().hasTransactionFailed(order.fullTransaction.txID);
    if (hasFailed === undefined) return false;
    return hasEnoughEnergy(order, fromAddress);
  }
  async function look(): Promise<EnergyArrival> {
    // Neither answer is needed for the other one.
    const [energy, status] = await Promise.allSettled([
      hasEnergy(),
      getTronifyClient().findStatus(fromAddress, order.orderId),
    ]);
    if (energy.status === 'fulfilled' && energy.value) return 'here';
    if (status.status === 'fulfilled' && status.value === 'timeout') return 'never';
    if (Date.now() > end) return 'late';
    await delay(PAUSE_MS);
    return look();
  }
  return timeout(look(), MINUTE).catch(() => 'late');
}
