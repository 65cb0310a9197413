import {
  CardHasNoWalletError,
  CardWalletInBackupAreaError,
  DeviceChangedError,
  NotSpecifiedCardIdError,
} from '../errors/cardErrors';
import type { ConnectedCardInfo } from '../services/cardInfo';
import { CardUtils } from '../services/cardUtils';

type WalletFacts = Pick<ConnectedCardInfo, 'cardId' | 'walletStatus' | 'isCardRecognized'>;

/** Checks before a card is used with its wallet. */
export const CardInfoValidator = {
  verify(cardInfo: WalletFacts): void {
    if (!cardInfo.walletStatus) throw new CardHasNoWalletError(cardInfo.cardId);
    if (!cardInfo.isCardRecognized) throw new DeviceChangedError(cardInfo.cardId);
  },

  /** An interrupted update leaves the wallet in the backup area. Cards that reject the command have none. */
  async assertWalletNotInBackupArea(
    { cardId, walletStatus }: WalletFacts,
    checkHasBackupData: () => Promise<boolean>,
  ): Promise<void> {
    if (walletStatus) return;
    const hasBackupData = await checkHasBackupData().catch(error => {
      console.log('CardInfoValidator.assertWalletNotInBackupArea >> checkHasBackupData error: ', error);
      if (!CardUtils.isRefusal(error)) throw error;
      return false;
    });
    if (hasBackupData) throw new CardWalletInBackupAreaError(cardId);
  },

  /** The card has a wallet but is paired with another phone, or with this one before it lost its keys. */
  isDeviceChanged: ({ walletStatus, isCardRecognized }: Omit<WalletFacts, 'cardId'>): boolean =>
    walletStatus && !isCardRecognized,

  verifyCardId(cardId: string, expectedCardId: string): void {
    if (cardId !== expectedCardId) throw new NotSpecifiedCardIdError(expectedCardId);
  },
};
