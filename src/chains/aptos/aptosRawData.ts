import type { AptosTransaction } from 'coin-packages/aptos/transaction';
import { moveDecimal } from '@/coins/units';
import { networkNow } from '@/services/backend/networkTime';
import { BigNumber } from '@/utils/decimal';
import type { RawData, SignRequest, TxFee } from '../wallet/rawData';

/** The amount is in APT. */
export interface AptosFee extends TxFee {
  /** The maximum gas units. */
  gasLimit: string | number;
  chainId: number;
  /** The sender's next sequence number. */
  sequenceNumber: string;
}

export interface AptosRawData extends RawData {
  fee?: Partial<AptosFee>;
}

export type AptosSignRequest = SignRequest<AptosRawData>;

export const DECIMALS = 8;
/** Counted from signing. People compare an address of 64 digits with the card's meanwhile. */
export const EXPIRATION_SECONDS = 180;

interface Transfer extends Pick<AptosFee, 'gasLimit' | 'chainId' | 'sequenceNumber'> {
  fromAddress: string;
  toAddress: string;
  /** In APT, as the fee. */
  amount: string;
  txFee: string;
}

export const AptosTransferMapper = {
  getGasPrice: (txFee: string, gasLimit: string | number): string =>
    BigNumber.max(new BigNumber(moveDecimal(txFee, DECIMALS)).div(gasLimit), 1).toFixed(
      0,
      BigNumber.ROUND_HALF_UP,
    ),

  /** The fee in APT after rounding the gas price to a whole number. This is what gets signed. */
  getHighestFee: (txFee: string, gasLimit: string | number): string =>
    moveDecimal(
      new BigNumber(AptosTransferMapper.getGasPrice(txFee, gasLimit)).times(gasLimit).toFixed(),
      -DECIMALS,
    ),

  getExpiration: (): string => String(Math.floor(networkNow() / 1000) + EXPIRATION_SECONDS),

  mapTransaction: (transfer: Transfer): AptosTransaction => ({
    gasLimit: transfer.gasLimit,
    gasPrice: AptosTransferMapper.getGasPrice(transfer.txFee, transfer.gasLimit),
    amount: moveDecimal(transfer.amount, DECIMALS),
    receiver: transfer.toAddress,
    sender: transfer.fromAddress,
    sequence: transfer.sequenceNumber,
    expiration: AptosTransferMapper.getExpiration(),
    chainId: transfer.chainId,
  }),
};
