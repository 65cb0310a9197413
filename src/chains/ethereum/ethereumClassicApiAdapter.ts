import { getApiCoinSymbol } from '@/coins/backendSymbols';
import { CoinType } from '@/coins/coinType.table';
import { numberStringToHex } from '@/coins/units';
import { queryEstimatedGas, sendTransaction } from '@/services/backend/transactionParameters';
import { TxType } from '@/services/backend/txType.table';
import { BaseApiAdapter } from '../wallet/apiAdapter';
import type { RawData, TxFee } from '../wallet/rawData';
import { calculateFeeToETH } from './feeData';

/** Unlike on other EVM chains, the nonce is a decimal text. */
export interface EthereumClassicFee extends TxFee {
  gasLimit: string;
  gasPrice: string;
  nonce: string;
}

const queryGas = (from: string, to: string | undefined, amount: string | undefined, coinType: CoinType) =>
  queryEstimatedGas({
    type: TxType.transfer,
    tx: { from, to, amount },
    coinSymbol: getApiCoinSymbol(CoinType.ETC),
    coinType,
  });

export async function estimateGasForTransfer(from: string, to: string, amount: string, coinType: CoinType) {
  const { gas, gasPrice, nonce } = await queryGas(from, to, amount, coinType);
  return { gas: String(gas), gasPrice: String(gasPrice), nonce: String(nonce) };
}

/** Hexadecimal, without "0x". */
export async function getNonce(from: string): Promise<string> {
  const { nonce } = await queryGas(from, undefined, undefined, CoinType.ETC);
  return numberStringToHex(String(nonce));
}

/** The cards' Ethereum Classic asks the maker's backend for everything. */
export class EthereumClassicApiAdapter extends BaseApiAdapter {
  constructor() {
    super(CoinType.ETC);
  }

  async estimateTxFee({ fromAddress, toAddress, amount }: RawData): Promise<EthereumClassicFee> {
    const { gas, gasPrice, nonce } = await estimateGasForTransfer(
      fromAddress,
      toAddress,
      amount,
      this.mainCoinType,
    );
    return {
      gasLimit: gas,
      gasPrice,
      nonce,
      amount: calculateFeeToETH({ gas, gasPrice }),
      symbol: await this.getSymbol(),
    };
  }

  sendTransaction({ fromAddress }: RawData, signedTx: string): Promise<string> {
    return sendTransaction({ coinSymbol: getApiCoinSymbol(CoinType.ETC), fromAddress, signedTx });
  }
}
