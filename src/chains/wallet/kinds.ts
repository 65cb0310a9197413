/** The kinds of signing requests that all chains share. Their values are stored and tracked: don't change them. */

/** Whether a request moves the chain's own coin or a token. */
export enum TxFlow {
  Coin = 'Coin',
  Token = 'Token',
}

/** How the confirmation presents a request. */
export enum UiDisplayType {
  Transfer = 'Transfer',
  Approve = 'Approve',
  ApproveSingleNFT = 'ApproveSingleNFT',
  RevokeSingleNFT = 'RevokeSingleNFT',
  ApproveAllNFT = 'ApproveAllNFT',
  RevokeAllNFT = 'RevokeAllNFT',
  Message = 'Message',
  TypedData = 'TypedData',
  Stake = 'stake',
  Withdraw = 'withdraw',
  TrxWithdraw = 'trxWithdraw',
  Unstake = 'unstake',
  ClaimReward = 'claimReward',
  FreezeV2 = 'freezeV2',
  Unfreeze = 'unfreeze',
  UnfreezeV2 = 'unfreezeV2',
  Vote = 'vote',
  Bond = 'Bond',
  BondExtra = 'BondExtra',
  Nominate = 'Nominate',
  Chill = 'Chill',
  Unbond = 'Unbond',
  DotWithdraw = 'DotWithdraw',
  EthUnstake = 'EthUnstake',
  EthWithdraw = 'EthWithdraw',
  Abstain = 'abstain',
  GauntletDeposit = 'GauntletDeposit',
  GauntletWithdraw = 'GauntletWithdraw',
  GauntletReclaim = 'GauntletReclaim',
  GauntletCancelWithdrawal = 'GauntletCancelWithdrawal',
}

/** The confirmation shows the staked amount for these. */
export const StakingUiDisplayTypes: readonly UiDisplayType[] = [
  UiDisplayType.Stake,
  UiDisplayType.Unstake,
  UiDisplayType.FreezeV2,
  UiDisplayType.Unfreeze,
  UiDisplayType.UnfreezeV2,
  UiDisplayType.Bond,
  UiDisplayType.BondExtra,
  UiDisplayType.Unbond,
  UiDisplayType.EthUnstake,
  UiDisplayType.GauntletDeposit,
  UiDisplayType.GauntletWithdraw,
  UiDisplayType.GauntletReclaim,
  UiDisplayType.GauntletCancelWithdrawal,
];

const APPROVALS: readonly UiDisplayType[] = [
  UiDisplayType.Approve,
  UiDisplayType.ApproveSingleNFT,
  UiDisplayType.RevokeSingleNFT,
  UiDisplayType.ApproveAllNFT,
  UiDisplayType.RevokeAllNFT,
];

export const isApproveUiDisplayType = (type: UiDisplayType): boolean => APPROVALS.includes(type);

/** What the card's screen shows. */
export enum CardDisplayType {
  CoinSymbol = 'CoinSymbol',
  /** The card shows the token's symbol and amount. */
  TokenSymbol = 'TokenSymbol',
  Smart = 'Smart',
  TypedData = 'TypedData',
  Message = 'Message',
  /** Publishes an account's key (Tezos). */
  Reveal = 'Reveal',
  Orgination = 'Orgination',
  SignIn = 'SignIn',
  Delegate = 'Delegate',
  Undelegate = 'Undelegate',
  Reward = 'Reward',
  Stake = 'Stake',
  Unstake = 'Unstake',
  Freeze = 'Freeze',
  Unfreeze = 'Unfreeze',
  Vote = 'Vote',
  Bond = 'Bond',
  Unbond = 'Unbond',
  Chill = 'Chill',
  BondExtra = 'BondExtra',
  Nominate = 'Nominate',
  Withdraw = 'Withdraw',
  Register = 'Register',
  Deregister = 'Deregister',
  Abstain = 'Abstain',
  /** A change of an XRP Ledger trust line. */
  TrustSet = 'TrustSet',
}

/** These only fetch one's own money, or vote. */
const GIVING_NOTHING: readonly UiDisplayType[] = [
  UiDisplayType.ClaimReward,
  UiDisplayType.Withdraw,
  UiDisplayType.TrxWithdraw,
  UiDisplayType.DotWithdraw,
  UiDisplayType.EthWithdraw,
  UiDisplayType.GauntletReclaim,
  UiDisplayType.Vote,
  UiDisplayType.Nominate,
  UiDisplayType.Chill,
  UiDisplayType.Abstain,
];

/** Those, an allowance, a published key or a trust line. */
export const paysNobody = (ui: UiDisplayType, card: CardDisplayType): boolean =>
  GIVING_NOTHING.includes(ui) ||
  isApproveUiDisplayType(ui) ||
  card === CardDisplayType.Reveal ||
  card === CardDisplayType.TrustSet;

/** Which fee editors a chain offers. Flags: test them with a bitwise AND. */
export enum FeeAccessibility {
  NONE = 1,
  BASED = 2,
  ADVANCED = 4,
  THREE_STEPS = 8,
  BOTH = BASED | ADVANCED | THREE_STEPS,
}

/** The risk level that the confirmation shows. */
export enum RiskLevel {
  Low,
  Medium,
  High,
}
