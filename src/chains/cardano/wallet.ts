import { CoinType } from '@/coins/coinType.table';
import { QDFlowType, WalletMode } from '@/utils/cardId';
import type { ChainWallets } from '../wallet/chain';
import { Wallet } from '../wallet/wallet';
import { CardanoApiAdapter } from './cardanoApiAdapter';
import { CardanoDisplayAdapter, CardanoRawDataParser } from './cardanoPresentation';
import { CardanoSdkAdapter } from './cardanoSdkAdapter';
import { RoCardanoSdkAdapter } from './roCardanoSdkAdapter';
import { ROOM, ROOM_ON_CARD } from './room';
import { SoftwareCardanoSdkAdapter } from './softwareCardanoSdkAdapter';

export const cardanoWallets: ChainWallets = {
  [CoinType.ADA]: {
    signers: {
      [QDFlowType.SWFlow]: () => new SoftwareCardanoSdkAdapter(),
      [QDFlowType.QDUFlow]: () => new CardanoSdkAdapter(QDFlowType.QDUFlow),
      [QDFlowType.QDRFlow]: () => new RoCardanoSdkAdapter(),
    },
    createWallet: (signer, flow) =>
      new Wallet(
        new CardanoApiAdapter(
          CoinType.ADA,
          flow === QDFlowType.SWFlow ? WalletMode.Software : WalletMode.Hardware,
          flow === QDFlowType.QDUFlow ? ROOM_ON_CARD : ROOM,
        ),
        signer,
        new CardanoDisplayAdapter(),
        new CardanoRawDataParser(),
      ),
  },
};
