import { TxFlow } from './kinds';
import type { RawData } from './rawData';

/** Decodes what a transaction does from the data that will be signed. */
export interface RawDataParser {
  /** The real recipient of a token transfer; empty for anything else. */
  getTokenTransferToAddress(rawData: RawData): string;
  /** Who may spend after an approval; empty for anything else. */
  getTokenApproveSpenderAddress(rawData: RawData): string;
  getNftApproveTokenId(rawData: RawData): string | undefined;
  getTxFlow(rawData: RawData): TxFlow;
}

/** For chains without contract calls. */
export class DefaultRawDataParser implements RawDataParser {
  getTokenTransferToAddress(_rawData: RawData): string {
    return '';
  }

  getTokenApproveSpenderAddress(_rawData: RawData): string {
    return '';
  }

  getNftApproveTokenId(_rawData: RawData): string | undefined {
    return undefined;
  }

  getTxFlow(_rawData: RawData): TxFlow {
    return TxFlow.Coin;
  }
}
