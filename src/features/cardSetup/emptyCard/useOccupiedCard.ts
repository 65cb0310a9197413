import { getCardRepository } from '@/database/cards/cardRepository';
import { useRootNavigation } from '@/features/navigation/hooks';
import { trackRepairCardResetInitiated } from '@/services/tracking/repairEvents';
import { ResetEntryPoint } from '@/services/tracking/resetWalletEvents';
import { OnboardMethod, requireBleRegisterTarget, selectOnboardMethod } from '@/state/setup';
import { getStore } from '@/state/store';
import { RouteName } from '@/utils/routeName.table';
import { useResetCardUseCase } from '../activation/useResetCardUseCase';
import { getUncheckedSeedWords } from '../uncheckedSeed';
import type { ExecuteRef } from '../useCardStep';

/** The options for a card that isn't empty. */
export function useOccupiedCard(executeRef: ExecuteRef) {
  const navigation = useRootNavigation();
  const { resetCardAsync } = useResetCardUseCase(executeRef);
  return {
    enterSum(): void {
      const { cardId } = requireBleRegisterTarget(getStore().getState());
      const mnemonicLength = String(getUncheckedSeedWords(cardId));
      navigation.navigate(RouteName.SETUP_UVO_VERIFY_CHECKSUM_OF_MNEMONIC, { mnemonicLength });
    },
    /** Resolves to whether the card was reset. It then has no paired phones either. */
    reset(currentRouteName?: RouteName): Promise<boolean> {
      const { getState } = getStore();
      // During a repair, this is the card that is being paired again, not the last one that was set up.
      const setupUvoInfo = requireBleRegisterTarget(getState());
      if (selectOnboardMethod(getState()) === OnboardMethod.RepairCard) trackRepairCardResetInitiated();
      return resetCardAsync({
        setupUvoInfo,
        ...(currentRouteName && { currentRouteName }),
        entryPoint: ResetEntryPoint.BLE_SEARCH,
        clearWalletData: getCardRepository().isOnboarded(setupUvoInfo.cardId),
      });
    },
  };
}
