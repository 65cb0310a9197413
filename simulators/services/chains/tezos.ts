import { seededHash } from '../coin/random';
import { countSince, type SimulatedChains } from './chain';

export const tezos: SimulatedChains = {
  XTZ: {
    fee: '0.000462',
    params: ({ address, ledger }) => ({
      address,
      branch: seededHash(`tezos ${countSince('2018-06-30', 60)}`),
      counter: 20_000_000 + ledger.countSent(address),
      revealed: ledger.countSent(address) > 0,
      storageLimit: 277,
      gasLimit: 1420,
    }),
  },
};
