import { utils } from 'card-sdk';
import { useState } from 'react';
import { useRootNavigation } from '@/features/navigation/hooks';
import { normalizeMnemonic } from '@/services/secrets/mnemonic';
import { delay } from '@/utils/delay';
import { RouteName } from '@/utils/routeName.table';
import { Sealed } from '@/utils/sealed';
import { SetPrimaryFlow } from './setPrimaryFlow';

/** Waits until the loading overlay is visible, because the calculation blocks the app. */
const OVERLAY_SHOWS_MS = 500;

/** Derives the seeds for the cards from a recovery phrase, and opens the page for the first card. */
export function useGenSeedsHexAndNavigateToSetPrimartCard() {
  const navigation = useRootNavigation();
  const [isGeneratingSeedsHex, setIsGeneratingSeedsHex] = useState(false);

  const genSeedsHexAndNavigate = async (mnemonic: string, password: Sealed): Promise<void> => {
    const phrase = normalizeMnemonic(mnemonic);
    setIsGeneratingSeedsHex(true);
    const startedAt = Date.now();
    try {
      await delay(OVERLAY_SHOWS_MS);
      const seedsHex = await utils.createSeedsHexByMnemonic(phrase);
      console.log(`genSeedsHexAndNavigate spent ${Date.now() - startedAt} ms`);
      navigation.navigate(RouteName.SETUP_RO_SET_PRIMARY_CARD, {
        flow: SetPrimaryFlow.AppGenerateSeed,
        password,
        seedsHex: new Sealed(seedsHex),
      });
    } catch (error) {
      // The error's message may contain words of the phrase.
      console.log('genSeedsHexAndNavigate error:', (error as Error).name);
    } finally {
      setIsGeneratingSeedsHex(false);
    }
  };

  return { isGeneratingSeedsHex, genSeedsHexAndNavigate };
}
