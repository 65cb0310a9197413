import type { MovedMoney } from '@/services/staking/sentMoney';
import { type AssetChange, AssetChangeType, TokenType } from './assetChange';

type Signs = readonly [taken: number, kept: number];

const STAYS: Signs = [0, 0];
const SPENT: Signs = [1, 0];
/** Leaves the balance, and earns from then on. */
const STAKED: Signs = [1, 1];
const EARNED: Signs = [-1, 0];
/** Was staked, and comes back to the balance. */
const TAKEN_BACK: Signs = [-1, -1];

/** Complete: a kind that was forgotten here would be missing in the balance. */
const MOVES: Readonly<Record<AssetChangeType, Signs>> = {
  [AssetChangeType.Send]: SPENT,
  // Counted once it has arrived.
  [AssetChangeType.Receive]: STAYS,
  [AssetChangeType.Approve]: STAYS,

  [AssetChangeType.Stake]: STAKED,
  [AssetChangeType.Deposit]: STAKED,
  [AssetChangeType.FreezeV2]: STAKED,
  [AssetChangeType.Bond]: STAKED,
  [AssetChangeType.BondExtra]: STAKED,
  [AssetChangeType.GauntletDeposit]: STAKED,

  [AssetChangeType.ClaimReward]: EARNED,

  [AssetChangeType.Withdraw]: TAKEN_BACK,
  [AssetChangeType.TrxWithdraw]: TAKEN_BACK,
  [AssetChangeType.DotWithdraw]: TAKEN_BACK,
  [AssetChangeType.GauntletWithdraw]: TAKEN_BACK,
  [AssetChangeType.GauntletReclaim]: TAKEN_BACK,
  [AssetChangeType.GauntletCancelWithdrawal]: TAKEN_BACK,

  // Ends staking: the money comes back by a request of its own, or after some days.
  [AssetChangeType.Unstake]: STAYS,
  [AssetChangeType.Unfreeze]: STAYS,
  [AssetChangeType.UnfreezeV2]: STAYS,
  [AssetChangeType.Unbond]: STAYS,

  [AssetChangeType.Vote]: STAYS,
  [AssetChangeType.Nominate]: STAYS,
  [AssetChangeType.Chill]: STAYS,
  [AssetChangeType.Abstain]: STAYS,
};

const signed = (amount: string, sign: number): string => (sign < 0 ? `-${amount}` : sign ? amount : '0');

/** What a request does to the balance of a coin, and to what is staked of it. */
export const readMovedMoney = (changes: readonly AssetChange[]): MovedMoney[] =>
  changes.flatMap(({ coinType, amount, changeType, tokenType }) => {
    const [taken, kept] = MOVES[changeType];
    if (!Number(amount) || tokenType === TokenType.NFT || !taken) return [];
    return { coinType, taken: signed(amount, taken), kept: signed(amount, kept) };
  });
