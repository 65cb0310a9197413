import { getApiCoinSymbol } from '@/coins/backendSymbols';
import { CoinType } from '@/coins/coinType.table';
import { numberStringToHex } from '@/coins/units';
import { queryEstimatedGas } from '@/services/backend/transactionParameters';
import { TxType } from '@/services/backend/txType.table';
import type { EvmConfig } from '@/services/coins/evmNetworks';
import { type QDFlowType, WalletMode } from '@/utils/cardId';
import { broadcast } from '../wallet/broadcast';
import { EthereumApiAdapter, REFUSALS } from './ethereumApiAdapter';
import { EthDataType, type EvmFee, type EvmRawData, type EvmSignRequest } from './evmRawData';
import { calculateFeeToETH } from './feeData';

const queryGas = (from: string, to: string | undefined, amount: string | undefined, coinType: CoinType) =>
  queryEstimatedGas({
    type: TxType.transfer,
    tx: { from, to, amount },
    coinSymbol: getApiCoinSymbol(CoinType.ETC),
    coinType,
  });

export async function estimateGasForTransfer(from: string, to: string, amount: string, coinType: CoinType) {
  const { gas, gasPrice, nonce } = await queryGas(from, to, amount, coinType);
  if (!gas || !gasPrice) throw new Error(`estimateGasForTransfer >>> no gas for ${coinType}`);
  return { gas, gasPrice, nonce };
}

/** Hexadecimal, without "0x". */
export async function getNonce(from: string): Promise<string> {
  const { nonce } = await queryGas(from, undefined, undefined, CoinType.ETC);
  return numberStringToHex(nonce);
}

/** The cards' script only shows amount and recipient, so requests with call data are refused. */
export function requirePayment({ dataType, data }: EvmRawData): void {
  if (dataType !== EthDataType.Transfer || (data && data !== '0x'))
    throw new Error('Cards sign payments on Ethereum Classic, and nothing else.');
}

/**
 * Ethereum Classic on cards: fees and broadcasts go through the maker's backend. Unlike on other EVM chains, the nonce in
 * the fee is a decimal text.
 */
export class EthereumClassicApiAdapter extends EthereumApiAdapter {
  constructor(flow: QDFlowType, config: EvmConfig) {
    super(flow, config, WalletMode.Hardware);
  }

  override async estimateTxFee(rawData: EvmRawData): Promise<EvmFee> {
    requirePayment(rawData);
    const { fromAddress, toAddress, amount, fee } = rawData;
    // Keep it: the maximum amount was calculated with it.
    if (fee?.amount && fee.gasPrice && fee.gasLimit && fee.nonce && fee.symbol) return fee as EvmFee;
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
      isNonceEstimated: true,
      amount: calculateFeeToETH({ gas, gasPrice }),
      symbol: await this.getSymbol(),
    };
  }

  /** Updates the nonce: another payment may have been sent since the estimate. */
  override async enrichSignRequestBeforeSigning(request: EvmSignRequest): Promise<EvmSignRequest> {
    const { rawData } = request;
    const { fromAddress, fee } = rawData;
    if (!fee?.isNonceEstimated) return request;
    const nonce = await this.chooseNonce(fromAddress, async () =>
      Number.parseInt(await getNonce(fromAddress), 16),
    );
    return { ...request, rawData: { ...rawData, fee: { ...fee, nonce: String(nonce) } } };
  }

  override async sendTransaction(rawData: EvmRawData, signedTx: string): Promise<string> {
    await this.requireOwnPlace(rawData, signedTx);
    return broadcast(this.mainCoinType, rawData, signedTx, REFUSALS);
  }
}
