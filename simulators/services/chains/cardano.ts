import { toCoinUnit } from '../nodes/units';
import { countSince, type SimulatedChains } from './chain';

export const cardano: SimulatedChains = {
  ADA: {
    params: ({ address, asset: { decimals }, ledger }) => ({
      utxos: ledger.getOutputs(address).map(({ txId, index, amount }) => ({
        txId,
        output_no: index,
        value: toCoinUnit(amount, decimals),
        tokens: [],
      })),
      minFeeA: '0.000044',
      minFeeB: '0.155381',
      ttl: `0x${(countSince('2020-07-29T21:44:51Z', 1) + 4_492_800 + 7200).toString(16)}`,
    }),
  },
};
