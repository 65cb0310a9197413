/** Turns a send form into the request that a chain signs. */
import { bech32, bech32m } from '@scure/base';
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

const isBech32 = (address: string): boolean =>
  !!(bech32.decodeUnsafe(address, false) ?? bech32m.decodeUnsafe(address, false));

/** Hexadecimal accounts, and whatever has "0X" in front, as QR codes in capitals do. */
const CAPITAL_HEX = /^(0x[\da-fA-F]{64}|0X[\dA-F]+)$/;

/** These addresses mean the same in capitals. Cards, nodes and explorers write them in small letters. */
const toUsualCase = (address: string): string =>
  CAPITAL_HEX.test(address) || isBech32(address) ? address.toLowerCase() : address;

export function createRawDataForSending({ amount, walletEntity, fee, ...form }: SendingInput): RawData {
  const rest = { ...form, toAddress: toUsualCase(form.toAddress) };
  // Only if the fee is paid in the same coin: the whole balance of a token is an ordinary amount.
  const isMax = rest.isMax && !isToken(rest.coinType);
  const { symbol, decimals } = walletEntity;
  const text = amount instanceof BigNumber ? amount.toFixed() : amount;
  const map = findChain(rest.coinType)?.mapTransfer ?? DefaultRawDataMapper.mapRawDataFromSendData;
  return map({ ...rest, isMax, amount: text, estimatedFee: fee, symbol, decimals });
}
