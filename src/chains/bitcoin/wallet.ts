import { CoinType } from '@/coins/coinType.table';
import { QDFlowType, WalletMode } from '@/utils/cardId';
import type { ChainWallet, ChainWallets } from '../wallet/chain';
import { Wallet } from '../wallet/wallet';
import { BitcoinApiAdapter } from './bitcoinApiAdapter';
import { BitcoinDisplayAdapter } from './bitcoinDisplayAdapter';
import { BitcoinSdkAdapter } from './bitcoinSdkAdapter';
import { MBitcoinDisplayAdapter } from './mBitcoinDisplayAdapter';
import { MBitcoinSdkAdapter } from './mBitcoinSdkAdapter';
import { RoBtcSdkAdapter, RoBtcTaprootSdkAdapter } from './roBitcoinSdkAdapters';
import { SoftwareBitcoinSdkAdapter } from './softwareBitcoinSdkAdapter';

const createWallet: ChainWallet['createWallet'] = (signer, flow) => {
  const walletMode = flow === QDFlowType.SWFlow ? WalletMode.Software : WalletMode.Hardware;
  const api = new BitcoinApiAdapter(signer.getMainCoinType(), walletMode);
  const isOnMCard = flow === QDFlowType.QDMFlow;
  return new Wallet(api, signer, isOnMCard ? new MBitcoinDisplayAdapter() : new BitcoinDisplayAdapter());
};

const cards: ChainWallet['signers'] = {
  [QDFlowType.QDUFlow]: mainCoinType => new BitcoinSdkAdapter(mainCoinType, QDFlowType.QDUFlow),
  [QDFlowType.QDRFlow]: mainCoinType =>
    mainCoinType === CoinType.BTC86 ? new RoBtcTaprootSdkAdapter() : new RoBtcSdkAdapter(mainCoinType),
};

const everywhere: ChainWallet = {
  signers: {
    ...cards,
    [QDFlowType.SWFlow]: mainCoinType => new SoftwareBitcoinSdkAdapter(mainCoinType),
  },
  createWallet,
};

/** For coins that the software wallet doesn't support. */
const onCards: ChainWallet = { signers: cards, createWallet };

const withMCard = ({ signers }: ChainWallet): ChainWallet => ({
  signers: { ...signers, [QDFlowType.QDMFlow]: mainCoinType => new MBitcoinSdkAdapter(mainCoinType) },
  createWallet,
});

export const bitcoinWallets: ChainWallets = {
  [CoinType.BTC]: withMCard(onCards),
  [CoinType.BTC49]: everywhere,
  [CoinType.BTC84]: onCards,
  [CoinType.BTC86]: everywhere,
  [CoinType.LTC]: withMCard(onCards),
  [CoinType.DOGE]: everywhere,
  [CoinType.BCH]: withMCard(everywhere),
};
