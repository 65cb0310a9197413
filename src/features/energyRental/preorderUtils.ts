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

  /** If the costs are equal, the simplest method is selected. Without prices, no energy is rented. */
  preselectPaymentMethod({
    preorderResult,
    trxUsdPrice = '0',
    usdtUsdPrice = '1',
    hasAddedUsdt,
  }: Offers): PaymentMethod {
    if (preorderResult?.status !== PreorderStatus.Available) return PaymentMethod.TRX;
    const { trxFeeInfo, trxPreorder, usdtPreorder } = preorderResult;
    const inDollars = (price: string, ...amounts: (string | undefined)[]): number =>
      BigNumber.sum(0, ...amounts.map(amount => amount ?? Number.POSITIVE_INFINITY))
        .times(price)
        .toNumber();
    const bandwidth = trxPreorder?.bandwidthEstimate;
    const costs: [PaymentMethod, number][] = [
      [PaymentMethod.TRX, inDollars(trxUsdPrice, trxFeeInfo?.fee)],
      [
        PaymentMethod.RentEnergyWithTRX,
        inDollars(
          trxUsdPrice,
          trxPreorder?.fee,
          bandwidth?.firstTxBandwidthFee,
          bandwidth?.secondTxBandwidthFee,
        ),
      ],
    ];
    if (hasAddedUsdt)
      costs.push([PaymentMethod.RentEnergyWithUSDT, inDollars(usdtUsdPrice, usdtPreorder?.fee)]);
    const [[cheapest] = [PaymentMethod.TRX]] = costs.sort(([, a], [, b]) => a - b);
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
