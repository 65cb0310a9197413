/*
 * Describes the chains of the Cosmos family for the table of chains. One factory ties the address
 * check and the account path to a prefix and an index, so 118 gives m/44'/118'/0'. Entries that
 * need a memo or a kind in their transfers add a mapper.
 */
import { toCosmosAddress } from 'coin-packages/cosmos/transaction';
import { CoinType } from '@/coins/coinType.table';
import type { Chain, Chains } from '../wallet/chain';
import { isCosmosAddress } from './address';
import { CosmosRawDataMapper, TerraRawDataMapper } from './cosmosRawData';

/** The coin type index is from SLIP-44. */
const cosmosChain = (prefix: string, index: number, nobody: string): Chain => ({
  // The same account bytes exist on the sister chains, so the prefix is what tells their addresses
  // apart.
  isAddress: address => isCosmosAddress(address, prefix),
  nobody,
  // Length and characters are checked later, by the signers' validate.
  isMemo: () => true,
  account: { path: `m/44'/${index}'/0'`, toAddress: publicKey => toCosmosAddress(publicKey, prefix) },
});

/**
 * LUNA and LUNC share this entry, so one key has the same address on both chains.
 */
const terra: Chain = {
  ...cosmosChain('terra', 330, 'terra1qqqqqqqqqqqqqqqqqqqqqqqqqqqqqqqq486l9a'),
  mapTransfer: TerraRawDataMapper.mapCoinRawDataFromSendData,
};

export const cosmos: Chains = {
  [CoinType.ATOM]: {
    ...cosmosChain('cosmos', 118, 'cosmos1qqqqqqqqqqqqqqqqqqqqqqqqqqqqqqqqnrql8a'),
    mapTransfer: CosmosRawDataMapper.mapCoinRawDataFromSendData,
  },
  [CoinType.CROORG]: cosmosChain('cro', 394, 'cro1qqqqqqqqqqqqqqqqqqqqqqqqqqqqqqqqtcgxmv'),
  [CoinType.LUNA]: terra,
  [CoinType.LUNC]: terra,
  // This network was shut down, so no new addresses are derived.
  [CoinType.BNB]: { isAddress: address => isCosmosAddress(address, 'bnb'), isMemo: () => true },
};
