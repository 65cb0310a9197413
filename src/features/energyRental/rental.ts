/** Keeps a paid rental together with its transfer. Neither is signed again while it is valid. */

import { readExpiration } from '@/chains/tron/readBack';
import { TronUtils } from '@/chains/tron/tronUtils';
import { getTronWebClient } from '@/chains/tron/tronWebClient';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import type { Rental } from '@/services/energyRental/keptRentals';
import type { RentalSendData } from '@/services/energyRental/records';
import { getTronifyClient } from '@/services/energyRental/tronifyClient';
import { txDeeds } from '@/services/history/txDeeds';
import { FetcherError } from '@/services/http/axiosFetcher';
import { delay } from '@/utils/delay';
import { SECOND } from '@/utils/time';

export const getTransferKey = ({ coinType, fromAddress, toAddress, amount }: RentalSendData): string =>
  [coinType, fromAddress.address, toAddress, amount].join();

/** The minimum remaining time to upload, send and confirm a transaction. */
const ENOUGH_MS = 20 * SECOND;

/** Uses the network's time, because the phone's clock may be wrong. */
export async function isAlive(signed: string): Promise<boolean> {
  const { timestamp } = await getTronWebClient().getBlockReference();
  return readExpiration(signed) > timestamp + ENOUGH_MS;
}

/** The order expired before it was uploaded. Nothing was paid. */
export class RentalExpiredError extends Error {
  override readonly name = 'RentalExpiredError';
}

/** The service hasn't confirmed that it received both transactions. */
export class RentalUploadError extends Error {
  override readonly name = 'RentalUploadError';
}

const TRIES = 3;
const PAUSE_MS = SECOND;

/** No response, or a server error that says nothing about the upload. */
const isLost = (error: unknown): boolean =>
  !(error instanceof FetcherError) || !error.httpCode || error.httpCode >= 500;

/**
 * Uploads both transactions to the service, which sends the payment and provides the energy. If the reply is
 * lost, the same pair can be uploaded again and still counts as one rental.
 */
export async function uploadRental({ order, tx1 }: Rental, fromAddress: string, tx2: string): Promise<void> {
  const { txID } = order.fullTransaction;
  const signedId = TronUtils.decodeTxIdFromRawDataHex(TronUtils.decodeProtobufSignedTxHex(tx1).rawDataHex);
  if (signedId !== txID.toLowerCase())
    throw new Error(`useUploadHashUseCase >>> ${signedId} is signed, and ${txID} was ordered`);
  if (!(await isAlive(tx1))) throw new RentalExpiredError(`useUploadHashUseCase >>> ${txID} has run out`);
  let failure: unknown;
  for (let left = TRIES; left > 0; left--) {
    try {
      if (await getTronifyClient().upload({ orderId: order.orderId, fromAddress, tx1, tx2 })) {
        txDeeds.note({ txId: signedId, deed: 'energy' });
        return;
      }
      failure = new Error('the service has not accepted them');
      break;
    } catch (error) {
      failure = error;
      if (!isLost(error)) break;
      if (left > 1) await delay(PAUSE_MS);
    }
  }
  SentryWrapper.reportError(failure, { domain: SentryDomain.RentEnergy, caller: 'useUploadHashUseCase' });
  throw new RentalUploadError(`useUploadHashUseCase >>> ${String(failure)}`);
}
