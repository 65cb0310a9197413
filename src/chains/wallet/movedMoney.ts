import type { MovedMoney } from '@/services/staking/sentMoney';
import { type AssetChange, AssetChangeType, TokenType } from './assetChange';

const {
  Send,
  Stake,
  Deposit,
  FreezeV2,
  Bond,
  BondExtra,
  GauntletDeposit,
  ClaimReward,
  Withdraw,
  TrxWithdraw,
  DotWithdraw,
  GauntletWithdraw,
  GauntletReclaim,
  GauntletCancelWithdrawal,
} = AssetChangeType;

/** Leaves the balance, and earns from then on. */
const STAKED: readonly AssetChangeType[] = [Stake, Deposit, FreezeV2, Bond, BondExtra, GauntletDeposit];
/** Was staked, and comes back to the balance. */
const TAKEN_BACK: readonly AssetChangeType[] = [
  Withdraw,
  TrxWithdraw,
  DotWithdraw,
  GauntletWithdraw,
  GauntletReclaim,
  GauntletCancelWithdrawal,
];

/** What a request does to the balance of a coin, and to what is staked of it. */
export const readMovedMoney = (changes: readonly AssetChange[]): MovedMoney[] =>
  changes.flatMap(({ coinType, amount, changeType, tokenType }) => {
    if (!Number(amount) || tokenType === TokenType.NFT) return [];
    if (changeType === Send) return { coinType, taken: amount, kept: '0' };
    if (STAKED.includes(changeType)) return { coinType, taken: amount, kept: amount };
    if (changeType === ClaimReward) return { coinType, taken: `-${amount}`, kept: '0' };
    return TAKEN_BACK.includes(changeType) ? { coinType, taken: `-${amount}`, kept: `-${amount}` } : [];
  });
