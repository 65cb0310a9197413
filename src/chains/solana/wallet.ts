/*
 * Puts together the wallet for SOL: the flow chooses a signer, which is then joined with the
 * adapters for the API, for display and for parsing raw data.
 */
import { CoinType } from '@/coins/coinType.table';
import { QDFlowType, WalletMode } from '@/utils/cardId';
import type { ChainWallets } from '../wallet/chain';
import { Wallet } from '../wallet/wallet';
import { RoSolanaSdkAdapter } from './roSolanaSdkAdapter';
import { SoftwareSolanaSdkAdapter } from './softwareSolanaSdkAdapter';
import { SolanaApiAdapter } from './solanaApiAdapter';
import { SolanaDisplayAdapter, SolanaRawDataParser } from './solanaPresentation';
import { SolanaSdkAdapter } from './solanaSdkAdapter';

export const solanaWallets: ChainWallets = {
  [CoinType.SOL]: {
    signers: {
      [QDFlowType.SWFlow]: () => new SoftwareSolanaSdkAdapter(),
      [QDFlowType.QDUFlow]: () => new SolanaSdkAdapter(QDFlowType.QDUFlow),
      [QDFlowType.QDRFlow]: () => new RoSolanaSdkAdapter(),
    },
    // The flow has to be the one that the signer was made for. Only the software flow gives
    // software mode; both card flows count as hardware.
    createWallet: (signer, flow) =>
      new Wallet(
        new SolanaApiAdapter(flow === QDFlowType.SWFlow ? WalletMode.Software : WalletMode.Hardware),
        signer,
        new SolanaDisplayAdapter(),
        new SolanaRawDataParser(),
      ),
  },
};
