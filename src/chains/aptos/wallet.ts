/*
 * Puts the Aptos wallet together from its network, signing and display sides. The table holds
 * functions, so an adapter is created when its card flow is asked for, and createWallet joins the
 * signer it is given with new adapters for the rest.
 */
import { CoinType } from '@/coins/coinType.table';
import { QDFlowType, WalletMode } from '@/utils/cardId';
import type { ChainWallets } from '../wallet/chain';
import { BaseDisplayAdapter } from '../wallet/displayAdapter';
import { FeeAccessibility } from '../wallet/kinds';
import type { RawData } from '../wallet/rawData';
import { Wallet } from '../wallet/wallet';
import { AptosApiAdapter } from './aptosApiAdapter';
import { AptosSdkAdapter, RoAptosSdkAdapter } from './aptosSdkAdapter';

class AptosDisplayAdapter extends BaseDisplayAdapter {
  override getFeeAccessibility = (): FeeAccessibility => FeeAccessibility.BASED;

  /** Cards display the long form of short system addresses. */
  override findAccountOnCard({ toAddress }: RawData): string | undefined {
    // Expects the 0x in front: 0x1 becomes 0x, 63 zeros and 1. An address in capitals changes too.
    const shown = `0x${toAddress.slice(2).toLowerCase().padStart(64, '0')}`;
    return shown === toAddress ? undefined : shown;
  }
}

export const aptosWallets: ChainWallets = {
  [CoinType.APTOS]: {
    signers: {
      [QDFlowType.QDUFlow]: () => new AptosSdkAdapter(QDFlowType.QDUFlow),
      [QDFlowType.QDRFlow]: () => new RoAptosSdkAdapter(),
    },
    createWallet: signer =>
      new Wallet(new AptosApiAdapter(CoinType.APTOS, WalletMode.Hardware), signer, new AptosDisplayAdapter()),
  },
};
