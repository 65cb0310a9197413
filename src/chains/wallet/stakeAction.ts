/** The state of a staking transaction. */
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

/** What a transaction does, for event tracking. */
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
