import { useEffect, useState } from 'react';
import type { TokenDetails } from '@/chains/wallet/apiAdapter';
import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import { isToken } from '@/coins/coinType';
import { insist } from '@/services/http/unanswered';
import { LONGEST_COVER_MS, timeout } from '@/utils/timeout';

/** `setApprovalForAll`, which only NFT collections have. */
const APPROVES_COLLECTION = /^0xa22cb465/i;

const KNOWN: { data?: TokenDetails; isFinished: boolean } = { isFinished: true };

/**
 * No lookup is needed for plain transfers, for known tokens, and for NFTs that the user sends from the
 * wallet.
 */
const needsLookup = (rawData: RawData): boolean => {
  const { coinType, data } = rawData;
  return !!data && data !== '0x' && !isToken(coinType) && !('tokenDetails' in rawData);
};

/** Checks whether the called contract is a token or an NFT collection, which look the same in call data. */
export function useTokenDetailsUseCase(wallet: Wallet | undefined, rawData: RawData | undefined) {
  const { toAddress, data: callData } = rawData ?? {};
  const isNeeded = !!rawData && needsLookup(rawData);
  const [found, setFound] = useState<{ data?: TokenDetails; isFinished: boolean }>({ isFinished: false });
  // biome-ignore lint/correctness/useExhaustiveDependencies: only the call matters
  useEffect(() => {
    if (!wallet || !rawData || !isNeeded) return;
    let isCurrent = true;
    setFound({ isFinished: false });
    const learn = async () => {
      try {
        const tokenId = wallet.getNftApproveTokenId(rawData);
        const details = insist(() => wallet.getTokenDetails(rawData.toAddress, tokenId));
        return await timeout(details, LONGEST_COVER_MS);
      } catch (error) {
        console.log('useTokenDetailsUseCase >>> error = ', JSON.stringify(error));
        return undefined;
      }
    };
    learn().then(details => {
      const data =
        details ?? (APPROVES_COLLECTION.test(callData ?? '') ? { standard: 'ERC721' as const } : undefined);
      if (isCurrent) setFound({ data, isFinished: true });
    });
    return () => {
      isCurrent = false;
    };
  }, [wallet, isNeeded, toAddress, callData]);
  return rawData && !isNeeded ? KNOWN : found;
}
