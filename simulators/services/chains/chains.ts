/** The chains that have no real node here. */
import { bitcoinFamily } from './bitcoin';
import type { SimulatedChain, SimulatedChains } from './chain';

const cosmos = async () => (await import('./cosmos')).cosmosFamily;
const polkadot = async () => (await import('./polkadot')).polkadotFamily;
const stellar = async () => (await import('./stellar')).stellarFamily;

/** By the backend's symbol. Each file brings its chain's library, and is loaded when somebody first asks for the chain. */
const FILES: Readonly<Record<string, () => Promise<SimulatedChains>>> = {
  ADA: async () => (await import('./cardano')).cardano,
  APTOS: async () => (await import('./aptos')).aptos,
  ATOM: cosmos,
  CRO_ORG: cosmos,
  DOT: polkadot,
  ICX: async () => (await import('./icon')).icon,
  KAG: stellar,
  KAS: async () => (await import('./kaspa')).kaspa,
  KAU: stellar,
  KSM: polkadot,
  SOL: async () => (await import('./solana')).solana,
  TERRA: cosmos,
  TERRA_2: cosmos,
  TON: async () => (await import('./ton')).ton,
  TRX: async () => (await import('./tron')).tron,
  XLM: stellar,
  XRP: async () => (await import('./ripple')).ripple,
  XTZ: async () => (await import('./tezos')).tezos,
  ZEC: async () => (await import('./zcash')).zcash,
};

export const openChain = async (symbol: string): Promise<SimulatedChain | undefined> =>
  bitcoinFamily[symbol] ?? (await FILES[symbol]?.())?.[symbol];

/** The names of nodes in the proxy's paths, and the chains that they belong to. */
export const NODES: Readonly<Record<string, string>> = {
  aptos: 'APTOS',
  icon: 'ICX',
  kag: 'KAG',
  kau: 'KAU',
  ripple: 'XRP',
  solana: 'SOL',
  stellar: 'XLM',
  ton: 'TON',
  tron: 'TRX',
  zcash: 'ZEC',
};
