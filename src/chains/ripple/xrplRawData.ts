import type { CoinType } from '@/coins/coinType.table';
import { parseXrpTokenCoinType } from '@/coins/tokenId';
import { TokenUtils } from '@/services/coins/tokenUtils';
import type { ReservingFee } from '../wallet/accountReserve';
import type { RawData, RawDataTokenInfo, SignRequest } from '../wallet/rawData';
import { mapTransfer, type SendData } from '../wallet/sendData';

/** The ledger's own names. */
export enum SupportedXrpTransactionType {
  Payment = 'Payment',
  TrustSet = 'TrustSet',
}

/** How much of a token an account is ready to hold. */
export const TRUST_LINE_LIMIT_ENABLE = '1000000000';
export const TRUST_LINE_LIMIT_DISABLE = '0';

/** The ledger takes no payment of nothing. This much, a drop of XRP, is paid where only a memo is to arrive. */
export const LEAST_PAYMENT = '0.000001';

/** All three in hexadecimal. */
export interface XrplMemo {
  memoData?: string;
  memoType?: string;
  memoFormat?: string;
}

export interface XrplFee extends ReservingFee {
  /** The account's next one. */
  sequence: number;
  /** After this one, the network takes the transaction no more. */
  lastLedgerSequence: number;
  flags?: number;
  /** Of what moves, or of what the account is to hold. */
  tokenInfo?: RawDataTokenInfo;
}

export interface XrplRawData extends RawData {
  fee?: Partial<XrplFee>;
  transactionType: SupportedXrpTransactionType;
  limitAmount?: string;
  memos?: XrplMemo[];
}

function mapTokenInfo(coinType: CoinType): RawDataTokenInfo | undefined {
  const token = TokenUtils.getTokenInfo(coinType);
  return token && { ...token, decimals: String(token.decimals) };
}

export const XrplRawDataMapper = {
  mapRawDataFromSendData: (sendData: SendData): XrplRawData => ({
    ...mapTransfer(sendData),
    transactionType: SupportedXrpTransactionType.Payment,
    memoOrTag: sendData.memoOrTag,
    tokenInfo: mapTokenInfo(sendData.coinType),
  }),

  /** Lets an account hold a token, or no longer. */
  mapTokenTrustSetRawData: (
    coinType: CoinType,
    fromAddress: string,
    enable: boolean,
    index: number,
  ): XrplRawData => ({
    transactionType: SupportedXrpTransactionType.TrustSet,
    index,
    amount: '0',
    fromAddress,
    toAddress: parseXrpTokenCoinType(coinType).issuer,
    limitAmount: enable ? TRUST_LINE_LIMIT_ENABLE : TRUST_LINE_LIMIT_DISABLE,
    tokenInfo: mapTokenInfo(coinType),
    coinType,
  }),
};

export type XrplSignRequest = SignRequest<XrplRawData>;
