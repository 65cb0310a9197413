/**
 * What the services need from the chains, which are on a higher floor. Set at start-up; each chain's code loads when it
 * is first used.
 */
import type { Contract, Provider } from 'ethers';
import type { CoinType } from '@/coins/coinType.table';
import type { SignedPayment, Whereabouts } from '@/services/payments/paymentFacts';

export interface CardanoToken {
  /** The policy ID, followed by the asset's name. */
  contractAddress: string;
  balances: { address: string; balance: string }[];
}

export interface CardanoAssets {
  adaBalances: { address: string; balance: string }[];
  tokens: CardanoToken[];
  /** Their assets are unknown. */
  failedAddresses: string[];
}

export interface ChainAccess {
  /** Whether this can be a token's address on the coin's chain. */
  isTokenAddress(coinType: CoinType, address: string): Promise<boolean>;
  /** The node of an EVM chain, including custom networks. */
  getEvmProvider(coinType: CoinType): Promise<Provider>;
  getErc20Contract(tokenCoinType: CoinType): Promise<Contract>;
  /**
   * Where a payment is that was sent from here. "mined" and "failed" mean that it is in a block; some chains only say that it
   * was sent. It can't arrive any more if it has failed, or with the answer "never". Undefined if its chain doesn't respond.
   *
   * @param cardId of the wallet that has paid
   */
  findPayment(payment: SignedPayment, cardId: string): Promise<Whereabouts | 'mined' | 'failed' | undefined>;
  /** The token account of a Solana address. The token's balance and history belong to it. */
  convertSolAddressToTokenAddress?(tokenCoinType: CoinType, owner: string): Promise<string>;
  /** Reads all assets of Cardano addresses. Without it, the backend's balances are used. */
  cardano?: {
    getAddressAssets(addresses: string[]): Promise<CardanoAssets>;
    /** Adds tokens that were found on a card's addresses. Never rejects. */
    discover(cardId: string, tokens: CardanoToken[]): Promise<void>;
  };
}

let access: ChainAccess | undefined;

export function provideChainAccess(provided: ChainAccess): void {
  access = provided;
}

export function getChainAccess(): ChainAccess {
  if (!access) throw new Error('getChainAccess >>> no chains: the application has not started.');
  return access;
}
