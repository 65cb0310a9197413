/** Turns requests into wallet messages for the software wallet, and into the input of the cards' package. */

import { formatAddress, parseAddress } from 'coin-packages/ton/address';
import { type Cell, hashOf } from 'coin-packages/ton/cells';
import {
  type TokenOrder,
  type TonTokenInfo,
  type TonTokenTransfer,
  type TonTransfer,
  toOrder,
} from 'coin-packages/ton/transaction';
import { toSignable, toSigned, toTonAddress, type WalletTransfer } from 'coin-packages/ton/wallet';
import { amountToTokenUnit, moveDecimal } from '@/coins/units';
import { networkNow } from '@/services/backend/networkTime';
import { ed25519 } from '@/utils/curves/ed25519';
import { ObjectUtils } from '@/utils/objects';
import type { RawDataTokenInfo } from '../wallet/rawData';
import type { TonRawData } from './tonRawData';

export const TON_DECIMALS = 9;
const toNanoton = (amount: string): string => moveDecimal(amount, TON_DECIMALS);

/** Long enough to compare an address on the card's screen. */
const LIFETIME_SECONDS = 180;

/** Send mode 3: pay fees separately, ignore errors. */
export const USUAL_MODE = 3;
/** Send mode 130: send the whole balance, ignore errors. */
export const MAX_MODE = 130;

/** Bounceable only if the recipient's contract is deployed. */
export const getTonAddress = (address: string, revealed = false): string =>
  formatAddress({ ...parseAddress(address), isBounceable: revealed });

/** The wallet contract of a public key (hex). */
export const getWallet = ({ publicKey }: { publicKey: string }) => ({
  address: toTonAddress(publicKey),
  /** Resolves to the signed message in base 64. */
  transfer({ secretKey, ...transfer }: WalletTransfer & { secretKey: Uint8Array }): string {
    return toSigned(publicKey, transfer, ed25519.sign(hashOf(toSignable(transfer)), secretKey));
  },
});

interface TransferInput {
  toAddress: string;
  /** In TON. Token amounts are in the payload. */
  amount: string;
  memo?: string | number | undefined;
  isSendingMax?: boolean | undefined;
  seqno?: number | undefined;
  toAddressIsRevealed?: boolean | undefined;
  tonTokenTransferInfo?: TonTokenTransferInfo | undefined;
  expireAt?: number | undefined;
}

export interface TonTokenTransferInfo {
  /** The sender's token account. */
  fromTokenAccount: string;
  /** The token transfer message. */
  payload: Cell;
}

export const TonTxMapper = {
  /** The sender's token account always exists. */
  IS_TOKEN_TRANSFER_BOUNCEABLE: true,
  /** In TON: pays for the token contracts' gas. The rest is returned. */
  TOKEN_TRANSFER_ATTACHED_AMOUNT: '0.1',
  /** In TON: sent along to notify the recipient. */
  TOKEN_TRANSFER_FORWARD_AMOUNT: '0.01',

  mapSendMode: (isSendingMax: boolean, isToken: boolean): number =>
    isSendingMax && !isToken ? MAX_MODE : USUAL_MODE,

  mapExpireAt: (): number => Math.floor(networkNow() / 1000) + LIFETIME_SECONDS,

  mapTransferParams(input: TransferInput): WalletTransfer {
    const { toAddress, amount, memo, isSendingMax = false, seqno, tonTokenTransferInfo: token } = input;
    const shared = {
      seqno: seqno || 0,
      expireAt: input.expireAt ?? TonTxMapper.mapExpireAt(),
      sendMode: TonTxMapper.mapSendMode(isSendingMax, !!token),
    };
    if (token)
      return {
        ...shared,
        toAddress: getTonAddress(token.fromTokenAccount, TonTxMapper.IS_TOKEN_TRANSFER_BOUNCEABLE),
        amount: toNanoton(TonTxMapper.TOKEN_TRANSFER_ATTACHED_AMOUNT),
        payload: token.payload,
      };
    return {
      ...shared,
      toAddress: getTonAddress(toAddress, input.toAddressIsRevealed),
      amount: toNanoton(isSendingMax ? '0' : amount),
      payload: String(memo ?? ''),
    };
  },

  mapTransferMethod: ({
    wallet,
    secretKey,
    ...input
  }: TransferInput & { wallet: ReturnType<typeof getWallet>; secretKey: Uint8Array }): string =>
    wallet.transfer({ secretKey, ...TonTxMapper.mapTransferParams(input) }),
};

export const TonSdkTxMapper = {
  /** Cards need an amount to display, even when the whole balance is sent. */
  mapTransferTransaction({ toAddress, amount, fee, memoOrTag, isMax = false }: TonRawData): TonTransfer {
    return {
      toAddress: getTonAddress(toAddress, fee?.revealed),
      amount: toNanoton(amount),
      sendMode: TonTxMapper.mapSendMode(isMax, false),
      seqno: fee?.seqno ?? 0,
      payload: memoOrTag === undefined ? undefined : String(memoOrTag),
      expireAt: TonTxMapper.mapExpireAt(),
    };
  },

  mapOrder({ tokenInfo, amount, toAddress, fromAddress, memoOrTag }: TonRawData): TokenOrder {
    const { decimals } = ObjectUtils.checkNotNil(
      tokenInfo,
      'TonSdkTxMapper.mapTransferTokenTransaction tokenInfo not found.',
    );
    return {
      jettonAmount: amountToTokenUnit(amount, decimals),
      toAddress,
      forwardAmount: toNanoton(TonTxMapper.TOKEN_TRANSFER_FORWARD_AMOUNT),
      forwardPayload: memoOrTag === undefined ? undefined : String(memoOrTag),
      responseAddress: fromAddress,
    };
  },

  mapTransferTokenTransaction(rawData: TonRawData, fromTokenAccount: string): TonTokenTransfer {
    const payload = TonSdkTxMapper.mapOrder(rawData);
    return {
      payload,
      toAddress: getTonAddress(fromTokenAccount, TonTxMapper.IS_TOKEN_TRANSFER_BOUNCEABLE),
      amount: toNanoton(TonTxMapper.TOKEN_TRANSFER_ATTACHED_AMOUNT),
      sendMode: TonTxMapper.mapSendMode(false, true),
      seqno: rawData.fee?.seqno ?? 0,
      expireAt: TonTxMapper.mapExpireAt(),
      tokenInfo: TonSdkTxMapper.mapSdkTokenInfo(rawData.tokenInfo as RawDataTokenInfo),
    };
  },

  mapSdkTokenInfo: ({ symbol, contractAddress, decimals }: RawDataTokenInfo): TonTokenInfo => ({
    symbol,
    address: contractAddress,
    decimals,
  }),
};

/** Undefined for TON itself. */
export function createTonTokenTransferForSigning(rawData: TonRawData): TonTokenTransferInfo | undefined {
  const { fromTokenAccount } = rawData.fee?.transferTokenInfo ?? {};
  if (!fromTokenAccount) return undefined;
  return { fromTokenAccount, payload: toOrder(TonSdkTxMapper.mapOrder(rawData)) };
}
