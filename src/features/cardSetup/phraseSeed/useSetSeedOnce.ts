import { CardHasWalletError } from 'card/errors/cardErrors';
import type { CardService } from 'card/services/cardService';
import { CardUtils } from 'card/services/cardUtils';
import { utils } from 'card-sdk';
import { useCallback, useRef } from 'react';
import { AccountDigestGenerator } from '@/services/secrets/accountDigest';
import { normalizeMnemonic } from '@/services/secrets/mnemonic';
import { forgetUncheckedSeed } from '../uncheckedSeed';

async function holdsSeedOf(card: CardService, phrase: string): Promise<boolean> {
  const { accountDigest20 } = await card.getCardInfo();
  return accountDigest20 === (await AccountDigestGenerator.bip32generate(phrase));
}

/** Returns the function that stores a phrase's seed on a card. Does nothing if it is already there. */
export function useSetSeedOnce() {
  const lastPhrase = useRef('');
  return useCallback(async (card: CardService, mnemonic: string): Promise<void> => {
    const phrase = normalizeMnemonic(mnemonic);
    if (phrase === lastPhrase.current) return;
    const seed = await utils.createSeedsHexByMnemonic(phrase);
    try {
      await card.setSeed(seed);
    } catch (error) {
      // An earlier attempt may have succeeded if only its reply was lost.
      if (!CardUtils.isWalletExisting(error)) throw error;
      if (!(await holdsSeedOf(card, phrase))) throw new CardHasWalletError();
    }
    lastPhrase.current = phrase;
    forgetUncheckedSeed(await card.getCardId());
  }, []);
}
