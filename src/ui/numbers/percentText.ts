import { i18n } from '@/ui/i18n/i18n';
import { stringToLocalForDisplay } from './localNumbers';

/** "0.3%" in the format of each language: "0,3 %", "%0,3". The sign always stays with the number. */
export const toPercentText = (percent: string | number, sign = ''): string =>
  i18n.t('cmm_percent', { value: sign + stringToLocalForDisplay(percent) });
