/*
 * Describes TON to the code shared by the chains: addresses, memos, transfers and doubtful
 * recipients. Address checks rest on `toUsualForm`, which rewrites whatever can be parsed as not
 * bounceable, so that both forms of an account become one.
 */
import { formatAddress, parseAddress } from 'coin-packages/ton/address';
import { CoinType } from '@/coins/coinType.table';
import type { Chains } from '../wallet/chain';
import { TonRawDataMapper } from './tonRawData';

function toUsualForm(address: string): string | undefined {
  try {
    return formatAddress({ ...parseAddress(address), isBounceable: false });
  } catch {
    // Parsing throws on malformed text, and undefined then makes `isAddress` false.
    return undefined;
  }
}

export const ton: Chains = {
  [CoinType.TON]: {
    isAddress: address => !!toUsualForm(address),
    toUsualForm,
    nobody: 'UQAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAJKZ',
    /** Explorers list a token's contract and its accounts beside the owner's address. */
    async findDoubt(_coinType, address) {
      // Imported on demand, so that loading this table doesn't load the HTTP provider.
      const { getHttpProvider } = await import('./tonHttpProvider');
      return (await getHttpProvider().belongsToToken(address)) ? 'contract' : undefined;
    },
    isMemo: () => true,
    mapTransfer: TonRawDataMapper.mapCoinRawDataFromSendData,
    namesItsToken: true,
  },
};
