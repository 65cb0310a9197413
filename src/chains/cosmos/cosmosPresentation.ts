/** How requests on the chains of the Cosmos family are presented. */
import { TRANSFER } from '../wallet/displayAdapter';
import { CardDisplayType, UiDisplayType } from '../wallet/kinds';
import type { Kinds } from '../wallet/presentation';
import { CosmosDataType, type CosmosRawData } from './cosmosRawData';

/**
 * Staking requests carry the validator in toAddress, so it is listed as such and not as a
 * recipient.
 */
const validators = ({ toAddress }: CosmosRawData) => [toAddress];

/**
 * Each staking kind shows the amount from its own field. CosmosRawDataUtils.getTxAmount makes the
 * same choice for fees and signing, so change both together, or another amount is shown than the
 * one signed.
 */
export const COSMOS_KINDS: Kinds<CosmosDataType, CosmosRawData> = {
  [CosmosDataType.transfer]: TRANSFER,
  [CosmosDataType.delegate]: {
    ui: UiDisplayType.Stake,
    card: CardDisplayType.Delegate,
    amount: ({ amount }) => amount,
    validators,
  },
  [CosmosDataType.undelegate]: {
    ui: UiDisplayType.Unstake,
    card: CardDisplayType.Undelegate,
    // The plain amount may be empty here: unstaking 25 sets unbondingAmount to "25".
    amount: ({ unbondingAmount }) => unbondingAmount,
    validators,
  },
  // Withdraws the reward. Unstaked coins are returned automatically.
  [CosmosDataType.withdraw]: {
    ui: UiDisplayType.ClaimReward,
    card: CardDisplayType.Reward,
    amount: ({ withdrawAmount }) => withdrawAmount,
    validators,
  },
};
