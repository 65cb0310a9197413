const lengthOf = (value: string): number => value.trim().length;

/** What the forms of the bank ramp take. */
export const InputValidator = {
  /** As it was typed: a blank before or behind it makes another address. */
  validateEmail: (value: string): boolean => /^[a-zA-Z0-9._%+-]+@[a-zA-Z0-9.-]+\.[a-zA-Z]{2,}$/.test(value),
  validateFullName: (value: string): boolean => lengthOf(value) >= 2,
  validateMinLength: (min: number, value: string): boolean => lengthOf(value) >= min,
  validateMaxLength: (max: number, value: string): boolean => lengthOf(value) <= max,
  validateLength: (length: number, value: string): boolean => lengthOf(value) === length,
  validateNumeric: (value: string): boolean => /^\d+$/.test(value.trim()),
  /** Printable ASCII. */
  validateACHAccountOwnerName: (value: string): boolean => /^(?!\s*$)[\x20-\x7E]*$/.test(value.trim()),
  validateWireAccountOwnerName: (value: string): boolean =>
    /^[ \w!"#$%&'()+,\-./:;<=>?@\\`~]*$/.test(value.trim()),
  /** The service writes the ends of a text as another language does. */
  normalizePostalCodeFormat: (pattern: string): string =>
    pattern.trim().replace(/^\\A/, '^').replace(/\\Z$/, '$$'),
};
