import { useRef } from 'react';
import { steadyNow } from '@/platform/steadyClock';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useShowToast } from '@/ui/toast/useShowToast';
import { DeeplinkUtils } from '@/utils/deeplinkUtils';
import { SECOND } from '@/utils/time';

/** Sites can open a link again and again. */
const QUIET_MS = 5 * SECOND;

/** Returns the function that says of a refused link how the site connects here, if that is what the link is for. */
export function useTellNoPairing(): (url: string) => void {
  const { t } = useTranslation();
  const showToast = useShowToast();
  const toldAt = useRef(Number.NEGATIVE_INFINITY);
  return url => {
    if (!DeeplinkUtils.beginsConnection(url) || steadyNow() - toldAt.current < QUIET_MS) return;
    toldAt.current = steadyNow();
    showToast(t('browser_toast_noPairing'));
  };
}
