/** Creates the wallet object of every chain, for the software wallet and each card model. */
import { getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getQDFlowTypeByCardId, QDFlowType } from '@/utils/cardId';
import { aptosWallets } from './aptos/wallet';
import { bitcoinWallets } from './bitcoin/wallet';
import { cardanoWallets } from './cardano/wallet';
import { findByChain } from './chains';
import { cosmosWallets } from './cosmos/wallet';
import { ethereumWallets } from './ethereum/wallet';
import { iconWallets } from './icon/wallet';
import { kaspaWallets } from './kaspa/wallet';
import { polkadotWallets } from './polkadot/wallet';
import { rippleWallets } from './ripple/wallet';
import { solanaWallets } from './solana/wallet';
import { stellarWallets } from './stellar/wallet';
import { suiWallets } from './sui/wallet';
import { tezosWallets } from './tezos/wallet';
import { tonWallets } from './ton/wallet';
import { tronWallets } from './tron/wallet';
import type { ChainWallets } from './wallet/chain';
import type { Wallet } from './wallet/wallet';
import { zcashWallets } from './zcash/wallet';

/**
 * Chains are merged by key, so if two modules had the same key, the later one would win.
 * `hasWallet` and `createWallet` both look here, which keeps their answers in step.
 */
const WALLETS: ChainWallets = {
  ...aptosWallets,
  ...bitcoinWallets,
  ...cardanoWallets,
  ...cosmosWallets,
  ...ethereumWallets,
  ...iconWallets,
  ...polkadotWallets,
  ...kaspaWallets,
  ...rippleWallets,
  ...solanaWallets,
  ...stellarWallets,
  ...suiWallets,
  ...tezosWallets,
  ...tonWallets,
  ...tronWallets,
  ...zcashWallets,
};

/** Whether a kind of wallet can sign for a coin's chain. What a wallet may hold and be offered, `canHold` tells. */
export const hasWallet = (coinType: CoinType, flow: QDFlowType): boolean =>
  !!findByChain(WALLETS, coinType)?.signers[flow];

/**
 * Expects the coin type of a chain, not of a token: nothing is mapped here. An unknown chain and a
 * chain without a signer for this flow end in the same error.
 */
function createWallet(mainCoinType: CoinType, flow: QDFlowType, cardId: string): Wallet {
  const chain = findByChain(WALLETS, mainCoinType);
  const createSigner = chain?.signers[flow];
  if (!createSigner) throw new Error(`Not support coinType=${mainCoinType} wallet.`);
  const wallet = chain.createWallet(createSigner(mainCoinType), flow);
  // Set only after the chain has built the wallet, so code that runs during `chain.createWallet`
  // can't read it yet.
  wallet.cardId = cardId;
  return wallet;
}

/**
 * Only `createWallet` maps a token to its main coin and derives the flow from the card ID. Callers
 * of the other two must pass the main coin themselves.
 */
export const WalletFactory = {
  /** Tokens use the wallet object of their chain. */
  createWallet: (coinType: CoinType, cardId: string): Wallet =>
    createWallet(getMainCoin(coinType), getQDFlowTypeByCardId(cardId), cardId),

  // The flow is fixed, whatever the card ID looks like; the ID only marks whose wallet it is.
  createSoftwareWallet: (mainCoinType: CoinType, cardId: string): Wallet =>
    createWallet(mainCoinType, QDFlowType.SWFlow, cardId),

  createHardwareWallet: createWallet,
};
