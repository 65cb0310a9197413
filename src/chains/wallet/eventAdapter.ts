/*
 * Turns stake actions into the service actions they are tracked as, and gives the amount reported
 * as sent. Both are defaults: a subclass can override the table, the name used in the log, or the
 * methods.
 */
import type { RawData } from './rawData';
import { ServiceAction, StakeAction } from './stakeAction';

/** How a chain's transactions are tracked. */
export class DefaultEventAdapter {
  protected readonly name: string = 'DefaultEventAdapter';
  protected readonly serviceActions: Partial<Record<StakeAction, ServiceAction>> = {
    [StakeAction.Staking]: ServiceAction.NEW_STAKING,
    [StakeAction.Undelegating]: ServiceAction.UNSTAKING,
    [StakeAction.Withdrawing]: ServiceAction.WITHDRAW,
  };

  getServiceAction(stakeAction: StakeAction): ServiceAction {
    const action = this.serviceActions[stakeAction];
    // An action missing from the table is only logged.
    if (!action) console.log(`${this.name}.getServiceAction >>> unknown stakeAction is ${stakeAction}`);
    return action ?? ServiceAction.NONE;
  }

  getTxSentAmount(_rawData: RawData, amount: string): string {
    return amount;
  }
}
