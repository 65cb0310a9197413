/** Calculates how much energy to rent and which payment method is the cheapest. */
import { CoinType } from '@/coins/coinType.table';
import { PaymentMethod, type PreorderResult, PreorderStatus } from '@/services/energyRental/records';
import type { TextKey } from '@/ui/i18n/translations';
import { BigNumber } from '@/utils/decimal';
import { ObjectUtils } from '@/utils/objects';

interface EnergyNeed {
  accountOwnEnergy: number;
  txCostEnergy: number;
}

/** Others use the contract meanwhile, so it may need slightly more energy than in the simulation. */
export const ENERGY_MARGIN = 1000;
/** In TRX. Enough for the bandwidth of both transactions. */
const ENOUGH_TRX = '0.8';

interface Offers {
  preorderResult?: PreorderResult;
  trxUsdPrice?: string;
  usdtUsdPrice?: string;
  hasAddedUsdt: boolean;
}

export const PreorderUtils = {
  canShowRentalInfo: ({ accountOwnEnergy, txCostEnergy }: EnergyNeed): boolean =>
    accountOwnEnergy < txCostEnergy,

  calculateNeededEnergy: ({
    accountOwnEnergy,
    txCostEnergy,
    lowEnergyCanBuy,
  }: EnergyNeed & { lowEnergyCanBuy: number }): number =>
    accountOwnEnergy >= txCostEnergy
      ? 0
      : Math.max(txCostEnergy - accountOwnEnergy + ENERGY_MARGIN, lowEnergyCanBuy),

  calculateNeededExtraTrx: (input: { trxBalance: string; lowTrxCanBuy: string }): string =>
    new BigNumber(input.trxBalance || 0).gte(ENOUGH_TRX) ? '0' : input.lowTrxCanBuy,

  /** If the costs are equal, the simplest method is selected. Without prices, it is one in TRX. */
  preselectPaymentMethod({
    preorderResult,
    trxUsdPrice = '0',
    usdtUsdPrice = '1',
    hasAddedUsdt,
  }: Offers): PaymentMethod {
    if (preorderResult?.status !== PreorderStatus.Available) return PaymentMethod.TRX;
    const { trxFeeInfo, trxPreorder, usdtPreorder } = preorderResult;
    const sum = (...amounts: (string | undefined)[]): BigNumber =>
      BigNumber.sum(0, ...amounts.map(amount => amount ?? Number.POSITIVE_INFINITY));
    const bandwidth = trxPreorder?.bandwidthEstimate;
    const inTrx: [PaymentMethod, BigNumber][] = [
      [PaymentMethod.TRX, sum(trxFeeInfo?.fee)],
      [
        PaymentMethod.RentEnergyWithTRX,
        sum(trxPreorder?.fee, bandwidth?.firstTxBandwidthFee, bandwidth?.secondTxBandwidthFee),
      ],
    ];
    // Infinite if the price of TRX is unknown.
    const fromUsdt = sum(usdtPreorder?.fee).times(usdtUsdPrice).div(trxUsdPrice);
    if (hasAddedUsdt) inTrx.push([PaymentMethod.RentEnergyWithUSDT, fromUsdt]);
    const [[cheapest] = [PaymentMethod.TRX]] = inTrx.sort(([, a], [, b]) => a.comparedTo(b) ?? 0);
    return cheapest;
  },
};

/** Converts between the options on the screen and the payment method. */
export const TronifyUiMapper = {
  getPaymentMethod(coinType: CoinType, isRentEnergyEnabled: boolean): PaymentMethod {
    if (coinType === CoinType.TRX_USDT) return PaymentMethod.RentEnergyWithUSDT;
    return isRentEnergyEnabled ? PaymentMethod.RentEnergyWithTRX : PaymentMethod.TRX;
  },

  parsePaymentMethod: (method: PaymentMethod): { coinType: CoinType } => ({
    coinType: method === PaymentMethod.RentEnergyWithUSDT ? CoinType.TRX_USDT : CoinType.TRX,
  }),

  /** Announces that renting needs two signatures. */
  mapButtonHeaderMessage: (method: PaymentMethod, result?: PreorderResult): TextKey | undefined =>
    result?.status === PreorderStatus.Available && method !== PaymentMethod.TRX
      ? 'rentEnergy_des_twoSignatures'
      : undefined,
};

/** The total fee of a payment method. Undefined if it isn't available. */
export function getTotalFee(method: PaymentMethod, result: PreorderResult | undefined): string | undefined {
  const { trxFeeInfo, trxPreorder, usdtPreorder } = result ?? {};
  switch (method) {
    case PaymentMethod.TRX:
      return trxFeeInfo?.fee;
    case PaymentMethod.RentEnergyWithUSDT:
      return usdtPreorder?.fee;
    case PaymentMethod.RentEnergyWithTRX: {
      if (!trxPreorder) return undefined;
      const { firstTxBandwidthFee, secondTxBandwidthFee } = ObjectUtils.checkNotNull(
        trxPreorder.bandwidthEstimate,
        'preorderResult.trxPreorder.bandwidthEstimate cannot be null',
      );
      return BigNumber.sum(trxPreorder.fee, firstTxBandwidthFee, secondTxBandwidthFee).toFixed();
    }
  }
}
