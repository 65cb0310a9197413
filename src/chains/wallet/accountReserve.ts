import { isToken } from '@/coins/coinType';
import { BigNumber } from '@/utils/decimal';
import { BaseApiAdapter } from './apiAdapter';
import type { RawData, TxFee } from './rawData';
import { FromMinCoinBalanceNotEnoughError } from './validation';

export interface ReservingFee extends TxFee {
  /** The account's minimum balance, in coin units. It grows with each object that the account owns on the ledger. */
  reserve?: string;
}

type Request = RawData & { fee?: Partial<ReservingFee> };

/** For networks whose accounts have a minimum balance of their own (XRP Ledger, Stellar). */
export abstract class ReservingApiAdapter extends BaseApiAdapter {
  override canCoinBalanceBeZero(): boolean {
    return false;
  }

  override async estimateMaxAmount(
    rawData: Request,
    { fromBalance }: { fromBalance: string },
  ): Promise<string> {
    if (isToken(rawData.coinType)) return fromBalance;
    const { reserve = this.getMinCoinStandard(), amount = '0' } = rawData.fee ?? {};
    return BigNumber.max(new BigNumber(fromBalance).minus(reserve).minus(amount), 0).toFixed();
  }

  override async validateBalanceEnoughForFee(args: {
    rawData: Request;
    coinBalance: string;
    coinAmount: string;
    fee: string;
  }): Promise<void> {
    const { rawData, coinBalance, coinAmount, fee } = args;
    const reserve = new BigNumber(rawData.fee?.reserve ?? 0);
    // The fee may be paid from the reserve, the amount may not. Whoever sends everything lacks far more than the fee.
    const isEnough = new BigNumber(coinBalance).minus(coinAmount).minus(fee).gte(reserve);
    if (!isEnough && reserve.gt(0) && new BigNumber(coinAmount).gt(0))
      throw new FromMinCoinBalanceNotEnoughError(
        `validateBalanceEnoughForFee >>> the account keeps ${reserve.toFixed()}`,
        this.mainCoinType,
        reserve,
        fee,
      );
    await super.validateBalanceEnoughForFee(args);
  }
}
