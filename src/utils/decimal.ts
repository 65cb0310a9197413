import { BigNumber } from 'bignumber.js';

/** Amounts are exact and never have an exponent: "0.00000001", not "1e-8". Invalid texts become NaN. */
BigNumber.config({ EXPONENTIAL_AT: 1e9, DECIMAL_PLACES: 40, STRICT: false });

export { BigNumber };

type Amount = string | number | BigNumber;

function asText(value: BigNumber, decimalPlaces?: number): string {
  return decimalPlaces === undefined ? value.toFixed() : value.toFixed(decimalPlaces);
}

export function multiplyBNByArray(values: Amount[], decimalPlaces?: number): string {
  return asText(
    values.reduce<BigNumber>((product, value) => product.times(value), new BigNumber(1)),
    decimalPlaces,
  );
}

export function multiplyBN(a: Amount, b: Amount, decimalPlaces?: number): string {
  return multiplyBNByArray([a, b], decimalPlaces);
}

export function plusBN(a: Amount, b: Amount, decimalPlaces?: number): string {
  return asText(new BigNumber(a).plus(b), decimalPlaces);
}

/** For sorting: negative, zero or positive. Invalid texts are equal to everything. */
export function compareTwoBN2(a: Amount, b: Amount): number {
  return new BigNumber(a).comparedTo(b) ?? 0;
}
