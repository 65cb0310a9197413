/*
 * Picks the amount to report for a sent Ethereum transaction: staking, unstaking and withdrawal
 * actions take their own figure from displayInfo, and the passed amount stands in when that figure
 * is null or undefined or the action is another one.
 */
import { DefaultEventAdapter } from '../wallet/eventAdapter';
import { EthActionType, type EvmRawData } from './evmRawData';

export class EthereumEventAdapter extends DefaultEventAdapter {
  override getTxSentAmount({ displayInfo }: EvmRawData, amount: string): string {
    switch (displayInfo?.actionType) {
      case EthActionType.Stake:
      case EthActionType.Deposit:
      case EthActionType.GauntletDeposit:
        return displayInfo.stakingAmount ?? amount;
      case EthActionType.Unstake:
        return displayInfo.unstakingAmount ?? amount;
      case EthActionType.Withdraw:
      case EthActionType.GauntletWithdraw:
      case EthActionType.GauntletRedeem:
      case EthActionType.Refund:
        return displayInfo.withdrawAmount ?? amount;
      default:
        return amount;
    }
  }
}
