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

/** The first block of each Asset Hub: what is signed for one chain counts on no other. */
export const GENESIS_HASHES = {
  DOT: '0x68d56f15f85d3136970ec16946040bc1752654e906147f7e43e9d539d7c3de2f',
  KSM: '0x48239ef607d7928874027a43a67689209727dfb3d3dc5e5b03a39bdc2eda771a',
} as const;
