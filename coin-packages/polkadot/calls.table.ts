/**
 * The calls that may be signed: pallet and call index, in hex. A transaction from the backend with any other call is
 * refused. Balances and stakes of both networks are on their Asset Hubs. The numbers come from the metadata of those,
 * and a runtime upgrade can change them.
 */
export const CALL_INDEXES = {
  /** Balances.transfer_keep_alive: refuses to take the last coins of an account, which the network would burn. */
  Transfer: '0a03',
  Bond: '5900',
  BondExtra: '5901',
  Unbond: '5902',
  WithdrawUnbonded: '5903',
  Nominate: '5905',
  Chill: '5906',
} as const;

/** The first block of each Asset Hub. It is part of what is signed, so that a signature is valid on one chain only. */
export const GENESIS_HASHES = {
  DOT: '0x68d56f15f85d3136970ec16946040bc1752654e906147f7e43e9d539d7c3de2f',
  KSM: '0x48239ef607d7928874027a43a67689209727dfb3d3dc5e5b03a39bdc2eda771a',
} as const;
