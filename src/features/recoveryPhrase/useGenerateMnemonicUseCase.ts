/*
 * Offers a new English phrase together with its loading state, its error and a way to try again.
 */
import { generateMnemonic } from '@/services/secrets/mnemonic';
import { useAnswer } from '@/ui/hooks/useAnswer';

export class GenerateMnemonicError extends Error {
  override name = 'GenerateMnemonicError';
}

/** Creates a new phrase when mounted. */
export function useGenerateMnemonicUseCase({ mnemonicLength }: { mnemonicLength: number }) {
  const { data, loading, error, tryAgain } = useAnswer(
    () => generateMnemonic({ strength: mnemonicLength, lang: 'english' }),
    [mnemonicLength],
    {
      initialData: '',
      // Gives callers one error type and keeps the message of the failure behind the name of this
      // step.
      toError: failure =>
        new GenerateMnemonicError(`useGenerateMnemonicUseCase.createSeedPhrases >>> ${failure.message}`),
    },
  );
  return { error, isLoading: loading, mnemonic: data, createSeedPhrases: tryAgain };
}
