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
    /** The card then has no paired phones either, so the set-up begins with the search again. */
    async reset(currentRouteName?: RouteName): Promise<void> {
      const { getState } = getStore();
      // During a repair, this is the card that is being paired again, not the last one that was set up.
      const setupUvoInfo = requireBleRegisterTarget(getState());
      if (selectOnboardMethod(getState()) === OnboardMethod.RepairCard) trackRepairCardResetInitiated();
      const cards = getCardRepository();
      const clearWalletData = cards.isOnboarded(setupUvoInfo.cardId);
      const isReset = await resetCardAsync({
        setupUvoInfo,
        ...(currentRouteName && { currentRouteName }),
        entryPoint: ResetEntryPoint.BLE_SEARCH,
        clearWalletData,
      });
      if (!isReset) return;
      if (clearWalletData && !cards.findAllOnboarded().length) {
        // The home below has no wallet any more.
        navigation.reset({
          index: 1,
          routes: [{ name: RouteName.WELCOME }, { name: RouteName.SETUP_BLE_SEARCH_DEVICE }],
        });
      } else navigation.popTo(RouteName.SETUP_BLE_SEARCH_DEVICE);
    },
  };
}
