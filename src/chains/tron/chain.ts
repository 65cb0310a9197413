import { CoinType } from '@/coins/coinType.table';
import type { Chains } from '../wallet/chain';
import { isTronAddress, toTronAddress } from './address';
import { TronRawDataMapper } from './tronRawData';

export const tron: Chains = {
  [CoinType.TRX]: {
    isAddress: isTronAddress,
    account: { path: "m/44'/195'/0'", toAddress: toTronAddress },
    mapTransfer: TronRawDataMapper.mapRawDataFromSendData,
    namesItsToken: true,
  },
};
