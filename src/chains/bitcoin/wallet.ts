/*
 * Builds the table of wallets for the Bitcoin family, with an entry for each coin in UTXO_COINS.
 * An entry holds the signer factories of the flows that support the coin, and a createWallet that
 * all coins share. That function joins a finished signer with an API adapter and a display adapter
 * that suit the flow.
 */
import { COIN_MAP, isChainOf } from '@/coins/coinConfig';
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
import { UTXO_COINS } from './utxoCoins';

const createWallet: ChainWallet['createWallet'] = (signer, flow) => {
  const walletMode = flow === QDFlowType.SWFlow ? WalletMode.Software : WalletMode.Hardware;
  // Coin and input limit both come from the signer, so the adapter can't prepare a payment for
  // another coin or limit than the one that signs.
  const api = new BitcoinApiAdapter(signer.getMainCoinType(), walletMode, signer.mostInputs);
  const isOnMCard = flow === QDFlowType.QDMFlow;
  return new Wallet(api, signer, isOnMCard ? new MBitcoinDisplayAdapter() : new BitcoinDisplayAdapter());
};

/**
 * Required turns a flow without a signer into a compile error.
 */
const SIGNERS: Required<ChainWallet['signers']> = {
  [QDFlowType.QDUFlow]: mainCoinType => new BitcoinSdkAdapter(mainCoinType, QDFlowType.QDUFlow),
  // The Taproot adapter takes no coin type, since BTC86 is the only coin that leads to it.
  [QDFlowType.QDRFlow]: mainCoinType =>
    mainCoinType === CoinType.BTC86 ? new RoBtcTaprootSdkAdapter() : new RoBtcSdkAdapter(mainCoinType),
  [QDFlowType.QDMFlow]: mainCoinType => new MBitcoinSdkAdapter(mainCoinType),
  [QDFlowType.SWFlow]: mainCoinType => new SoftwareBitcoinSdkAdapter(mainCoinType),
};

/** Each coin's signers are those of the wallets that hold it. */
function findSigners(coinType: CoinType): ChainWallet['signers'] {
  const coin = COIN_MAP[coinType];
  // A coin that COIN_MAP doesn't know gets an empty table here instead of an error.
  return Object.fromEntries(
    Object.entries(SIGNERS).filter(([flow]) => coin && isChainOf(flow as QDFlowType, coin)),
  );
}

/**
 * Runs once, on import, so COIN_MAP and UTXO_COINS have to be complete by then.
 */
export const bitcoinWallets: ChainWallets = Object.fromEntries(
  Object.keys(UTXO_COINS).map(coinType => [coinType, { signers: findSigners(coinType), createWallet }]),
);
