import type { SimulatedChains } from './chain';

export const aptos: SimulatedChains = {
  APTOS: { fee: '0.002', params: () => ({ gas: '2000', gasPrice: '100' }) },
};
