/*
 * Checks the conversions between a transaction's fee in wei and the editor's texts, in both
 * directions. `toFeeTexts` makes the texts, `editFeeTexts` applies one change and recalculates the
 * value that depends on it, and `toAppliedFee` turns the result into hexadecimal wei. Most cases
 * start from the shared `texts`, which no edit may change, because later tests read it again.
 */
import { parseEther } from 'ethers';
import { expect, test } from 'vitest';
import { gasPriceToHex, getGasPriceText } from './conversions';
import { editFeeTexts, toAppliedFee, toFeeTexts } from './feeTexts';

const hex = (value: number) => `0x${value.toString(16)}`;

// 21000 gas at 20 gwei is 420000 gwei, or 0.00042 ether.
test('legacy and EIP-1559 fees are shown in readable units', () => {
  expect(toFeeTexts({ gas: '21000', gasPrice: '20000000000' }, false)).toEqual({
    fee: '0.00042',
    gasLimit: '21000',
    gasPrice: '20.0',
    maxFeePerGas: '20.0',
    maxPriorityFeePerGas: '0.0',
  });
  // There is no `gasPrice` here, so that field takes the maximum price, 1.5 gwei. The tip of 1 wei
  // must not turn into an exponent such as 1e-9.
  const capped = { gas: '21000', maxFeePerGas: '1500000000', maxPriorityFeePerGas: '1' };
  expect(toFeeTexts(capped, true)).toMatchObject({
    fee: '0.0000315',
    gasPrice: '1.5',
    maxPriorityFeePerGas: '0.000000001',
  });
});

const texts = toFeeTexts(
  { gas: '21000', maxFeePerGas: '20000000000', maxPriorityFeePerGas: '2000000000' },
  true,
);

test('typing a fee changes the gas price, typing a gas price or limit changes the fee', () => {
  // Twice the fee for the same 21000 gas needs twice the price, so 20 gwei becomes 40.
  expect(editFeeTexts(texts, { fee: '0.00084' }, true).maxFeePerGas).toBe('40.00000000');
  expect(editFeeTexts(texts, { maxFeePerGas: '10' }, true).fee).toBe('0.00021');
  expect(editFeeTexts(texts, { gasLimit: '42000' }, true).fee).toBe('0.00084');
  // Without a gas limit, the price can't be calculated, so the old one is kept.
  const noGas = editFeeTexts(texts, { gasLimit: '' }, true);
  expect(editFeeTexts(noGas, { fee: '1' }, true).maxFeePerGas).toBe('20.0');
});

test('a typed fee is the maximum that is signed', () => {
  const { gas, maxFeePerGas, fee } = toAppliedFee(editFeeTexts(texts, { fee: '0.001' }, true));
  // 0.001 ether for 21000 gas is 47.619047619… gwei. Cut to 47.61904761, the product stays just
  // below the typed fee. Rounded up to 47.61904762, it would exceed it.
  expect(BigInt(gas) * BigInt(maxFeePerGas)).toBeLessThanOrEqual(parseEther(fee));
});

test('an applied fee is in whole wei, in hexadecimal, with at least the tip that nodes accept', () => {
  // The tip in `texts` is 2 gwei, but it is lowered to the new maximum of 1 gwei. A fee that isn't
  // a number becomes "0".
  expect(toAppliedFee({ ...texts, maxFeePerGas: '1', fee: 'x' })).toEqual({
    gas: '0x5208',
    gasPrice: hex(20e9),
    maxFeePerGas: hex(1e9),
    maxPriorityFeePerGas: hex(1e9),
    displayFee: '0',
    fee: '0',
  });
  expect(gasPriceToHex('')).toBe('0x0');
  // The tenth decimal is less than one wei, so it is cut off.
  expect(gasPriceToHex('1.1234567899')).toBe(hex(1123456789));
  expect(getGasPriceText('21000', '0.00042')).toBe('20.00000000');
});
