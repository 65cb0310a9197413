/** The types of the energy rental. Amounts are plain decimal texts, in units of the coin that pays. */
import type { Trc20TxFee } from '@/chains/tron/tronWebClient';
import type { CoinType } from '@/coins/coinType.table';
import type { OrderReply } from './tronifyClient';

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

/** What the form shows below its fields. */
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
    /** The fee that is asked. */
    readonly fee: string,
  ) {
    super(message);
  }
}

/** The transfer's cost is unknown. */
export class TxFeeFetchError extends Error {
  override readonly name = 'TxFeeFetchError';
}

/** The TRX burnt for the size of the rental's payment and of the transfer. */
export interface BandwidthEstimate {
  firstTxBandwidthFee: string;
  secondTxBandwidthFee: string;
}

/** The transfer's cost without rented energy. */
export type Trc20TxFeeInfo = Trc20TxFee;

export interface RentalPreorder {
  fee: string;
  requestEnergy: number;
  /** What has to come: a payment in USDT needs energy, too. */
  neededEnergy: number;
  /** TRX bought with the energy, for accounts that have almost none. */
  requestExtraTrx?: string;
  /** Paid in TRX, even if the energy is paid otherwise. */
  bandwidthEstimate?: BandwidthEstimate;
}

export interface PreorderResult {
  status: PreorderStatus;
  /** Read from the network: not every wallet with a Tron token also has TRX in its list. */
  trxBalance?: string;
  /** Read from the network, too: that of a coin which was just added isn't stored yet. */
  usdtBalance?: string;
  trxFeeInfo?: Trc20TxFeeInfo;
  trxPreorder?: RentalPreorder;
  usdtPreorder?: RentalPreorder;
  failure?: Error;
}

/** An order. Its payment is signed here and broadcast by the service. */
export interface TronifyOrder {
  orderId: string;
  /** The coin that pays: TRX or USDT. */
  coinType: CoinType;
  /** The payment, as it stands in the bytes to sign. */
  tronSendData: { amount: string; to: string; coinType: CoinType };
  tronFee: {
    refBlockBytes: string;
    refBlockHash: string;
    timestamp: number;
    expiration: number;
    /** In sun. */
    feeLimit?: number;
  };
  fullTransaction: OrderReply['transaction'];
  pledgeEnergy: number;
  requestExtraTrx?: string;
  bandwidthEstimate?: BandwidthEstimate;
  trxFeeInfo?: Trc20TxFeeInfo;
}

/** The transfer that the form is for. */
export interface RentalSendData {
  coinType: CoinType;
  fromAddress: { address: string; balance: string };
  toAddress: string;
  amount: string;
}
