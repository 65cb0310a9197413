/*
 * Describes the XRP Ledger to the wallet: valid addresses and tags, the account path, and how a
 * transfer becomes raw data. Two of its checks concern the recipient and load their modules only
 * when called.
 */
import { toRippleAddress } from 'coin-packages/ripple/address';
import { isToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { parseXrpTokenCoinType } from '@/coins/tokenId';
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
    // Goes from cheap to costly: plain XRP raises no doubt, a token's own issuer is recognised
    // from the coin type, and only other recipients are looked up with `acceptsToken`.
    async findDoubt(coinType, address) {
      if (!isToken(coinType)) return undefined;
      if (address === parseXrpTokenCoinType(coinType).issuer) return 'issuer';
      const { acceptsToken } = await import('./tokenHolders');
      return (await acceptsToken(coinType, address)) ? undefined : 'closedToToken';
    },
    async needsMemo(_coinType, address) {
      const { requiresTag } = await import('./requiresTag');
      return requiresTag(address);
    },
    account: rippleAccount,
    mapTransfer: XrplRawDataMapper.mapRawDataFromSendData,
    namesItsToken: true,
  },
};
