/** Requests from web pages, connected apps, QR codes and payment links, and what they may request. */

import type { DappRawData } from '@/chains/wallet/rawData';
import { getMainCoin, isSameAddress } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import type { TxTrackingData } from '@/features/sign/txTrackingData';

/** What is returned to the app. */
export enum SignFlowType {
  /** The signature or the signed transaction. Nothing is sent. */
  OnlySign = 'OnlySign',
  /** The transaction's hash, as soon as the network has it. */
  SignAndSend = 'SignAndSend',
}

export interface ForeignRequest {
  /** The app's own ID of the request. */
  id: number | string;
  /** Who sent it: the origin of the web page, or the topic of the session. */
  origin: string;
  /** Without a name, it would look like the user's own payment. */
  rawData: DappRawData;
  signFlowType: SignFlowType;
  /** By the steady clock. What is being signed goes on. */
  validUntil?: number;
  /** Called with the transaction's hash and bytes before it is sent, because the app may end before the answer. */
  onSigned?: (txId: string, signedData: string) => void;
}

export interface SelectedAccount {
  coinType: CoinType;
  address: string;
  index: number;
}

/** The page or session that may currently send requests, with the accounts that it may use. */
export interface Asker {
  origin: string;
  accounts: readonly SelectedAccount[];
  trackingData: TxTrackingData;
}

/** The user rejected the request. */
export class DappRequestRejectedError extends Error {
  override readonly name = 'DappRequestRejectedError';

  constructor(message = 'User rejected') {
    super(message);
  }
}

/** Refused without showing it to the user. The codes are those of EIP-1193 and EIP-1474. */
export class RequestRefusedError extends Error {
  override readonly name = 'RequestRefusedError';

  constructor(
    readonly code: number,
    message: string,
  ) {
    super(message);
  }
}

/** The page or session was closed, or the request has expired, so nobody is waiting for a response. */
export const requestEnded = () => new RequestRefusedError(4900, 'The request has ended.');
export const tooManyRequests = () => new RequestRefusedError(-32005, 'Too many requests.');
export const otherNetwork = () => new RequestRefusedError(4901, 'The requested network is not selected.');

/** The account that signs. Throws if the app may not use it. */
export function requireAccount(
  { origin, rawData }: ForeignRequest,
  asker?: Asker,
): SelectedAccount & Pick<Asker, 'trackingData'> {
  if (origin !== asker?.origin) throw requestEnded();
  const coinType = getMainCoin(rawData.coinType);
  const accounts = asker.accounts.filter(account => getMainCoin(account.coinType) === coinType);
  if (!accounts.length) throw otherNetwork();
  const account = accounts.find(({ address }) => isSameAddress(coinType, address, rawData.fromAddress));
  if (!account) throw new RequestRefusedError(4100, 'The requested account has not been authorized.');
  return { ...account, trackingData: asker.trackingData };
}

export function isStillAllowed(request: ForeignRequest, asker?: Asker): boolean {
  try {
    return !!requireAccount(request, asker);
  } catch {
    return false;
  }
}
