import { i18n } from '@/ui/i18n/i18n';
import { stringToLocalForDisplay } from './localNumbers';

/** "0.3%", and as each language has it: "0,3 %", "%0,3". Its sign stays with it, from right to left too. */
export const toPercentText = (percent: string | number, sign = ''): string =>
  i18n.t('cmm_percent', { value: sign + stringToLocalForDisplay(percent) });
