import { seededHash } from '../coin/random';
import { toSmallestUnit } from '../nodes/units';
import { countSince, type SimulatedChains } from './chain';

export const solana: SimulatedChains = {
  SOL: {
    fee: '0.000005',
    params: ({ material: { to, amountStr }, asset: { decimals, tokenId }, ledger }) => ({
      blockHash: seededHash(`solana ${countSince('2020-03-16', 60)}`),
      blockHeight: countSince('2020-03-16', 0.4),
      lamportAmount: String(toSmallestUnit(amountStr || '0', decimals)),
      rentExemption: tokenId ? '2039280' : '890880',
      revealed: !to?.[0] || ledger.getBalance(to[0]) > 0n,
    }),
  },
};
