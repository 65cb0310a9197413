/** The plural rules of each language (Unicode CLDR). They return the index of the form for `n`. */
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

/** The number of plural forms. Languages that aren't listed have one. */
export const pluralForms: Record<string, number> = { en: 2, es: 2, fr: 2, ru: 3, ar: 6 };

/** Selects the form for a number and replaces its `#`: for 3, "# day" and "# days" become "3 days". */
export function countForm(language: string, forms: readonly string[], value: unknown): string {
  const number = Number(value);
  const group = Number.isInteger(number) && number >= 0 ? groups[language]?.(number) : undefined;
  return (forms[group ?? forms.length - 1] ?? forms.at(-1) ?? '').replaceAll('#', String(value));
}
