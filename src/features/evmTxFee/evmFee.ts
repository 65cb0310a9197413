/** How fast a transaction shall be mined. The first three are also the positions of their chips. */
export enum EstimatedLevel {
  SLOW,
  DEFAULT,
  FAST,
  /** The prices are the person's own. */
  NONE,
}

/** What the editor begins with: gas units and wei, as decimal texts. */
export interface EvmTxFeeParams {
  gas?: string;
  gasPrice?: string;
  maxFeePerGas?: string;
  maxPriorityFeePerGas?: string;
  /** In ether. */
  displayFee?: string;
  /** What blocks ask now. */
  lastBaseFeePerGas?: string;
}

/** What the editor ends with: gas units and wei, hexadecimal with "0x". */
export interface AppliedEvmTxFee extends Required<Omit<EvmTxFeeParams, 'lastBaseFeePerGas'>> {
  /** In ether. */
  fee: string;
}
