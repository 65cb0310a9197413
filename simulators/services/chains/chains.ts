/** The chains that have no real node here, by the backend's symbol. */
import { aptos } from './aptos';
import { bitcoinFamily } from './bitcoin';
import { cardano } from './cardano';
import type { SimulatedChains } from './chain';
import { cosmosFamily } from './cosmos';
import { icon } from './icon';
import { kaspa } from './kaspa';
import { polkadotFamily } from './polkadot';
import { ripple } from './ripple';
import { solana } from './solana';
import { stellarFamily } from './stellar';
import { tezos } from './tezos';
import { ton } from './ton';
import { tron } from './tron';
import { zcash } from './zcash';

export const simulatedChains: SimulatedChains = {
  ...aptos,
  ...bitcoinFamily,
  ...cardano,
  ...cosmosFamily,
  ...icon,
  ...kaspa,
  ...polkadotFamily,
  ...ripple,
  ...solana,
  ...stellarFamily,
  ...tezos,
  ...ton,
  ...tron,
  ...zcash,
};
