/** The groups in which a language counts, as the Unicode CLDR has them for whole numbers: which one is it for `n`? */
const groups: Record<string, (n: number) => number> = {
  en: n => (n === 1 ? 0 : 1),
  es: n => (n === 1 ? 0 : 1),
  fr: n => (n < 2 ? 0 : 1),
  // день, дня, дней
  ru: n => {
    if (n % 10 === 1 && n % 100 !== 11) return 0;
    return n % 10 >= 2 && n % 10 <= 4 && (n % 100 < 12 || n % 100 > 14) ? 1 : 2;
  },
  // zero, one, two, few, many, other
  ar: n => {
    if (n < 3) return n;
    if (n % 100 < 3) return 5;
    return n % 100 <= 10 ? 3 : 4;
  },
};

/** How many forms a counted word has. Languages without a row say one form for all numbers. */
export const pluralForms: Record<string, number> = { en: 2, es: 2, fr: 2, ru: 3, ar: 6 };

/** The form that goes with a number, its `#` replaced: "# day" and "# days" for 3 are "3 days". */
export function countForm(language: string, forms: readonly string[], value: unknown): string {
  const number = Number(value);
  const group = Number.isInteger(number) && number >= 0 ? groups[language]?.(number) : undefined;
  return (forms[group ?? forms.length - 1] ?? forms.at(-1) ?? '').replaceAll('#', String(value));
}
