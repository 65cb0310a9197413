/** Turns a send form into the request that a chain signs. */
import type { AddressEntity } from '@/coins/addressEntity';
import { isToken } from '@/coins/coinType';
import type { WalletDTO } from '@/database/wallets/walletDTO';
import { BigNumber } from '@/utils/decimal';
import { findChain } from './chains';
import type { RawData, TxFee } from './wallet/rawData';
import { DefaultRawDataMapper, type SendData } from './wallet/sendData';

export interface SendingInput
  extends Omit<SendData, 'amount' | 'selectedAddress' | 'estimatedFee' | 'symbol' | 'decimals'> {
  /** In units of the coin type. */
  amount: BigNumber | string;
  selectedAddress: AddressEntity;
  walletEntity: Pick<WalletDTO, 'symbol' | 'decimals'>;
  fee?: Partial<TxFee>;
}

export function createRawDataForSending({ amount, walletEntity, fee, ...rest }: SendingInput): RawData {
  // Only if the fee is paid in the same coin: the whole balance of a token is an ordinary amount.
  const isMax = rest.isMax && !isToken(rest.coinType);
  const { symbol, decimals } = walletEntity;
  const text = amount instanceof BigNumber ? amount.toFixed() : amount;
  const map = findChain(rest.coinType)?.mapTransfer ?? DefaultRawDataMapper.mapRawDataFromSendData;
  return map({ ...rest, isMax, amount: text, estimatedFee: fee, symbol, decimals });
}
