import { disconnectIdleCard } from 'card/connection/cardConnection';
import { CardHasNoWalletError, NotSpecifiedCardIdError } from 'card/errors/cardErrors';
import { getCardServiceByCardId } from 'card/registry';
import { type RefObject, useLayoutEffect, useRef } from 'react';
import { deriveKeysForHardware } from '@/chains/accounts';
import { getDefaultCoinTypes } from '@/chains/recoverWallets';
import { useResetAndNavigateToWallet, useRootNavigation } from '@/features/navigation/hooks';
import { OnboardMethod, RepairResult, requireBleRegisterTarget, selectOnboardMethod } from '@/state/setup';
import { getStore } from '@/state/store';
import { WalletMode } from '@/utils/cardId';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import {
  AlreadyOnboardedAlert,
  tellAlreadyOnboarded,
  useShowAlreadyOnboardedAlertRef,
} from './AlreadyOnboardedAlert';
import { useOtherWalletAlert } from './OtherWalletAlert';
import { OnboardCardService } from './onboardCardService';

type AddHardwareDefaultCoins = () => Promise<void>;

const notDrawn: AddHardwareDefaultCoins = async () => {
  throw new Error('useAddHardwareDefaultCoinsRef >>> no AddHardwareDefaultCoinsContainer is drawn');
};

/** Completes the set-up once it is passed to an `AddHardwareDefaultCoinsContainer`. */
export const useAddHardwareDefaultCoinsRef = () => useRef(notDrawn);

async function onboardConnectedCard(): Promise<void> {
  const { getState } = getStore();
  const { cardId, bleDeviceId } = requireBleRegisterTarget(getState());
  const isRepair = selectOnboardMethod(getState()) === OnboardMethod.RepairCard;
  const cardInfo = await getCardServiceByCardId(cardId).getCardInfo();
  if (!cardInfo.walletStatus) throw new CardHasNoWalletError(cardId);
  if (isRepair) {
    if (cardInfo.cardId !== cardId) throw new NotSpecifiedCardIdError(cardId);
    return OnboardCardService.repairHardwareCard(cardInfo, RepairResult.Repaired);
  }
  const keys = await deriveKeysForHardware(WalletMode.Hardware, getDefaultCoinTypes(cardId), cardId);
  await OnboardCardService.createAndOnboardHardwareCard(cardInfo, {
    extendedKeyMap: keys.extendedKeyMapByCoinType,
    bleDeviceId,
  });
}

interface Props {
  addHardwareDefaultCoinsRef: RefObject<AddHardwareDefaultCoins>;
}

/** The last step of every set-up: adds the default coins and opens the wallet. */
export function AddHardwareDefaultCoinsContainer({ addHardwareDefaultCoinsRef }: Props) {
  const navigation = useRootNavigation();
  const goToWallet = useResetAndNavigateToWallet(navigation);
  const showAlreadyOnboarded = useShowAlreadyOnboardedAlertRef();
  const otherWallet = useOtherWalletAlert(() => {
    goToWallet();
    void disconnectIdleCard();
  });
  const tell = useLatestRef(otherWallet.tell);

  useLayoutEffect(() => {
    addHardwareDefaultCoinsRef.current = async () => {
      try {
        await onboardConnectedCard();
      } catch (error) {
        if (tellAlreadyOnboarded(showAlreadyOnboarded, error) || tell.current(error)) return;
        throw error;
      }
      // Let the card session end first: leaving its screen would cancel it.
      setTimeout(() => {
        goToWallet();
        void disconnectIdleCard();
      });
    };
  }, [addHardwareDefaultCoinsRef, goToWallet, showAlreadyOnboarded, tell]);

  return (
    <>
      <AlreadyOnboardedAlert navigation={navigation} showAlertRef={showAlreadyOnboarded} />
      {otherWallet.alert}
    </>
  );
}
