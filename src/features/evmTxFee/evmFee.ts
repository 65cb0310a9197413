/** The speed of a transaction. The first three values are also the indexes of their chips. */
export enum EstimatedLevel {
  SLOW,
  DEFAULT,
  FAST,
  /** Custom prices. */
  NONE,
}

/** The initial values, in gas units and wei, as decimal strings. */
export interface EvmTxFeeParams {
  gas?: string;
  /** What is needed by now. The rest is a reserve. */
  neededGas?: string;
  gasPrice?: string;
  maxFeePerGas?: string;
  maxPriorityFeePerGas?: string;
  /** In ether. */
  displayFee?: string;
  /** The base fee of the latest block. */
  lastBaseFeePerGas?: string;
}

/** The edited values, in gas units and wei, as hexadecimal strings with "0x". */
export interface AppliedEvmTxFee extends Required<Omit<EvmTxFeeParams, 'neededGas' | 'lastBaseFeePerGas'>> {
  /** In ether. */
  fee: string;
}
