/** Converts between the editor's units (gas, gwei, ether) and those of a transaction (wei in hexadecimal). */
import { calculateFeeToETH } from '@/chains/ethereum/feeData';
import { gweiToWei } from '@/coins/units';
import { readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';

const toHex = (value: BigNumber): string => `0x${value.integerValue(BigNumber.ROUND_DOWN).toString(16)}`;
/** Invalid and negative numbers count as zero. */
const read = (text: string): BigNumber => BigNumber.max(readDecimal(text) ?? 0, 0);

/** The whole number that a user means: "21,000" has a thousands separator, and of "21000.5" the decimals are dropped. */
export const toWholeGas = (text: string): string =>
  /^\d{1,3}\.(\d{3})+$/.test(text) ? text.replace('.', '') : text.replace(/\..*/, '');

export const gasToHex = (gas: string): string => toHex(read(gas));

/** Prices are whole numbers of wei. Further decimals are dropped. */
export const gasPriceToHex = (gwei: string): string => toHex(new BigNumber(gweiToWei(read(gwei))));

/** The highest gas price in gwei that keeps the total within `fee`, in ether. */
export function getGasPriceText(gasLimit: string, fee: string): string {
  return new BigNumber(gweiToWei(read(fee))).div(read(gasLimit)).toFixed(8, BigNumber.ROUND_DOWN);
}

/** Calls `setFee` with the total fee in ether. */
export function updateFeeText(gasLimit = '0', gwei = '0', setFee: (fee: string) => void): void {
  setFee(calculateFeeToETH({ gas: gasToHex(gasLimit), gasPrice: gasPriceToHex(gwei) }));
}
