/*
 * Describes Tron to the code that handles all chains: its key path, address check, contract lookup
 * and transfer mapping.
 */
import { CoinType } from '@/coins/coinType.table';
import type { ChainAccount, Chains } from '../wallet/chain';
import { isTronAddress, toTronAddress } from './address';
import { TronRawDataMapper } from './tronRawData';

export const tronAccount: ChainAccount = { path: "m/44'/195'/0'", toAddress: toTronAddress };

export const tron: Chains = {
  [CoinType.TRX]: {
    isAddress: isTronAddress,
    nobody: 'T9yD14Nj9j7xAB4dbGeiX9h8unkKHxuWwb',
    // The client is imported on the first lookup, not with this module. If the lookup fails, the
    // promise rejects instead of reporting no doubt.
    async findDoubt(_coinType, address) {
      const { getTronWebClient } = await import('./tronWebClient');
      return (await getTronWebClient().isContract(address)) ? 'contract' : undefined;
    },
    account: tronAccount,
    mapTransfer: TronRawDataMapper.mapRawDataFromSendData,
    namesItsToken: true,
  },
};
