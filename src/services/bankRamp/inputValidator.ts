const lengthOf = (value: string): number => value.trim().length;

/** The input rules of the bank ramp's forms. */
export const InputValidator = {
  /** Not trimmed: a blank before or after it makes it invalid. */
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
  /** The service writes "\A" and "\Z" for the ends of a text, which JavaScript doesn't know. */
  normalizePostalCodeFormat: (pattern: string): string =>
    pattern.trim().replace(/^\\A/, '^').replace(/\\Z$/, '$$'),
};
