/** Turns QR code requests of watch-only wallets into signing requests. */
import { getTokenType, isCustomEvm } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { moveDecimal, removeHex0x } from '@/coins/units';
import { BigNumber } from '@/utils/decimal';
import type { RawData, TxFee } from '../wallet/rawData';
import { toTypedDataText } from './dappRequests';
import { toTransactionType } from './ethRawDataMapper';
import { getEvmConfig } from './evmConfig';
import { EthDataType, type EvmFee, type EvmRawData } from './evmRawData';
import { calculateFeeToETH } from './feeData';
import { readQuantity, toCallData } from './rpcValues';

/**
 * Both transaction kinds go through the same mapping, so the gas fields of a request, and not this
 * value, decide which price counts.
 */
export enum DataType {
  transaction = 'transaction',
  /** For EIP-1559 transactions. */
  typedTransaction = 'typedTransaction',
  personalMessage = 'personalMessage',
  typedData = 'typedData',
}

type Numeric = string | number;

/**
 * A legacy transaction brings gasPrice, an EIP-1559 one gasFeeCap with gasTipCap. Values may be
 * numbers, decimal text or hexadecimal text with "0x"; toInteger brings them to one form.
 */
interface QrGas {
  gasLimit: Numeric;
  gasPrice?: Numeric;
  gasFeeCap?: Numeric;
  gasTipCap?: Numeric;
}

/** A decoded request. */
export interface TxData extends Partial<QrGas> {
  dataType: DataType;
  fromAddress: string;
  fromAddressIndex: number;
  toAddress?: string;
  coinType: CoinType;
  /** Hexadecimal. */
  nonce?: string;
  /** In wei, hexadecimal with or without "0x". */
  value?: string;
  /** Call data, a message, or typed data. */
  data?: string | object;
}

/**
 * A missing value, '' and a bare '0x' all become '0x0', so that an absent amount counts as zero.
 * Both '10' and '0x10' become '0x10'.
 */
const toHex = (value = '0') => `0x${removeHex0x(value) || '0'}`;

function toInteger(value: Numeric | undefined, name: string): string | undefined {
  const text = readQuantity(value, name);
  // Absent stays undefined, so optional gas fields remain optional. Anything else becomes plain
  // decimal text without an exponent: '0x5208' gives '21000'.
  return text && new BigNumber(text).toFixed();
}

/**
 * '0x' is how empty call data is written, so it counts as none.
 */
export const withoutData = (data?: unknown): boolean => !data || data === '0x';

export const isTransactionTxData = ({ dataType }: TxData): boolean =>
  dataType === DataType.transaction || dataType === DataType.typedTransaction;

/**
 * The value is in the smallest unit: '0xde0b6b3a7640000' is 10^18, which makes 1 with 18 decimals.
 */
export const calculateAmount = (hexValue: string | undefined, decimals: number): string =>
  moveDecimal(toHex(hexValue), -decimals);

/** The maximum cost of the transaction, in ether with 8 decimals. */
export function calculateETHFee({ gasLimit, gasPrice, gasFeeCap, gasTipCap }: QrGas): string {
  // The cap already includes the tip, so nothing is added to it. If either of the two is missing,
  // gasPrice is used, and zero without that one.
  const price = gasFeeCap && gasTipCap ? gasFeeCap : gasPrice;
  const fee = calculateFeeToETH({ gas: String(gasLimit), gasPrice: String(price ?? 0) });
  // 21000 gas at 30 gwei is shown as 0.00063000.
  return new BigNumber(fee).toFixed(8, BigNumber.ROUND_HALF_UP);
}

/** For screens that show the coin of a scanned request before it is signed. */
export function getCoinInfoByTxData(txData: TxData): { coinType: CoinType; tokenAddress?: string } {
  // Messages and typed data move no coin, so they are shown under ETH, whichever chain the request
  // names.
  if (!isTransactionTxData(txData)) return { coinType: CoinType.ETH };
  const { coinType, data, toAddress = '' } = txData;
  // A plain payment moves the coin of the chain. With call data, the called address is taken as
  // the token's contract.
  if (withoutData(data)) return { coinType };
  return { coinType: getTokenType(coinType, toAddress), tokenAddress: toAddress };
}

