/*
 * Registers this phone with the typed password, then adds the default coins if the card has a
 * wallet, or else leads to the choice of how it gets one. A failed registration goes to explain,
 * which answers with an alert, the page for locked cards or a text at the field. A ref remembers a
 * successful registration, so that pressing again after the coins failed doesn't pair twice.
 */
import { disconnectIdleCard } from 'card/connection/cardConnection';
import { type RefObject, useRef, useState } from 'react';
import { useRootNavigation } from '@/features/navigation/hooks';
import type { AlertController } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { RouteName } from '@/utils/routeName.table';
import { useGetCardInfoForRegister } from '../activation/useGetCardInfoForRegister';
import { useRegisterBleCard } from '../activation/useRegisterBleCard';
import { type ExecuteRef, useCardStep } from '../useCardStep';
import { CardErrorUtils } from './cardErrorUtils';

interface Pairing {
  walletStatus: boolean;
  password: string;
}

/** Pairs this phone with a card that already has other paired phones. */
export function usePairNewDeviceUseCase(
  addHardwareDefaultCoinsRef: RefObject<() => Promise<void>>,
  pairListFullAlert: RefObject<AlertController | undefined>,
  executeRef: ExecuteRef,
) {
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  const runStep = useCardStep(executeRef);
  const register = useRegisterBleCard(executeRef);
  const getCardInfo = useGetCardInfoForRegister(executeRef);
  /** Once set, a retry only adds the coins. */
  const isRegistered = useRef(false);
  const [errorMessage, setErrorMessage] = useState<string>();

  const explain = async (error: Error) => {
    if (CardErrorUtils.isPairDeviceFullError(error)) return pairListFullAlert.current?.showAlert();
    if (!CardErrorUtils.isWrongPairPasswordError(error) && !CardErrorUtils.isLockedError(error)) {
      return setErrorMessage(t('tv_input_password_unfit'));
    }
    const { freezeStatus, pairRemainTimes } = await getCardInfo();
    // With 3 tries left the user reads that number, with 1 a warning that it is the last, and with
    // 0 the page is replaced, so that going back doesn't lead to the password again.
    if (freezeStatus || pairRemainTimes <= 0) return navigation.replace(RouteName.CARD_LOCKED);
    setErrorMessage(
      pairRemainTimes === 1
        ? t('tv_input_password_lastTry')
        : t('tv_input_password_remainingTime', { remainingTime: pairRemainTimes }),
    );
  };

  const pair = async ({ walletStatus, password }: Pairing): Promise<void> => {
    if (!isRegistered.current) {
      try {
        const { error } = await register({ pairingPassword: password, catchError: true });
        // The await matters: explain may still ask the card for its remaining tries, and without
        // it the finally block would disconnect the card meanwhile.
        if (error) return await explain(error);
        isRegistered.current = true;
        setErrorMessage(undefined);
      } finally {
        // The user may have to look at the other phone again, which reads the password from the card.
        if (!isRegistered.current) await disconnectIdleCard();
      }
    }
    // No phrase is passed on here, because the wallet is on the card already.
    if (walletStatus) await runStep(() => addHardwareDefaultCoinsRef.current());
    else navigation.replace(RouteName.SETUP_UVO_SELECT_CREATION_OR_RECOVERY);
  };

  return { pair, errorMessage };
}
