import { CardInfoValidator } from 'card/connection/cardInfoValidator';
import { CardNoAppletError, NotSpecifiedCardIdError } from 'card/errors/cardErrors';
import { getCardServiceByCardId } from 'card/registry';
import type { ConnectedCardInfo } from 'card/services/cardInfo';
import { hasKnownKeys } from '@/chains/knownKeys';
import { findCardOfSameSet } from '@/features/cardSetup/onboarding/findCardOfSameSet';
import { OnboardCardService } from '@/features/cardSetup/onboarding/onboardCardService';

export enum RepairCardState {
  NoWalletOnCard = 'NoWalletOnCard',
  AlreadyPaired = 'AlreadyPaired',
  GoToPairingPassword = 'GoToPairingPassword',
}

/** The card has been reset and contains no wallet. */
export class RepairCardNoWalletError extends Error {
  override name = 'RepairCardNoWalletError';
}

/** The card doesn't recognise this phone any more and must be paired again. */
export class RepairCardNeedPairingPasswordError extends Error {
  override name = 'RepairCardNeedPairingPasswordError';
}

/** A different card than expected, but with the same wallet. */
export class RepairCardOfSameSetError extends Error {
  override name = 'RepairCardOfSameSetError';
  constructor(readonly heldCard: ConnectedCardInfo) {
    super(heldCard.cardId);
  }
}

type PairingFacts = Pick<ConnectedCardInfo, 'pairStatus' | 'walletStatus' | 'isCardRecognized'>;

export const RepairCardStateMapper = {
  map({ pairStatus, walletStatus, isCardRecognized }: PairingFacts): RepairCardState {
    if (!pairStatus || !walletStatus) return RepairCardState.NoWalletOnCard;
    return isCardRecognized ? RepairCardState.AlreadyPaired : RepairCardState.GoToPairingPassword;
  },
};

/** Restores the pairing with a card that still recognises this phone. The card must be connected. */
export async function repairHardwareCardFlow(cardId: string): Promise<void> {
  const card = getCardServiceByCardId(cardId);
  if (!(await card.selectApplet()).status) throw new CardNoAppletError();
  const cardInfo = await card.getCardInfo();
  if (cardInfo.cardId !== cardId) {
    const isCopy = cardInfo.walletStatus && findCardOfSameSet(cardInfo) === cardId;
    // A card that isn't paired tells its keys later, before it takes the place of this one.
    const isBelieved = isCopy && (!cardInfo.isCardRecognized || (await hasKnownKeys(cardId)));
    throw isBelieved ? new RepairCardOfSameSetError(cardInfo) : new NotSpecifiedCardIdError(cardId);
  }
  // An interrupted update has left the wallet there, and another one brings it back.
  await CardInfoValidator.assertWalletNotInBackupArea(cardInfo, () => card.checkHasBackupData());
  switch (RepairCardStateMapper.map(cardInfo)) {
    case RepairCardState.NoWalletOnCard:
      throw new RepairCardNoWalletError();
    case RepairCardState.GoToPairingPassword:
      throw new RepairCardNeedPairingPasswordError();
    case RepairCardState.AlreadyPaired:
      await OnboardCardService.repairHardwareCard(cardInfo);
  }
}
