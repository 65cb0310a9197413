import { useCallback, useState } from 'react';
import { generateMnemonic } from '@/services/secrets/mnemonic';
import { useMountEffect } from '@/utils/hooks/lifecycle';

export class GenerateMnemonicError extends Error {
  override name = 'GenerateMnemonicError';
}

/** A new phrase, made as soon as the component is there. */
export function useGenerateMnemonicUseCase({ mnemonicLength }: { mnemonicLength: number }) {
  const [error, setError] = useState<GenerateMnemonicError>();
  const [isLoading, setIsLoading] = useState(true);
  const [mnemonic, setMnemonic] = useState('');
  const createSeedPhrases = useCallback(async () => {
    setIsLoading(true);
    try {
      setMnemonic(await generateMnemonic({ strength: mnemonicLength, lang: 'english' }));
      setError(undefined);
    } catch (failure) {
      const reason = (failure as Error).message;
      setError(new GenerateMnemonicError(`useGenerateMnemonicUseCase.createSeedPhrases >>> ${reason}`));
    } finally {
      setIsLoading(false);
    }
  }, [mnemonicLength]);
  useMountEffect(createSeedPhrases);
  return { error, isLoading, mnemonic, createSeedPhrases };
}
