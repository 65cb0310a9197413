/*
 * Generates a recovery phrase and turns it into seeds for the first card. The finished phrase goes
 * with the sealed password to the hook, which derives the seeds, opens the card page and drives
 * the loading overlay meanwhile.
 */
import { useRouteParams } from '@/features/navigation/hooks';
import { GenerateMnemonicContainer } from '@/features/recoveryPhrase/GenerateMnemonicContainer';
import { LoadingView } from '@/ui/loading/LoadingView';
import { useGenSeedsHexAndNavigateToSetPrimartCard } from './useGenSeedsHexAndNavigateToSetPrimartCard';

export function SetupRoCreationGenerateMnemonic() {
  const { createdPassword } = useRouteParams('SETUP_RO_CREATION_GENERATE_MNEMONIC');
  const { isGeneratingSeedsHex, genSeedsHexAndNavigate } = useGenSeedsHexAndNavigateToSetPrimartCard();
  return (
    <>
      <GenerateMnemonicContainer
        onMnemonicGenerated={mnemonic => void genSeedsHexAndNavigate(mnemonic, createdPassword)}
      />
      <LoadingView isLoading={isGeneratingSeedsHex} />
    </>
  );
}
