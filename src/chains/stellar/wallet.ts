/*
 * Ties Stellar and the two Kinesis networks to their card signers and network adapters. They share
 * the signer classes, one for each card flow, and differ in the adapter class that `networkOf`
 * receives.
 */
import { CoinType } from '@/coins/coinType.table';
import { QDFlowType, WalletMode } from '@/utils/cardId';
import type { ChainWallet, ChainWallets } from '../wallet/chain';
import { Wallet } from '../wallet/wallet';
import { MStellarSdkAdapter } from './mStellarSdkAdapter';
import { RoStellarSdkAdapter } from './roStellarSdkAdapter';
import { KinesisApiAdapter, StellarApiAdapter } from './stellarApiAdapter';
import { StellarSdkAdapter } from './stellarSdkAdapter';

const networkOf = (ApiAdapter: typeof StellarApiAdapter): ChainWallet => ({
  signers: {
    [QDFlowType.QDUFlow]: mainCoin => new StellarSdkAdapter(mainCoin, QDFlowType.QDUFlow),
    [QDFlowType.QDRFlow]: mainCoin => new RoStellarSdkAdapter(mainCoin),
    [QDFlowType.QDMFlow]: mainCoin => new MStellarSdkAdapter(mainCoin),
  },
  // The adapter takes its main coin from the signer, so both halves of a wallet work for the same
  // coin.
  createWallet: signer => new Wallet(new ApiAdapter(signer.getMainCoinType(), WalletMode.Hardware), signer),
});

export const stellarWallets: ChainWallets = {
  [CoinType.XLM]: networkOf(StellarApiAdapter),
  [CoinType.KAU]: networkOf(KinesisApiAdapter),
  [CoinType.KAG]: networkOf(KinesisApiAdapter),
};
