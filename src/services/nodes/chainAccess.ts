/**
 * What the services ask of the chains, which stand above them. The application hands it in at start-up; each chain's
 * code loads when it is first asked.
 */
import type { Contract, Provider } from 'ethers';
import type { CoinType } from '@/coins/coinType.table';

export interface CardanoToken {
  /** The policy ID, followed by the asset's name. */
  contractAddress: string;
  balances: { address: string; balance: string }[];
}

export interface CardanoAssets {
  adaBalances: { address: string; balance: string }[];
  tokens: CardanoToken[];
  /** Nothing is known of these. */
  failedAddresses: string[];
}

export interface ChainAccess {
  /** Whether a token may have this address on the coin's chain. */
  isTokenAddress(coinType: CoinType, address: string): Promise<boolean>;
  /** The node of an EVM chain, also of one that the user added. */
  getEvmProvider(coinType: CoinType): Promise<Provider>;
  getErc20Contract(tokenCoinType: CoinType): Promise<Contract>;
  /** Where a Solana account keeps a token: only that address has its balance and history. */
  convertSolAddressToTokenAddress?(tokenCoinType: CoinType, owner: string): Promise<string>;
  /** Reads all that Cardano addresses hold. Without it, the backend's balances count. */
  cardano?: {
    getAddressAssets(addresses: string[]): Promise<CardanoAssets>;
    /** Adds the tokens that a card did not know it has. Never rejects. */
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
