/*
 * Defines how a Cardano wallet is put together for each way of signing. The table holds one signer
 * factory per flow, and createWallet joins the finished signer with the network adapter, the
 * display adapter and the raw data parser. The network adapter also gets the flow's function from
 * ROOMS, which finds the room by card ID.
 */
import { info } from 'card-sdk';
import { CoinType } from '@/coins/coinType.table';
import { getCardRepository } from '@/database/cards/cardRepository';
import { QDFlowType, WalletMode } from '@/utils/cardId';
import type { ChainWallets } from '../wallet/chain';
import { Wallet } from '../wallet/wallet';
import { CardanoApiAdapter } from './cardanoApiAdapter';
import { CardanoDisplayAdapter, CardanoRawDataParser } from './cardanoPresentation';
import { CardanoSdkAdapter } from './cardanoSdkAdapter';
import { RoCardanoSdkAdapter } from './roCardanoSdkAdapter';
import { ROOM, ROOM_ON_CARD, type Room } from './room';
import { SoftwareCardanoSdkAdapter } from './softwareCardanoSdkAdapter';

/** NFC cards whose firmware runs scripts have no more room than Uvo cards. */
function findRoomOnHeldCard(cardId: string): Room {
  const seVersion = getCardRepository().findOneById(cardId)?.seVersion;
  // A card that isn't stored, or has no version, gets the larger choice ROOM. A known version has
  // to be below the limit to get ROOM_ON_CARD; one equal to it gets ROOM.
  return seVersion && seVersion < info.RO_SIGNING_ONLY_SE_VERSION ? ROOM_ON_CARD : ROOM;
}

/**
 * The software flow has no entry, so its adapter is created with undefined here.
 */
const ROOMS: Partial<Record<QDFlowType, (cardId: string) => Room>> = {
  [QDFlowType.QDUFlow]: () => ROOM_ON_CARD,
  [QDFlowType.QDRFlow]: findRoomOnHeldCard,
};

export const cardanoWallets: ChainWallets = {
  [CoinType.ADA]: {
    signers: {
      [QDFlowType.SWFlow]: () => new SoftwareCardanoSdkAdapter(),
      [QDFlowType.QDUFlow]: () => new CardanoSdkAdapter(QDFlowType.QDUFlow),
      [QDFlowType.QDRFlow]: () => new RoCardanoSdkAdapter(),
    },
    // The flow decides both the mode and the room, so it must be the one that the signer was made
    // for.
    createWallet: (signer, flow) =>
      new Wallet(
        new CardanoApiAdapter(
          CoinType.ADA,
          flow === QDFlowType.SWFlow ? WalletMode.Software : WalletMode.Hardware,
          ROOMS[flow],
        ),
        signer,
        new CardanoDisplayAdapter(),
        new CardanoRawDataParser(),
      ),
  },
};
