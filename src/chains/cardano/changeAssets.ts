/*
 * Works out which token a payment sends and which ones have to return to the sender, since a
 * transaction spends its inputs whole.
 */
import { isAdaToken } from '@/coins/coinType';
import { parseAdaTokenParts } from '@/coins/tokenId';
import { moveDecimal } from '@/coins/units';
import { BigNumber } from '@/utils/decimal';
import type { AdaRawData, AdaTokenAmount, AdaUtxo } from './adaRawData';

/**
 * Lower case makes IDs that differ only in the case of their hex digits count as one token.
 */
const keyOf = ({ policyId, assetName }: AdaTokenAmount) => `${policyId}.${assetName}`.toLowerCase();

/** The tokens in the spent outputs that aren't sent. They must be returned to the sender. */
export function computeChangeAssets(utxos: readonly AdaUtxo[], sent?: AdaTokenAmount): AdaTokenAmount[] {
  const left = new Map<string, AdaTokenAmount>();
  const add = (token: AdaTokenAmount, sign: number) => {
    const known = left.get(keyOf(token)) ?? { ...token, amount: '0' };
    const amount = new BigNumber(known.amount).plus(new BigNumber(token.amount).times(sign)).toFixed();
    left.set(keyOf(token), { ...known, amount });
  };
  for (const { tokens = [] } of utxos) for (const token of tokens) add(token, 1);
  // Outputs with 70 and 50 of a token leave 20 if 100 are sent. If all 120 are sent, 0 is left and
  // the filter drops the token.
  if (sent) add(sent, -1);
  return [...left.values()].filter(({ amount }) => new BigNumber(amount).gt(0));
}

/** Undefined if only ADA is sent. */
export function resolveSentToken(
  { coinType, amount, tokenInfo }: AdaRawData,
  caller: string,
): AdaTokenAmount | undefined {
  if (!isAdaToken(coinType)) return undefined;
  if (!tokenInfo) throw new Error(`${caller} >>> tokenInfo is required for a token transfer.`);
  // Converts to the token's smallest units, as in the outputs: 1.5 with 6 decimals becomes
  // 1500000.
  return { ...parseAdaTokenParts(coinType), amount: moveDecimal(amount, tokenInfo.decimals) };
}
