/*
 * Binds the shared EVM signing code to Ethereum's scripts, token table and coin type. EIP-1559
 * requests, whether their kind is chosen or fixed, pass through the override of signEIP1559, which
 * asks the card for its version. The result is then a type 2 or a legacy transaction, so callers
 * can get either.
 */
import { CardType, info } from 'card-sdk';
import { scripts } from 'maker-data/ethereum/scripts.table';
import { TOKENTYPE } from 'maker-data/ethereum/tokens.table';
import { EvmCoin, type KindName, type SignTransactionData } from './evmCoin';
import { legacyDialect, transactionKinds } from './kinds';
import { buildEIP1559, buildLegacy, type EIP1559Transaction } from './transaction';

/** 60', the index of Ethereum (SLIP-44). */
export const COIN_TYPE = '8000003c';

const dialect = legacyDialect(scripts, TOKENTYPE, buildLegacy);

const eip1559 = {
  build: buildEIP1559,
  kinds: transactionKinds({
    transfer: scripts.EIP1559Transfer,
    token: scripts.EIP1559ERC20,
    contract: scripts.EIP1559SmartContract,
    longContract: scripts.EIP1559SmartContractSegment,
  }),
};

/** The minimum Uvo firmware for EIP-1559 transactions. */
const UVO_EIP1559_VERSION = 311;

/** Signs for Ethereum on the Uvo and Ro cards. */
export default class ETH extends EvmCoin {
  constructor() {
    super(COIN_TYPE, dialect, eip1559);
  }

  /**
   * Copies of arrow functions that super() has already set on the instance, so they stay bound and
   * still reach the override below.
   */
  signEIP1559Transfer = this.signEIP1559TransferTransaction;
  signEIP1559ERC20 = this.signEIP1559ERC20Transaction;
  signEIP1559Smart = this.signEIP1559SmartContractTransaction;

  /** Older Uvo firmware gets a legacy transaction with the same maximum fee. */
  protected override async signEIP1559(
    kind: KindName,
    data: SignTransactionData<EIP1559Transaction>,
    tokenSignature?: string,
  ): Promise<string> {
    const version = await info.getSEVersion(data.transport);
    // A Uvo card with version 310 continues to the legacy path; one with 311 doesn't.
    if (data.transport.cardType !== CardType.Uvo || version >= UVO_EIP1559_VERSION)
      return super.signEIP1559(kind, data, tokenSignature);
    // buildLegacy reads gasPrice and ignores the two EIP-1559 fees that stay in the object.
    const transaction = { gasPrice: data.transaction.gasFeeCap, ...data.transaction };
    return this.sign(dialect.legacy, kind, { ...data, transaction }, tokenSignature);
  }
}
