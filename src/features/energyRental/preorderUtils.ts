/** Calculates how much energy to rent and which payment method is the cheapest. */
import { CoinType } from '@/coins/coinType.table';
import { PaymentMethod, type PreorderResult, PreorderStatus } from '@/services/energyRental/records';
import type { TextKey } from '@/ui/i18n/translations';
import { readDecimal } from '@/utils/amounts';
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
/** In USDT. A higher fee is only selected if it isn't far above what the transfer costs in TRX. */
const SMALL_FEE = 10;

interface Funds {
  /** What the address has, as far as that is known. */
  balances: Partial<Record<CoinType, string>>;
  sentCoinType: CoinType;
}

interface Offers {
  preorderResult?: PreorderResult;
  trxUsdPrice?: string;
  usdtUsdPrice?: string;
  hasAddedUsdt: boolean;
  /** Without them, the cheapest method is selected, even if the address can't pay it. */
  funds?: Funds;
}

/** Undefined if it is unknown. The typed amount doesn't count, because "Max" depends on the method. */
function canPay(
  method: PaymentMethod,
  result: PreorderResult,
  { balances, sentCoinType }: Funds,
): boolean | undefined {
  const { coinType } = TronifyUiMapper.parsePaymentMethod(method);
  const fee = getTotalFee(method, result);
  // If the fee took most of the sent token, "Max" would send next to nothing.
  const needed = fee && new BigNumber(fee).times(coinType === sentCoinType ? 2 : 1);
  return needed ? readDecimal(balances[coinType])?.gte(needed) : undefined;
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
    funds,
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
    const methods = inTrx.sort(([, a], [, b]) => a.comparedTo(b) ?? 0).map(([method]) => method);
    const [cheapest = PaymentMethod.TRX] = methods;
    if (!funds || canPay(cheapest, preorderResult, funds) !== false) return cheapest;
    const isFair = new BigNumber(usdtPreorder?.fee ?? 0).lte(SMALL_FEE)
      ? fromUsdt.isFinite()
      : fromUsdt.lte(sum(trxFeeInfo?.fee).times(2));
    const paidInTrx = methods.filter(method => method !== PaymentMethod.RentEnergyWithUSDT);
    const payable = (isFair ? methods : paidInTrx).find(method => canPay(method, preorderResult, funds));
    // If nothing can be paid, TRX is what can be received from here.
    return payable ?? paidInTrx[0] ?? cheapest;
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
