import { CardInfoValidator } from 'card/connection/cardInfoValidator';
import { FirmwareUpdateRouteParamsService } from 'card/firmware/firmwareUpdateRouteParams';
import { note } from 'card/note';
import type { ConnectedCardInfo } from 'card/services/cardInfo';
import { CardUtils } from 'card/services/cardUtils';
import { type RefObject, useRef } from 'react';
import { getCardRepository } from '@/database/cards/cardRepository';
import { useRootNavigation } from '@/features/navigation/hooks';
import { requiredSetupUvoInfo } from '@/state/setup';
import { getStore } from '@/state/store';
import { RouteName } from '@/utils/routeName.table';
import { forgetUncheckedSeed, seedStateOf } from '../uncheckedSeed';
import { type ExecuteRef, useCardStep } from '../useCardStep';
import { type ActivateCardState, ActivateCardStateMapper } from './activateCardState';
import { FirmwareUpdateCheck, FirmwareUpdateCheckedResult } from './firmwareUpdateCheck';
import { useEnforceFirmwareUpdateUseCase } from './useEnforceFirmwareUpdateUseCase';
import { useGetCardInfoForRegister } from './useGetCardInfoForRegister';
import { useRegisterBleCard } from './useRegisterBleCard';

interface Needs {
  executeRef: ExecuteRef;
  addHardwareDefaultCoinsRef: RefObject<() => Promise<void>>;
  /** Resolves to whether the user wants to start pairing. */
  showPairingHint: () => Promise<boolean>;
  showFirmwareUpdate: (forceUpdate: boolean) => void;
  /** The card isn't empty: the user may not have written down its recovery phrase, or this phone may not have made it. */
  showWhatIsThere: (found: 'unchecked' | 'wallet') => void;
}

/** Reads the selected card, offers new firmware, pairs the card and opens the next step. */
export function useActivateBleCardUseCase(needs: Needs) {
  const navigation = useRootNavigation();
  const runStep = useCardStep(needs.executeRef);
  const getCardInfo = useGetCardInfoForRegister(needs.executeRef);
  const register = useRegisterBleCard(needs.executeRef);
  const { checkAppletAndEnforceFirmwareUpdate } = useEnforceFirmwareUpdateUseCase(needs.executeRef);
  /** The card to continue with after the user's answer to a firmware update. */
  const offered = useRef<ConnectedCardInfo>(undefined);

  /** Undefined for a card without firmware: the connection has already offered the update. */
  const readCard = async (): Promise<ConnectedCardInfo | undefined> => {
    try {
      return await getCardInfo();
    } catch (error) {
      if (CardUtils.isRefusal(error)) {
        const { isAppletExisting, error: reason } = await checkAppletAndEnforceFirmwareUpdate();
        if (!isAppletExisting && !CardUtils.isRefusal(reason)) return undefined;
      }
      throw error;
    }
  };

  const openWallet = () => runStep(() => needs.addHardwareDefaultCoinsRef.current());

  const continuations: Record<ActivateCardState, (card: ConnectedCardInfo) => Promise<void> | void> = {
    async RecoverCoins({ cardId }) {
      if (seedStateOf(cardId, true) === 'unchecked') needs.showWhatIsThere('unchecked');
      // Its keys are compared with those that this phone has.
      else if (getCardRepository().isOnboarded(cardId)) await openWallet();
      // A counterfeit can come with its thief's wallet, and say that it knows this phone.
      else needs.showWhatIsThere('wallet');
    },
    GoToCreationOrRecovery: () => navigation.navigate(RouteName.SETUP_UVO_SELECT_CREATION_OR_RECOVERY),
    GoToLockedCard: () => navigation.navigate(RouteName.CARD_LOCKED),
    GoToPairingPassword: ({ walletStatus }) =>
      navigation.navigate(RouteName.SETUP_UVO_PAIRING_PASSWORD, { walletStatus }),
    async RegisterDevice(card) {
      await register();
      // An unpaired card was reset, so any seed that it made before is gone.
      forgetUncheckedSeed(card.cardId);
      await goOn({ ...card, isCardRecognized: true });
    },
  };
  const goOn = async (card: ConnectedCardInfo) => continuations[ActivateCardStateMapper.activate(card)](card);

  const seeToFirmware = async (card: ConnectedCardInfo) => {
    // An update only keeps the wallet if the card is paired with this phone, so pair it first.
    if (CardInfoValidator.isDeviceChanged(card)) return goOn(card);
    const result = FirmwareUpdateCheck.check(card);
    const isForced = result === FirmwareUpdateCheckedResult.ForceUpdate;
    if (!isForced && result !== FirmwareUpdateCheckedResult.NewVersionAvailable) return goOn(card);
    offered.current = card;
    needs.showFirmwareUpdate(isForced);
  };

  return {
    /** Resolves once the next screen or question is shown. */
    async activate() {
      if (!(await needs.showPairingHint())) return;
      const card = await readCard();
      if (!card) return;
      // If the same phrase is restored on this empty card, its labels and addresses are kept.
      if (!card.walletStatus) note(() => getCardRepository().markAsLostPairing(card.cardId));
      await seeToFirmware(card);
    },
    async skipUpdate() {
      if (offered.current) await goOn(offered.current);
    },
    openWallet,
    update() {
      if (!offered.current) return;
      const { bleDeviceId } = requiredSetupUvoInfo(getStore().getState());
      const params = FirmwareUpdateRouteParamsService.fromCardInfo(offered.current, bleDeviceId);
      navigation.navigate(RouteName.FIRMWARE_UPDATE, params);
    },
  };
}
