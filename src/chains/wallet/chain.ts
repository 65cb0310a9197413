/**
 * What a chain consists of: facts in its `chain.ts`, which has a line in `chains.ts`, and adapters in its `wallet.ts`,
 * which has a line in `walletFactory.ts`. Both are loaded with the first screen that asks for any chain: the library comes
 * by `await import('./library')`, inside of the adapters.
 */
import { hexToBytes } from '@noble/hashes/utils.js';
import { HDKey } from '@scure/bip32';
import type { CoinType } from '@/coins/coinType.table';
import { decodeExtendedKey } from '@/coins/extendedKey';
import type { QDFlowType } from '@/utils/cardId';
import type { RawData } from './rawData';
import type { BaseSdkAdapter } from './sdkAdapter';
import type { SendData } from './sendData';
import type { Wallet } from './wallet';

/** One account key (secp256k1, BIP-32) from which all addresses follow, without the card or the phrase. */
export interface ChainAccount {
  path: string;
  /** The key is compressed. */
  toAddress(publicKey: Uint8Array): string;
}

/** What is known of a chain without its library. */
export interface Chain {
  isAddress(address: string): boolean;
  /** Where the M card, the oldest of the cards, can't pay every kind of address. */
  isAddressForMCard?(address: string): boolean;
  /** Where tokens are named in another way than accounts. */
  isTokenAddress?(address: string): boolean;
  /** Where a token's balance is kept at another address than its owner's. */
  findTokenAccount?(tokenCoinType: CoinType, owner: string): Promise<string>;
  /** Where a payment can carry a text. */
  isMemo?(memo: string): boolean;
  /** Where it can carry a number in place of a text. */
  isTag?(tag: string): boolean;
  /** Absent where each address has to be asked for: the wallet's `getAddressBySeed` answers then. */
  account?: ChainAccount;
  /** Without an account: how the keys of a new wallet's addresses are derived. One address when absent. */
  protocols?: readonly string[];
  /** From a form to what is signed. `DefaultRawDataMapper` serves when absent. */
  mapTransfer?(sendData: SendData): RawData;
  /** Requests name the token that they move. On other chains, the contract that is called tells it. */
  namesItsToken?: boolean;
}

export type Chains = Readonly<Record<CoinType, Chain>>;

/** A chain's adapters. */
export interface ChainWallet {
  /** By who holds the keys. A chain with an account can receive without a signer. */
  signers: Partial<Record<QDFlowType, (mainCoinType: CoinType) => BaseSdkAdapter>>;
  createWallet(signer: BaseSdkAdapter, flow: QDFlowType): Wallet;
}

export type ChainWallets = Readonly<Record<CoinType, ChainWallet>>;

/** The key with this index below the account: child 0, then the index. */
export function derivePublicKey(extendedKey: string, index: number): Uint8Array {
  const { publicKey, chainCode } = decodeExtendedKey(extendedKey);
  const account = new HDKey({ publicKey: hexToBytes(publicKey), chainCode: hexToBytes(chainCode) });
  const key = account.deriveChild(0).deriveChild(index).publicKey;
  if (!key) throw new Error('derivePublicKey >>> a node without a public key');
  return key;
}

export const deriveAddress = ({ toAddress }: ChainAccount, extendedKey: string, index: number): string =>
  toAddress(derivePublicKey(extendedKey, index));
