import { LegacyEvmCoin } from '../ethereum/evmCoin';
import { messageKind, transactionKinds, typedDataKind } from '../ethereum/kinds';
import { findListed } from '../ethereum/token';
import { buildLegacy } from '../ethereum/transaction';
import { scripts } from './scripts.table';
import { TOKENTYPE } from './tokens.table';

export { TOKENTYPE };

/** 60': the chain has Ethereum's keys. */
export const COIN_TYPE = '8000003c';

const CHAIN_ID = 56;

const dialect = {
  findToken: findListed(TOKENTYPE),
  legacy: {
    build: (transaction: Parameters<typeof buildLegacy>[0]) =>
      buildLegacy({ ...transaction, chainId: CHAIN_ID }),
    kinds: transactionKinds({
      transfer: scripts.TRANSFER,
      token: scripts.ERC20,
      contract: scripts.SmartContract,
      longContract: scripts.SmartContractSegment,
    }),
  },
  message: messageKind(scripts.SIGN_MESSAGE),
  typedData: typedDataKind(scripts.SIGN_TYPED_DATA),
};

/** The scripts that cards had for BNB Smart Chain before there were some for every chain: the older form alone. */
export default class BSC extends LegacyEvmCoin {
  constructor() {
    super(COIN_TYPE, dialect);
  }
}
