import { isErc20Transfer } from 'coin-packages/ethereum/erc20';
import { getTokenAddress } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { weiToEth } from '@/coins/units';
import { ObjectUtils } from '@/utils/objects';
import { mapTransfer, type SendData } from '../wallet/sendData';
import { ERC20DecodeUtils, ERC20EncodeUtils, isErc20Grant } from './erc20';
import { EthDataType, type EvmGas, type EvmRawData } from './evmRawData';
import { readQuantity, toCallData } from './rpcValues';

/** A transaction as JSON-RPC writes it; numbers are hexadecimal with "0x". */
export interface RpcTransaction {
  from?: string;
  to?: string;
  value?: string;
  data?: string;
  /** The newer name of the same. */
  input?: string;
  gas?: string;
  gasPrice?: string;
  maxFeePerGas?: string;
  maxPriorityFeePerGas?: string;
  chainId?: string | number;
}

const isEmpty = (data?: string) => !data || data === '0x';

export const toTransactionType = (data?: string): EthDataType =>
  isEmpty(data) ? EthDataType.Transfer : EthDataType.SmartContract;

/** An application that names two different calls could show one and have the other signed. */
function readCallData({ data, input }: RpcTransaction): string | undefined {
  const [first, second] = [toCallData(data), toCallData(input)];
  if (first !== undefined && second !== undefined && first !== second)
    throw new Error('EthRawDataMapper.mapFromRpcTransaction: data and input differ');
  const callData = first ?? second;
  requireReadable(callData);
  return callData;
}

/**
 * Old token contracts carry out what no reader takes, such as an address with digits before it. Nobody could be shown
 * what such a call moves.
 */
function requireReadable(data?: string): void {
  if (isErc20Transfer(data)) ERC20DecodeUtils.decodeErc20Transfer(data ?? '');
  if (isErc20Grant(data)) ERC20DecodeUtils.decodeErc20Grant(data);
}

/** Of thousands of letters, it would push everything else out of sight. */
function requireAddress(to: unknown, caller: string): string {
  if (typeof to !== 'string' || !/^0x[\da-f]{40}$/i.test(to)) throw new Error(`${caller}: to is no address`);
  return to;
}

export const EthRawDataMapper = {
  mapCoinRawDataFromSendData: (sendData: SendData): EvmRawData => ({
    ...mapTransfer(sendData),
    dataType: EthDataType.Transfer,
  }),

  /** A call of the token's contract, which moves no ether. */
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

  /** What the application gives; the estimate fills in the rest. */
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
