import { findFiatName } from '@/services/purchase/fiatNames.table';

/** "1 dollar des États-Unis": the phones' script engine names currencies only beside an amount. */
function nameBesideAmount(language: string, currency: string): string | undefined {
  const text = new Intl.NumberFormat(language, {
    style: 'currency',
    currency,
    currencyDisplay: 'name',
    minimumFractionDigits: 0,
    maximumFractionDigits: 0,
  }).format(1);
  const name = text.replace(/[1١۱]([.,٫][0٠۰]+)?/, '').trim();
  return name === currency ? undefined : name;
}

/** Names currencies in the given language if the phone can, or else in English. The name may be empty. */
export function makeCurrencyNames(language: string): (code: string) => string {
  const names =
    'DisplayNames' in Intl && new Intl.DisplayNames([language], { type: 'currency', fallback: 'none' });
  return code => {
    try {
      return (names ? names.of(code) : nameBesideAmount(language, code)) || findFiatName(code) || '';
    } catch {
      // Not every rate belongs to a currency with a standard code.
      return findFiatName(code) ?? '';
    }
  };
}
