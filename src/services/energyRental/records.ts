/** What is said of rented energy. Amounts are plain decimal texts, in units of the coin that pays. */
import * as v from 'valibot';
import type { Trc20TxFee } from '@/chains/tron/tronWebClient';
import type { CoinType } from '@/coins/coinType.table';
import { amount, figure, id, maybe, type Read } from '@/utils/schema';

/** How the energy of a token transfer is paid. */
export enum PaymentMethod {
  RentEnergyWithTRX = 'RentEnergyWithTRX',
  RentEnergyWithUSDT = 'RentEnergyWithUSDT',
  /** Nothing is rented: the transfer burns TRX. */
  TRX = 'TRX',
}

export enum PreorderStatus {
  /** The account has enough energy of its own. */
  NotRequired = 'NotRequired',
  ServiceUnavailable = 'ServiceUnavailable',
  Available = 'Available',
}

export enum PayFeeStatus {
  RentEnergyDisabled = 'RentEnergyDisabled',
  RentEnergyEnabled = 'RentEnergyEnabled',
  TxFeeEstimateFailed = 'TxFeeEstimateFailed',
  BalanceNotEnough = 'BalanceNotEnough',
}

/** What stands below the form. */
export enum UiState {
  Hidden = 'Hidden',
  Loading = 'Loading',
  Shown = 'Shown',
  EnergySufficient = 'EnergySufficient',
}

export class BalanceNotEnoughError extends Error {
  override readonly name = 'BalanceNotEnoughError';

  constructor(
    message: string,
    readonly coinType: CoinType,
    /** What is told. */
    readonly fee: string,
  ) {
    super(message);
  }
}

/** Nobody knows what the transfer costs. */
export class TxFeeFetchError extends Error {
  override readonly name = 'TxFeeFetchError';
}

/** TRX that the bytes of the rental's payment and of the transfer burn. */
export interface BandwidthEstimate {
  firstTxBandwidthFee: string;
  secondTxBandwidthFee: string;
}

/** What a transfer costs without rented energy. */
export type Trc20TxFeeInfo = Trc20TxFee;

export interface RentalPreorder {
  fee: string;
  requestEnergy: number;
  /** TRX that are bought along, for an account that has hardly any. */
  requestExtraTrx?: string;
  /** Burnt in TRX, whatever pays for the energy. */
  bandwidthEstimate?: BandwidthEstimate;
}

export interface PreorderResult {
  status: PreorderStatus;
  /** As the network says it: not every wallet that has a token shows its chain's coin. */
  trxBalance?: string;
  trxFeeInfo?: Trc20TxFeeInfo;
  trxPreorder?: RentalPreorder;
  usdtPreorder?: RentalPreorder;
  error?: Error;
}

export const orderReply = v.object({
  orderId: id,
  tronSendData: v.object({ amount, to: v.string() }),
  tronFee: v.object({
    refBlockBytes: v.string(),
    refBlockHash: v.string(),
    timestamp: figure,
    expiration: figure,
    /** In sun. */
    feeLimit: maybe(figure),
  }),
  fullTransaction: v.object({ txID: v.string(), raw_data_hex: v.string() }),
  pledgeEnergy: figure,
  requestExtraTrx: maybe(amount),
});
/** As the service makes it. Its payment is signed here, and sent by the service. */
export type OrderReply = Read<typeof orderReply>;

export interface TronifyOrder extends Omit<OrderReply, 'tronSendData'> {
  /** What pays for it: TRX or USDT. */
  coinType: CoinType;
  tronSendData: { amount: string; to: string; coinType: CoinType };
  bandwidthEstimate?: BandwidthEstimate;
  trxFeeInfo?: Trc20TxFeeInfo;
}

/** What the form knows of a transfer. */
export interface RentalSendData {
  coinType: CoinType;
  fromAddress: { address: string; balance: string };
  toAddress: string;
  amount: string;
}
