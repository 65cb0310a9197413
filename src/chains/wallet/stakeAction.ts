/** How far a staking transaction has come. */
export enum StakeAction {
  Idle,
  Staking,
  Frozen,
  Bound,
  Voting,
  Withdrawing,
  Undelegating,
  Chilling,
  Nominating,
  Done,
  Failed,
  Revealing,
  Approving,
}

/** What event tracking says that a transaction does. */
export enum ServiceAction {
  NONE = 'none',
  NEW_STAKING = 'new_staking',
  UNSTAKING = 'unstaking',
  WITHDRAW = 'withdraw',
  CLAIM_REWARD = 'claim_reward',
  MINT = 'mint',
  REFUND = 'refund',
  OFFRAMP = 'offramp',
  RENT_ENERGY = 'rent_energy',
}
