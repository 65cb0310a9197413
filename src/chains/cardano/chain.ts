import { CoinType } from '@/coins/coinType.table';
import type { Chains } from '../wallet/chain';
import { AdaRawDataMapper } from './adaRawData';
import { isCardanoAddress } from './address';

export const cardano: Chains = {
  [CoinType.ADA]: {
    isAddress: isCardanoAddress,
    /** A policy ID (28 bytes), then the asset's name of up to 32. */
    isTokenAddress: address => /^[\da-f]{56}([\da-f]{2}){0,32}$/i.test(address),
    mapTransfer: AdaRawDataMapper.mapRawDataFromSendData,
    namesItsToken: true,
  },
};
