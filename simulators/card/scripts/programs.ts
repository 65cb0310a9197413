import type { Program } from './program';

export type Programs = Record<string, Program>;

/**
 * Where the programs of each chain family are. To add a family: a file beside this one and a line here; then run
 * `maker/make.ts`, which writes its signed scripts into `maker-data/simulated`.
 */
export const families: Record<string, () => Promise<{ programs: Programs }>> = {
  aptos: () => import('./aptos'),
  bitcoin: () => import('./bitcoin'),
  bsc: () => import('./bsc'),
  cardano: () => import('./cardano'),
  cosmos: () => import('./cosmos'),
  cryptoorg: () => import('./cryptoorg'),
  etc: () => import('./etc'),
  ethereum: () => import('./ethereum'),
  evm: () => import('./evm'),
  generic: () => import('./generic'),
  horizen: () => import('./horizen'),
  icon: () => import('./icon'),
  kaspa: () => import('./kaspa'),
  polkadot: () => import('./polkadot'),
  ripple: () => import('./ripple'),
  solana: () => import('./solana'),
  stellar: () => import('./stellar'),
  sui: () => import('./sui'),
  terra: () => import('./terra'),
  tezos: () => import('./tezos'),
  ton: () => import('./ton'),
  tron: () => import('./tron'),
  zcash: () => import('./zcash'),
};

/** The program that a script names, such as "ethereum/TRANSFER". */
export async function findProgram(name: string): Promise<Program | undefined> {
  const [family = '', kind = ''] = name.split('/');
  return (await families[family]?.())?.programs[kind];
}

/** All kinds of one family. */
export const kindsOf = async (family: string): Promise<string[]> =>
  Object.keys((await families[family]?.())?.programs ?? {});
