import { CoinType } from '@/coins/coinType.table';
import type { Chains } from '../wallet/chain';
import { isRippleAddress, toRippleAddress } from './address';
import { XrplRawDataMapper } from './xrplRawData';

/** A whole number of 32 bits. */
export const isRippleTag = (tag: string): boolean => /^\d+$/.test(tag) && BigInt(tag) < 2n ** 32n;

export const ripple: Chains = {
  [CoinType.XRP]: {
    isAddress: isRippleAddress,
    isTag: isRippleTag,
    account: { path: "m/44'/144'/0'", toAddress: toRippleAddress },
    mapTransfer: XrplRawDataMapper.mapRawDataFromSendData,
    namesItsToken: true,
  },
};
