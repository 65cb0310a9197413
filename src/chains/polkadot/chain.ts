import { CoinType } from '@/coins/coinType.table';
import type { Chain, Chains } from '../wallet/chain';
import { isPolkadotAddress } from './address';

/** Network 42 stands for any. */
const onNetwork = (network: number): Chain => ({
  isAddress: address => isPolkadotAddress(address, [network, 42]),
});

export const polkadot: Chains = {
  [CoinType.DOT]: onNetwork(0),
  [CoinType.KSM]: onNetwork(2),
};
