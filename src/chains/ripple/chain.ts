import { toRippleAddress } from 'coin-packages/ripple/address';
import { CoinType } from '@/coins/coinType.table';
import type { ChainAccount, Chains } from '../wallet/chain';
import { isRippleAddress } from './address';
import { XrplRawDataMapper } from './xrplRawData';
import { isXrplTokenAddress } from './xrplUtils';

/** Destination tags are unsigned 32-bit numbers. */
export const isRippleTag = (tag: string): boolean => /^\d+$/.test(tag) && BigInt(tag) < 2n ** 32n;

export const rippleAccount: ChainAccount = { path: "m/44'/144'/0'", toAddress: toRippleAddress };

export const ripple: Chains = {
  [CoinType.XRP]: {
    isAddress: isRippleAddress,
    nobody: 'rrrrrrrrrrrrrrrrrrrrrhoLvTp',
    isTokenAddress: isXrplTokenAddress,
    isTag: isRippleTag,
    account: rippleAccount,
    mapTransfer: XrplRawDataMapper.mapRawDataFromSendData,
    namesItsToken: true,
  },
};
