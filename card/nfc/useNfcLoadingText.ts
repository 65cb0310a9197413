import { useEffect, useState } from 'react';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { SECOND } from '@/utils/time';
import { NfcState } from './nfcManager';

const MOST_DOTS = 4;
/** As wide as a dot, so that the text doesn't move when dots appear. */
const NO_DOT = '\u2008';

/**
 * The text in the sheet: the given one until a card is found, then a request to keep holding it, with more and more
 * dots.
 */
export function useNfcLoadingText(nfcState: NfcState, defaultText: string): string {
  const { t } = useTranslation();
  const [seconds, setSeconds] = useState(0);
  const isWorking = nfcState === NfcState.Transceiving;
  useEffect(() => {
    if (!isWorking) return;
    const timer = setInterval(() => setSeconds(count => count + 1), SECOND);
    return () => {
      clearInterval(timer);
      setSeconds(0);
    };
  }, [isWorking]);
  if (!isWorking) return defaultText;
  return `${t('tappingCard_des')} ${'.'.repeat((seconds % MOST_DOTS) + 1).padEnd(MOST_DOTS, NO_DOT)}`;
}
