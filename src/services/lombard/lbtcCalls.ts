/** Encodes and decodes calls of the LBTC contract. Done here, so that the app knows exactly what is signed. */
import { Interface } from 'ethers';
import { getTokenAddress } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { lazy } from '@/utils/singleton';
import { isSameText } from '@/utils/texts';

const getLbtcInterface = lazy(
  () =>
    new Interface([
      'function mint(bytes payload, bytes proof)',
      'function redeem(bytes scriptPubKey, uint256 amount)',
    ]),
);

export const encodeLbtcCall = (method: 'mint' | 'redeem', inputs: unknown[]): string =>
  getLbtcInterface().encodeFunctionData(method, inputs);

/**
 * The LBTC that a call takes from its signer, in the smallest unit: 0 if the call brings LBTC. Undefined for other
 * calls.
 */
export function findLbtcSentUnits(contractAddress: string, data: string): string | undefined {
  if (!isSameText(contractAddress, getTokenAddress(CoinType.ETH_LBTC))) return undefined;
  try {
    const call = getLbtcInterface().parseTransaction({ data });
    return call?.name === 'redeem' ? String(call.args[1]) : call ? '0' : undefined;
  } catch {
    return undefined;
  }
}
