import { isErc20Transfer } from 'coin-packages/ethereum/erc20';
import { getTokenAddress } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { weiToEth } from '@/coins/units';
import { ObjectUtils } from '@/utils/objects';
import { mapTransfer, type SendData } from '../wallet/sendData';
import { isEvmAddress } from './address';
import { ERC20DecodeUtils, ERC20EncodeUtils, isErc20Grant } from './erc20';
import { EthDataType, type EvmGas, type EvmRawData } from './evmRawData';
import { readQuantity, toCallData } from './rpcValues';

/** A transaction in JSON-RPC format; numbers are hexadecimal with "0x". */
export interface RpcTransaction {
  from?: string;
  to?: string;
  value?: string;
  data?: string;
  /** The newer name of `data`. */
  input?: string;
  gas?: string;
  gasPrice?: string;
  maxFeePerGas?: string;
  maxPriorityFeePerGas?: string;
  chainId?: string | number;
  /** Only for transactions of type 4 (EIP-7702). */
  authorizationList?: unknown;
  /** Only for transactions of type 3 (EIP-4844). */
  blobs?: unknown;
  blobVersionedHashes?: unknown;
}

/** Without these fields, the transaction would do something else than was requested. */
const UNSUPPORTED = ['authorizationList', 'blobs', 'blobVersionedHashes'] as const;

const isEmpty = (data?: string) => !data || data === '0x';

export const toTransactionType = (data?: string): EthDataType =>
  isEmpty(data) ? EthDataType.Transfer : EthDataType.SmartContract;

/** Throws when `data` and `input` differ: one could be shown, and the other one signed. */
function readCallData({ data, input }: RpcTransaction): string | undefined {
  const [first, second] = [toCallData(data), toCallData(input)];
  if (first !== undefined && second !== undefined && first !== second)
    throw new Error('EthRawDataMapper.mapFromRpcTransaction: data and input differ');
  const callData = first ?? second;
  requireReadable(callData);
  return callData;
}

/**
 * Old token contracts accept malformed calls that decoders reject, such as an address with dirty upper bytes. Their effect
 * couldn't be shown, so they are refused.
 */
function requireReadable(data?: string): void {
  if (isErc20Transfer(data)) ERC20DecodeUtils.decodeErc20Transfer(data ?? '');
  if (isErc20Grant(data)) ERC20DecodeUtils.decodeErc20Grant(data);
}

/** Also refuses one whose checksum doesn't fit: it has a typo. */
function requireAddress(to: unknown, caller: string): string {
  if (typeof to !== 'string' || !isEvmAddress(to)) throw new Error(`${caller}: to is no address`);
  return to;
}

export const EthRawDataMapper = {
  mapCoinRawDataFromSendData: (sendData: SendData): EvmRawData => ({
    ...mapTransfer(sendData),
    dataType: EthDataType.Transfer,
  }),

  /** A contract call with a value of 0. */
  mapTokenRawDataFromSendData(sendData: SendData): EvmRawData {
    const { coinType, toAddress, amount } = sendData;
    const decimals = ObjectUtils.checkNotNil(
      sendData.decimals,
      'mapTokenRawDataFromSendData >>> undefined decimals',
    );
    return {
      ...mapTransfer(sendData),
      dataType: EthDataType.SmartContract,
      toAddress: getTokenAddress(coinType),
      amount: '0',
      data: ERC20EncodeUtils.encodeTokenTransfer(coinType, toAddress, amount, decimals),
    };
  },

  mapFromRpcTransaction(
    index: number,
    transaction: RpcTransaction,
    coinType: CoinType,
    waitForTransactionConfirmed?: boolean,
  ): EvmRawData {
    const { from, to, value, gas, gasPrice, maxFeePerGas, maxPriorityFeePerGas, chainId } = transaction;
    const caller = 'EthRawDataMapper.mapFromRpcTransaction';
    const unsupported = UNSUPPORTED.find(name => transaction[name]);
    if (unsupported) throw new Error(`${caller}: ${unsupported} is not supported`);
    const data = readCallData(transaction);
    return {
      fromAddress: ObjectUtils.checkNotNull(from, `${caller}: from is null`),
      toAddress: requireAddress(ObjectUtils.checkNotNull(to, `${caller}: to is null`), caller),
      amount: EthRawDataMapper.mapAmount(value),
      data,
      dataType: toTransactionType(data),
      fee: EthRawDataMapper.mapEthFee(gas, gasPrice, maxFeePerGas, maxPriorityFeePerGas),
      index,
      waitForTransactionConfirmed,
      coinType,
      chainId: readQuantity(chainId, 'chainId'),
    };
  },

  /** The gas fields of the dApp; the estimate adds the missing ones. */
  mapEthFee: (
    gasLimit?: string,
    gasPrice?: string,
    maxFeePerGas?: string,
    maxPriorityFeePerGas?: string,
  ): EvmGas => ({
    gasLimit: readQuantity(gasLimit, 'gas'),
    gasPrice: readQuantity(gasPrice, 'gasPrice'),
    maxFeePerGas: readQuantity(maxFeePerGas, 'maxFeePerGas'),
    maxPriorityFeePerGas: readQuantity(maxPriorityFeePerGas, 'maxPriorityFeePerGas'),
  }),

  /** In ether. */
  mapAmount: (hexValue?: string): string =>
    weiToEth(isEmpty(hexValue) ? '0' : (readQuantity(hexValue, 'value') ?? '0')),
};