/** The node URL of a custom network may be missing. */
export const isRpcUrlAvailable = (coinType: CoinType): boolean =>
  !isCustomEvm(coinType) || !!getEvmConfig(coinType)?.rpcUrl;

export const RawDataMapper = {
  /** Without its source, a request would look like the user's own payment. */
  mapFromTxData(txData: TxData, qrHotWalletSource: string, blindSigning?: boolean): EvmRawData {
    switch (txData.dataType) {
      case DataType.transaction:
      case DataType.typedTransaction:
        return RawDataMapper.mapFromCommonTxData(txData, qrHotWalletSource, blindSigning);
      case DataType.personalMessage:
        return RawDataMapper.mapFromPersonalSignTxData(txData, qrHotWalletSource);
      case DataType.typedData:
        return RawDataMapper.mapFromSignTypeTxData(txData, qrHotWalletSource);
      // The request is decoded from outside, so at run time its type may be none of the enum's
      // values.
      default:
        throw new Error(`Unsupported data type: ${txData.dataType}`);
    }
  },

  mapFromCommonTxData(txData: TxData, qrHotWalletSource?: string, blindSigning?: boolean): EvmRawData {
    const { fromAddress, fromAddressIndex, toAddress = '', nonce, value, coinType, gasLimit } = txData;
    // TxData leaves all gas fields optional, but mapEthFee needs a limit. The check also narrows
    // the type for the call below.
    if (gasLimit === undefined)
      throw new Error('RawDataMapper.mapFromCommonTxData >>> gasLimit is undefined');
    // Normalized before anything uses it, so that the data in the result and the transaction type
    // chosen from it rest on the same text. Odd digits or text without "0x" throw here.
    const data = toCallData(txData.data as string | undefined);
    return {
      fromAddress,
      index: fromAddressIndex,
      toAddress,
      fee: RawDataMapper.mapEthFee(nonce, { ...txData, gasLimit }),
      data,
      amount: calculateAmount(value, 18),
      dataType: toTransactionType(data),
      qrHotWalletSource,
      blindSigning,
      coinType,
    };
  },

  // The message is passed on as it came, because it may be plain text, which toCallData would
  // refuse.
  mapFromPersonalSignTxData: (
    { fromAddress, fromAddressIndex, toAddress = '', data, coinType }: TxData,
    qrHotWalletSource?: string,
  ): EvmRawData => ({
    fromAddress,
    index: fromAddressIndex,
    toAddress,
    data: data as string,
    amount: '0',
    dataType: EthDataType.Message,
    qrHotWalletSource,
    coinType,
  }),

  // Typed data may arrive as an object or as text; toTypedDataText makes text of it. No recipient
  // is taken over.
  mapFromSignTypeTxData: (
    { fromAddress, fromAddressIndex, data, coinType }: TxData,
    qrHotWalletSource?: string,
  ): EvmRawData => ({
    fromAddress,
    index: fromAddressIndex,
    toAddress: '',
    data: toTypedDataText(data),
    amount: '0',
    dataType: EthDataType.TypedData,
    qrHotWalletSource,
    coinType,
  }),

  // The nonce only loses its prefix and keeps its base: '0x10' becomes '10' and still means
  // sixteen. The gas values turn decimal, so the two notations stand side by side in one fee.
  mapEthFee: (nonceHex: string | undefined, gas: QrGas): Partial<EvmFee> => ({
    nonce: nonceHex === undefined ? undefined : removeHex0x(nonceHex),
    gasLimit: toInteger(gas.gasLimit, 'gasLimit'),
    gasPrice: toInteger(gas.gasPrice, 'gasPrice'),
    maxFeePerGas: toInteger(gas.gasFeeCap, 'gasFeeCap'),
    maxPriorityFeePerGas: toInteger(gas.gasTipCap, 'gasTipCap'),
    amount: calculateETHFee(gas),
  }),

  /** Applies an edited fee. */
  fromRawDataAndFeeInfo: <Data extends RawData>(
    _coinType: CoinType,
    rawData: Data,
    fee: Partial<TxFee>,
    _feeInfo?: unknown,
  ): Data => ({ ...rawData, fee }),
};
