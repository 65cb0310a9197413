/**
 * For callers that sign with the scripts of BNB Smart Chain's own. The wallet uses those for all EVM chains (`evm/`).
 */

import { scripts } from 'maker-data/bsc/scripts.table';
import { chains } from 'maker-data/evm/chains.table';
import { LegacyEvmCoin } from '../ethereum/evmCoin';
import { legacyDialect } from '../ethereum/kinds';
import { buildLegacy } from '../ethereum/transaction';

const CHAIN_ID = 56;

export const TOKENTYPE = Object.values(chains[CHAIN_ID]?.tokens ?? {});

/** 60': the chain has Ethereum's keys. */
export const COIN_TYPE = '8000003c';

const dialect = legacyDialect(scripts, TOKENTYPE, transaction =>
  buildLegacy({ ...transaction, chainId: CHAIN_ID }),
);

/** The scripts that cards had for BNB Smart Chain before there were some for every chain: the older form alone. */
export default class BSC extends LegacyEvmCoin {
  constructor() {
    super(COIN_TYPE, dialect);
  }
}
