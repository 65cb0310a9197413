/** What a page, a connected application, a QR code or a payment link asks for, and what it may ask for. */

import type { RawData } from '@/chains/wallet/rawData';
import { getMainCoin, isSameAddress } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import type { TxTrackingData } from '@/features/sign/txTrackingData';

/** What the asker gets for its answer. */
export enum SignFlowType {
  /** The signature, or the signed transaction. Nothing is sent. */
  OnlySign = 'OnlySign',
  /** The ID of the transaction, once the network has it. */
  SignAndSend = 'SignAndSend',
}

export interface ForeignRequest {
  /** As the asker names it. */
  id: number | string;
  /** Whose it is: the origin of the page that sent the message, the topic of the session. */
  origin: string;
  rawData: RawData;
  signFlowType: SignFlowType;
  /** In milliseconds since 1970. */
  validUntil?: number;
}

export interface SelectedAccount {
  coinType: CoinType;
  address: string;
  index: number;
}

/**
 * Who may ask now, and for what: the page that is shown with the account that is selected, a session with its
 * accounts.
 */
export interface Asker {
  origin: string;
  accounts: readonly SelectedAccount[];
  trackingData: TxTrackingData;
}

/** The person said no. */
export class DappRequestRejectedError extends Error {
  override readonly name = 'DappRequestRejectedError';

  constructor(message = 'User rejected') {
    super(message);
  }
}

/** Turned down without being shown. The codes are those of EIP-1193 and EIP-1474. */
export class RequestRefusedError extends Error {
  override readonly name = 'RequestRefusedError';

  constructor(
    readonly code: number,
    message: string,
  ) {
    super(message);
  }
}

/** The page, the session or the time of a request has ended: there is nobody left to answer. */
export const requestEnded = () => new RequestRefusedError(4900, 'The request has ended.');
export const tooManyRequests = () => new RequestRefusedError(-32005, 'Too many requests.');
export const otherNetwork = () => new RequestRefusedError(4901, 'The requested network is not selected.');

/** The account whose key signs. Throws where the asker may not ask for it. */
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
