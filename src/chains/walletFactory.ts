/** Creates the wallet object of every chain, for the software wallet and each card model. */
import { getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { CoinUtils } from '@/services/coins/coinUtils';
import { getQDFlowTypeByCardId, QDFlowType } from '@/utils/cardId';
import { aptosWallets } from './aptos/wallet';
import { bitcoinWallets } from './bitcoin/wallet';
import { cardanoWallets } from './cardano/wallet';
import { findByChain, findChain } from './chains';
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
import { createAddressOnlySigner, createAddressOnlyWallet } from './wallet/addressOnly';
import type { ChainWallets } from './wallet/chain';
import type { Wallet } from './wallet/wallet';
import { zcashWallets } from './zcash/wallet';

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

const findSigner = (coinType: CoinType, flow: QDFlowType) => findByChain(WALLETS, coinType)?.signers[flow];

/** Whether a card model, or the software wallet, supports a chain. */
export const hasWallet = (coinType: CoinType, flow: QDFlowType): boolean =>
  CoinUtils.getIsSupportedCoinType(coinType, flow) &&
  (!!findSigner(coinType, flow) || !!findChain(coinType)?.account);

function createWallet(mainCoinType: CoinType, flow: QDFlowType): Wallet {
  const chainWallet = findByChain(WALLETS, mainCoinType);
  const createSigner = findSigner(mainCoinType, flow);
  if (chainWallet && createSigner) return chainWallet.createWallet(createSigner(mainCoinType), flow);
  const account = findChain(mainCoinType)?.account;
  if (!account || !hasWallet(mainCoinType, flow))
    throw new Error(`Not support coinType=${mainCoinType} wallet.`);
  return createAddressOnlyWallet(createAddressOnlySigner(mainCoinType, flow, account), flow);
}

export const WalletFactory = {
  /** Tokens use the wallet object of their chain. */
  createWallet: (coinType: CoinType, cardId: string): Wallet =>
    createWallet(getMainCoin(coinType), getQDFlowTypeByCardId(cardId)),

  createSoftwareWallet: (mainCoinType: CoinType): Wallet => createWallet(mainCoinType, QDFlowType.SWFlow),

  createHardwareWallet: createWallet,
};
