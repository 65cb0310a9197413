import { getTokenAddress, isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { parseXrpTokenCoinType } from '@/coins/tokenId';
import type { ReservingFee } from '../wallet/accountReserve';
import type { RawData, RawDataTokenInfo, SignRequest } from '../wallet/rawData';
import { mapTransfer, type SendData } from '../wallet/sendData';
import { getXrplTokenSymbol, TOKEN_DECIMALS } from './xrplUtils';

/** The ledger's own names. */
export enum SupportedXrpTransactionType {
  Payment = 'Payment',
  TrustSet = 'TrustSet',
}

/** The trust line's limit: the most of a token that the account accepts. */
export const TRUST_LINE_LIMIT_ENABLE = '1000000000';
export const TRUST_LINE_LIMIT_DISABLE = '0';

/** Payments of 0 are invalid. One drop of XRP is sent when only the memo matters. */
export const LEAST_PAYMENT = '0.000001';

/** All three in hexadecimal. */
export interface XrplMemo {
  memoData?: string;
  memoType?: string;
  memoFormat?: string;
}

export interface XrplFee extends ReservingFee {
  /** The account's next sequence number. */
  sequence: number;
  /** The transaction expires after this ledger. */
  lastLedgerSequence: number;
  flags?: number;
  /** The token that is sent, or that the trust line is for. */
  tokenInfo?: RawDataTokenInfo;
  /** What the token's issuer takes on top of the amount, in billionths of both. Absent if it takes nothing. */
  transferRate?: number;
}

export interface XrplRawData extends RawData {
  fee?: Partial<XrplFee>;
  transactionType: SupportedXrpTransactionType;
  limitAmount?: string;
  /** Identifies the dApp that a payment was made with. It has no other effect. */
  sourceTag?: number;
  memos?: XrplMemo[];
}

/** Undefined for XRP. */
const mapTokenInfo = (coinType: CoinType): RawDataTokenInfo | undefined =>
  isToken(coinType)
    ? {
        contractAddress: getTokenAddress(coinType),
        symbol: getXrplTokenSymbol(coinType),
        decimals: String(TOKEN_DECIMALS),
      }
    : undefined;

export const XrplRawDataMapper = {
  mapRawDataFromSendData: (sendData: SendData): XrplRawData => ({
    ...mapTransfer(sendData),
    transactionType: SupportedXrpTransactionType.Payment,
    memoOrTag: sendData.memoOrTag,
    tokenInfo: mapTokenInfo(sendData.coinType),
  }),

  /** Sets or removes a trust line. */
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
