/**
 * A chain consists of a `chain.ts` (facts; listed in `chains.ts`) and a `wallet.ts` (adapters; listed in
 * `walletFactory.ts`). Both are loaded with the first screen that needs any chain. The chain's library is loaded later, by
 * `await import('./library')` inside the adapters.
 */
import { hexToBytes } from '@noble/hashes/utils.js';
import type { CoinType } from '@/coins/coinType.table';
import { decodeExtendedKey } from '@/coins/extendedKey';
import type { QDFlowType } from '@/utils/cardId';
import { HDKey } from '@/utils/curves/hdKey';
import type { RawData } from './rawData';
import type { BaseSdkAdapter } from './sdkAdapter';
import type { SendData } from './sendData';
import type { Wallet } from './wallet';

/** An account key (secp256k1, BIP-32): all addresses derive from it, without the card or the phrase. */
export interface ChainAccount {
  path: string;
  /** The key is compressed. */
  toAddress(publicKey: Uint8Array): string;
}

/**
 * What a chain can say against a recipient: a contract may not return coins, an issuer destroys its own token, somebody else
 * has to let a token in first, and an address may have been meant for Bitcoin.
 */
export type RecipientDoubt = 'contract' | 'issuer' | 'closedToToken' | 'alsoBitcoin';

/** Facts about a chain that don't need its library. */
export interface Chain {
  isAddress(address: string): boolean;
  /** Only where the M card supports fewer kinds of addresses. */
  isAddressForMCard?(address: string): boolean;
  /** What the chain writes for nothing but zeros, if that doesn't begin with "0x". Explorers show it, so it gets copied. */
  nobody?: string;
  /** Only where older wallets show addresses differently: returns the form that the network takes. */
  toWholeAddress?(address: string): string;
  /** Only where an address has several forms: the one that this wallet's own have. Undefined if it's invalid. */
  toUsualForm?(address: string): string | undefined;
  /** Only for valid addresses. Contracts like Ethereum's are known to `ContractUtils`. */
  findDoubt?(coinType: CoinType, address: string): Promise<RecipientDoubt | undefined>;
  /** Only where token IDs look different from account addresses. */
  isTokenAddress?(address: string): boolean;
  /** Only where each token has an account of its own (Solana). */
  findTokenAccount?(tokenCoinType: CoinType, owner: string): Promise<string>;
  /** Only where the network tells that an address is shared by many people, as those of exchanges are. */
  needsMemo?(coinType: CoinType, address: string): Promise<boolean>;
  /** Only where payments can have a memo. */
  isMemo?(memo: string): boolean;
  /** Only where payments have a numeric tag instead. */
  isTag?(tag: string): boolean;
  /** Absent where each address derives from the seed directly; use `getAddressBySeed` of the wallet there. */
  account?: ChainAccount;
  /** Without an account key: the derivation schemes, one for each address of a new wallet. One address when absent. */
  protocols?: readonly string[];
  /** Maps a send form to a signing request. `DefaultRawDataMapper` is used when absent. */
  mapTransfer?(sendData: SendData): RawData;
  /** Only where the network takes longer than others to answer a payment: for how long its page waits. */
  answerMs?: number;
  /** Whether signing requests name their token. On other chains it follows from the called contract. */
  namesItsToken?: boolean;
}

export type Chains = Readonly<Record<CoinType, Chain>>;

/** A chain's adapters. */
export interface ChainWallet {
  /** By card model, and for the software wallet: for all that can hold its coins. */
  signers: Partial<Record<QDFlowType, (mainCoinType: CoinType) => BaseSdkAdapter>>;
  createWallet(signer: BaseSdkAdapter, flow: QDFlowType): Wallet;
}

export type ChainWallets = Readonly<Record<CoinType, ChainWallet>>;

/**
 * The key of the last used account's receiving addresses. Cached, because that saves half of the work, and a search
 * derives dozens of keys.
 */
let receiving: { extendedKey: string; key: HDKey } | undefined;

function openReceiving(extendedKey: string): HDKey {
  if (receiving?.extendedKey !== extendedKey) {
    const { publicKey, chainCode } = decodeExtendedKey(extendedKey);
    const account = new HDKey({ publicKey: hexToBytes(publicKey), chainCode: hexToBytes(chainCode) });
    receiving = { extendedKey, key: account.deriveChild(0) };
  }
  return receiving.key;
}

/** The public key at `0/index` below the account. */
export function derivePublicKey(extendedKey: string, index: number): Uint8Array {
  const key = openReceiving(extendedKey).deriveChild(index).publicKey;
  if (!key) throw new Error('derivePublicKey >>> a node without a public key');
  return key;
}

export const deriveAddress = ({ toAddress }: ChainAccount, extendedKey: string, index: number): string =>
  toAddress(derivePublicKey(extendedKey, index));
