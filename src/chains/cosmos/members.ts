/** The Cosmos chains by their backend names. */
import { CHAIN_ID as ATOM_CHAIN_ID } from 'coin-packages/cosmos/atom';
import { CHAIN_ID as CRO_CHAIN_ID } from 'coin-packages/cryptoorg/cro';
import { CHAIN_ID } from 'coin-packages/terra/terra';
import { getMainCoin } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';

/**
 * The values go to the backend as they are. Mind the two Terra chains: TERRA_CLASSIC is sent as
 * "TERRA", and TERRA as "TERRA_2".
 */
export enum CosmosEcosystemMember {
  ATOM = 'ATOM',
  TERRA_CLASSIC = 'TERRA',
  CRO_ORG = 'CRO_ORG',
  TERRA = 'TERRA_2',
}

export const CosmosEcosystemDecimals: Readonly<Record<CosmosEcosystemMember, number>> = {
  [CosmosEcosystemMember.ATOM]: 6,
  [CosmosEcosystemMember.TERRA_CLASSIC]: 6,
  [CosmosEcosystemMember.TERRA]: 6,
  [CosmosEcosystemMember.CRO_ORG]: 8,
};

/**
 * Holds main coins only, so a coin type has to go through getMainCoin before it is looked up.
 */
const MEMBERS: Readonly<Record<CoinType, CosmosEcosystemMember>> = {
  [CoinType.ATOM]: CosmosEcosystemMember.ATOM,
  [CoinType.CROORG]: CosmosEcosystemMember.CRO_ORG,
  [CoinType.LUNA]: CosmosEcosystemMember.TERRA,
  [CoinType.LUNC]: CosmosEcosystemMember.TERRA_CLASSIC,
};

export function requireMember(coinType: CoinType): CosmosEcosystemMember {
  const member = MEMBERS[getMainCoin(coinType)];
  // The type of MEMBERS promises an entry for every coin type, but it has four. This check turns
  // the others into an error instead of an undefined member.
  if (!member) throw new Error(`CosmosEcosystemMember >>> not supported coinType=${coinType}`);
  return member;
}

/**
 * Keyed by member, so the compiler demands a chain ID for each new one.
 */
const CHAIN_IDS: Readonly<Record<CosmosEcosystemMember, string>> = {
  [CosmosEcosystemMember.ATOM]: ATOM_CHAIN_ID.ATOM,
  [CosmosEcosystemMember.TERRA_CLASSIC]: CHAIN_ID.CLASSIC,
  [CosmosEcosystemMember.TERRA]: CHAIN_ID.MAIN,
  [CosmosEcosystemMember.CRO_ORG]: CRO_CHAIN_ID.CRO,
};

export const chainIdFactory = (member: CosmosEcosystemMember): string => CHAIN_IDS[member];
