import { useEffect } from 'react';
import { useCurrentCard, useOnboardedCards } from '@/database/cards/cardHooks';
import { deviceFacts } from '@/platform/device';
import { getPhoneLocales } from '@/platform/locale';
import { CardTypeMapper } from '@/utils/cardId';
import { PropertyName } from './eventTracker';
import { getEventTracker } from './trackers';

/** Adds facts about the current card and the app to every event. */
export function useSetEventTrackingSuperPropertyEffect(): void {
  const { cardId, seVersion, accountDigest, accountDigest20, onboarded } = useCurrentCard() ?? {};
  const cards = useOnboardedCards();
  const hotWithSeed = cards.some(card => CardTypeMapper.isHotWallet(card.cardId)) ? 1 : 0;
  const coldWithSeed = cards.length - hotWithSeed;

  useEffect(() => {
    getEventTracker().setProperty(PropertyName.CARD, {
      id: cardId,
      type: cardId && CardTypeMapper.mapFromCardId(cardId),
      firmware_ver: seVersion,
      account_digest: accountDigest,
      account_digest_20: accountDigest20,
    });
  }, [cardId, seVersion, accountDigest, accountDigest20]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another card may make a guest of the same person
  useEffect(() => {
    const [locale] = getPhoneLocales();
    getEventTracker().setProperty(PropertyName.APP, {
      language: locale?.languageCode,
      region: Intl.DateTimeFormat().resolvedOptions().timeZone,
      country: locale?.countryCode,
      version: deviceFacts.appVersion,
      hot_with_seed: String(hotWithSeed),
      cold_with_seed: String(coldWithSeed),
      guest: String(!onboarded),
    });
  }, [cardId, hotWithSeed, coldWithSeed, onboarded]);
}
