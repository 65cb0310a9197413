import type { AddressEntity } from '@/coins/addressEntity';
import { getTokenAddress, isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import type { RawData, RawDataTokenInfo, TxFee, TxOrigin } from './rawData';

/** The input of a send form. */
export interface SendData {
  coinType: CoinType;
  /** In units of the coin type. */
  amount: string;
  selectedAddress: Pick<AddressEntity, 'index' | 'address' | 'keyId'>;
  toAddress: string;
  /** Used without another estimate. */
  estimatedFee?: Partial<TxFee>;
  memoOrTag?: string | number;
  symbol?: string;
  decimals?: number;
  isMax?: boolean;
  /** Whether the recipient's account exists (Solana), or the sender's key is published (Tezos). */
  isRevealed?: boolean;
  /** Bitcoin: doesn't spend outputs with inscriptions. */
  excludeInscription?: boolean;
  txOrigin?: TxOrigin;
}

/** Undefined for main coins. */
export function mapTokenInfo({
  coinType,
  symbol = '',
  decimals,
}: Pick<SendData, 'coinType' | 'symbol' | 'decimals'>): RawDataTokenInfo | undefined {
  if (!isToken(coinType)) return undefined;
  return { symbol, decimals: String(decimals), contractAddress: getTokenAddress(coinType) };
}

/** The fields that transfers on all chains have. */
export const mapTransfer = ({
  coinType,
  amount,
  selectedAddress,
  toAddress,
  estimatedFee,
  isMax,
}: SendData): RawData => ({
  coinType,
  index: selectedAddress.index,
  fromAddress: selectedAddress.address,
  toAddress,
  amount,
  fee: estimatedFee,
  isMax,
});

/** For chains without fields of their own. */
export const DefaultRawDataMapper = {
  mapRawDataFromSendData: (sendData: SendData): RawData => ({
    ...mapTransfer(sendData),
    memoOrTag: sendData.memoOrTag,
    tokenInfo: mapTokenInfo(sendData),
  }),
};
