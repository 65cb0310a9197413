/*
 * Joins the node's adapter with a signer that fits the card's flow. Signers and wallets are made
 * by functions, so nothing is constructed until one is asked for.
 */
import { CoinType } from '@/coins/coinType.table';
import { QDFlowType } from '@/utils/cardId';
import type { ChainWallets } from '../wallet/chain';
import { Wallet } from '../wallet/wallet';
import { RoZecSdkAdapter } from './roZecSdkAdapter';
import { ZcashApiAdapter } from './zcashApiAdapter';
import { ZecSdkAdapter } from './zecSdkAdapter';

/** Not supported by the software wallet. */
export const zcashWallets: ChainWallets = {
  [CoinType.ZEC]: {
    signers: {
      [QDFlowType.QDUFlow]: () => new ZecSdkAdapter(),
      [QDFlowType.QDRFlow]: () => new RoZecSdkAdapter(),
    },
    createWallet: signer => new Wallet(new ZcashApiAdapter(), signer),
  },
};
