/**
 * Validates the wallet core's arguments, by function name. Written by hand, because schema compilers generate code at
 * runtime, which phones don't allow.
 */

const STRENGTHS = [12, 18, 24];

/** A phrase has 12, 18 or 24 words. */
export const validateStrength = (wordCount: unknown): boolean => STRENGTHS.includes(wordCount as number);

/**
 * Counts the parts between single spaces, so a doubled, leading or trailing space adds an empty
 * word. Twelve words with one doubled space count as 13 and fail.
 */
export const validateMnemonicLength = (phrase: string): boolean => validateStrength(phrase.split(' ').length);

/** Digits per word, by the type of a numeric phrase. */
const DIGITS: Record<string, number> = { '02': 6, '03': 5 };

/**
 * Checks only which characters a phrase has and, for numeric types, how many. The number of words
 * is left to `validateMnemonicLength`, which `RECOVER_WALLET` runs as well.
 */
export function validateMnemonic(mnemonicType: string, phrase: string): boolean {
  const letters = phrase.replace(/\s/g, '');
  // Capital letters fail, while an empty phrase passes here.
  if (mnemonicType === '01') return /^[a-z]*$/.test(letters);
  const digits = DIGITS[mnemonicType];
  // A type without an entry in `DIGITS` fails. Type '02' with 12 words needs 12 × 6 = 72 digits in
  // total, type '03' needs 60.
  return (
    digits !== undefined && /^\d*$/.test(letters) && letters.length === digits * phrase.split(' ').length
  );
}

/**
 * Returns undefined if the value passes, otherwise the end of a message, which `check` puts behind
 * the field's path.
 */
type Check = (value: unknown) => string | undefined;
type Data = Record<string, unknown>;

/**
 * `typeof` gives 'object' for null and for arrays too, so both have to be ruled out separately.
 */
const isRecord = (data: unknown): data is Data =>
  typeof data === 'object' && data !== null && !Array.isArray(data);

/**
 * Both bounds are inclusive, so `text(2, 2)` demands exactly two characters.
 */
const text =
  (minimum = 0, maximum = Number.POSITIVE_INFINITY): Check =>
  value => {
    if (typeof value !== 'string') return 'must be string';
    if (value.length < minimum) return `must NOT have fewer than ${minimum} characters`;
    return value.length > maximum ? `must NOT have more than ${maximum} characters` : undefined;
  };

const number =
  (minimum = Number.NEGATIVE_INFINITY, maximum = Number.POSITIVE_INFINITY): Check =>
  value => {
    // NaN needs its own test: both comparisons below are false for it, so it would pass any range.
    if (typeof value !== 'number' || Number.isNaN(value)) return 'must be number';
    if (value < minimum) return `must be >= ${minimum}`;
    return value > maximum ? `must be <= ${maximum}` : undefined;
  };

const boolean: Check = value => (typeof value === 'boolean' ? undefined : 'must be boolean');

/**
 * An empty list passes.
 */
const listOfTexts: Check = value =>
  Array.isArray(value) && value.every(item => typeof item === 'string')
    ? undefined
    : 'must be array of string';

interface Schema {
  properties: Record<string, Check>;
  /**
   * Only undefined counts as missing. A null gets past this list and then fails the type test of
   * its rule.
   */
  required: string[];
  /** Checks of the whole record. Their keys name the rule in error messages. */
  keywords?: Record<string, (data: Data) => boolean>;
  isList?: boolean;
}

const strength = {
  properties: { strength: number() },
  required: ['strength'],
  keywords: { validateStrength: (data: Data) => validateStrength(data.strength) },
};

const SCHEMAS = {
  RECOVER_WALLET: {
    properties: { mnemonicType: text(2, 2), mnemonic: text() },
    required: ['mnemonicType', 'mnemonic'],
    keywords: {
      // `check` runs the keywords only after all properties have passed, so both values are
      // strings by now. `String` just satisfies the compiler.
      validateMnemonicLength: ({ mnemonic }) => validateMnemonicLength(String(mnemonic)),
      validateMnemonic: ({ mnemonicType, mnemonic }) =>
        validateMnemonic(String(mnemonicType), String(mnemonic)),
    },
  },
  CREATE_WALLET: strength,
  GEN_MNEMONIC: { ...strength, properties: { strength: number(), lang: text() } },
  SETUP_ACCOUNT: { properties: { isCreate: boolean, coinCode: listOfTexts }, required: [] },
  SECURE_RECOVERY_CANCEL: { properties: { type: text(2, 2) }, required: ['type'] },
  SECURE_RECOVERY_INDEX: { properties: { index: number(0, 9) }, required: ['index'] },
  SECURE_RECOVERY_INIT: strength,
  HD_ACCOUNT: {
    properties: { keyId: text(), publicKey: text(66, 130), chainCode: text(64, 64) },
    required: ['keyId', 'publicKey', 'chainCode'],
    isList: true,
  },
} satisfies Record<string, Schema>;

/**
 * `satisfies` keeps the literal keys of `SCHEMAS`, so a new entry there extends this type by
 * itself.
 */
export type SchemaName = keyof typeof SCHEMAS;

/**
 * Shared by all callers and replaced by each `validate`, so `errorsText` has to be read before the
 * next validation.
 */
let errors: string[] = [];

/**
 * Works in three stages, each reached only if the one before found nothing: required names, single
 * values, whole record. Properties that the schema doesn't know are ignored.
 */
function check(data: unknown, { properties, required, keywords = {} }: Schema, path: string): string[] {
  if (!isRecord(data)) return [`${path} must be object`];
  const missing = required.filter(name => data[name] === undefined);
  if (missing.length) return missing.map(name => `${path} must have required property '${name}'`);
  const wrong = Object.entries(properties).flatMap(([name, rule]) => {
    // An optional property that is absent has no fault.
    const fault = data[name] === undefined ? undefined : rule(data[name]);
    return fault ? [`${path}/${name} ${fault}`] : [];
  });
  if (wrong.length) return wrong;
  return Object.entries(keywords)
    .filter(([, holds]) => !holds(data))
    .map(([name]) => `${path} must pass "${name}" keyword validation`);
}

export const WalletArgumentValidator = {
  validate(name: SchemaName, data: unknown): boolean {
    const schema: Schema = SCHEMAS[name];
    // List items are checked one by one with their index in the path: if the second lacks its key,
    // the message starts with "data/1". An empty list passes.
    if (!schema.isList) errors = check(data, schema, 'data');
    else if (!Array.isArray(data)) errors = ['data must be array'];
    else errors = data.flatMap((item, index) => check(item, schema, `data/${index}`));
    return !errors.length;
  },

  /** The rules that failed in the last validation. Contains field names but never values. */
  errorsText: (): string => (errors.length ? errors.join(', ') : 'No errors'),
};
