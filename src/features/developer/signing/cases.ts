/*
 * Collects the UTXO, EVM and Solana cases into titled groups for display and finds a single case
 * by its key across the groups.
 */
import { CoinType } from '@/coins/coinType.table';
import { buildEvmCases } from './evmCases';
import type { SigningTestCase } from './signingTestCase';
import { solanaCases } from './solanaCases';
import { utxoCases } from './utxoCases';

/** In display order. */
export const signingCases: { title: string; items: SigningTestCase[] }[] = [
  { title: 'Many inputs', items: utxoCases },
  {
    title: 'Long messages and calls',
    items: [
      ...buildEvmCases('Ethereum', CoinType.ETH),
      ...buildEvmCases('BNB Smart Chain', CoinType.BSC),
      ...buildEvmCases('Polygon', CoinType.MATIC),
      ...buildEvmCases('Arbitrum', CoinType.ARETH),
    ],
  },
  { title: 'Transactions of applications', items: solanaCases },
];

/**
 * Keys must differ across the groups too, since the first match wins. An unknown key throws
 * instead of returning undefined.
 */
export function requireSigningCase(key: string): SigningTestCase {
  const found = signingCases.flatMap(({ items }) => items).find(item => item.key === key);
  if (!found) throw new Error(`requireSigningCase >>> unknown case=${key}`);
  return found;
}
