import type { RawData } from './rawData';
import { ServiceAction, StakeAction } from './stakeAction';

const SERVICE_ACTIONS: Partial<Record<StakeAction, ServiceAction>> = {
  [StakeAction.Staking]: ServiceAction.NEW_STAKING,
  [StakeAction.Undelegating]: ServiceAction.UNSTAKING,
  [StakeAction.Withdrawing]: ServiceAction.WITHDRAW,
};

/** What event tracking says of a chain's transactions. */
export class DefaultEventAdapter {
  getServiceAction(stakeAction: StakeAction): ServiceAction {
    const action = SERVICE_ACTIONS[stakeAction];
    if (!action)
      console.log(`DefaultEventAdapter.getServiceAction >>> unknown stakeAction is ${stakeAction}`);
    return action ?? ServiceAction.NONE;
  }

  getTxSentAmount(_rawData: RawData, amount: string): string {
    return amount;
  }
}
