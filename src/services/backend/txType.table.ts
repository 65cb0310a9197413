/** The backend's names for what a transaction does. */
export const TxType = {
  transfer: 'Transfer',
  transaction: 'Transaction',
  delegate: 'Delegation',
  extradelegate: 'Extradelegation',
  undelegate: 'Undelegation',
  withdraw: 'Withdrawal',
  nominate: 'Nomination',
  chill: 'Chill',
  reveal: 'Reveal',
  freeze: 'Freeze',
  freezeV2: 'FreezeV2',
  unfreeze: 'Unfreeze',
  unfreezeV2: 'UnfreezeV2',
  vote: 'Vote',
  approve: 'Approve',
  deposit: 'Deposit',
  redeem: 'Redeem',
  refund: 'Refund',
} as const;

/**
 * Made from the values of the table, not its keys: 'Delegation' fits this type and 'delegate'
 * doesn't. An entry added above joins the union by itself.
 */
export type TxType = (typeof TxType)[keyof typeof TxType];
