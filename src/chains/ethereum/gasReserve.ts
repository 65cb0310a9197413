import { TxOrigin } from '../wallet/rawData';
import { EthActionType, EthDataType, type EvmRawData } from './evmRawData';

/** Of the pools that ether is staked in. */
const POOL_CALLS: readonly (EthActionType | undefined)[] = [
  EthActionType.Stake,
  EthActionType.Unstake,
  EthActionType.Withdraw,
];

/**
 * The factor for a call that others can make dearer by using the same contract before it is mined. It is a wish: the call is
 * made without it if the balance doesn't cover it. What names its gas keeps that, and vaults have a factor of their own.
 */
export function findGasReserve(rawData: EvmRawData): number {
  const { dataType, txOrigin, dappInfo, displayInfo, gasMultiplier, fee } = rawData;
  if (dataType !== EthDataType.SmartContract || gasMultiplier) return 1;
  if (txOrigin === TxOrigin.Order) return 1.25;
  return !fee?.gasLimit && (dappInfo || POOL_CALLS.includes(displayInfo?.actionType)) ? 1.5 : 1;
}
