/**
 * What may be signed: pallet and call, in hex. A backend that names another call for a request is not believed. Balances
 * and stakes of both networks are on their Asset Hubs, whose metadata tells these numbers; a runtime can change them.
 */
export const CALL_INDEXES = {
  /** Balances.transfer_keep_alive: never takes the last coins, which the network would burn. */
  Transfer: '0a03',
  Bond: '5900',
  BondExtra: '5901',
  Unbond: '5902',
  WithdrawUnbonded: '5903',
  Nominate: '5905',
  Chill: '5906',
} as const;
