import { useEffect, useState } from 'react';
import type { TokenDetails } from '@/chains/wallet/apiAdapter';
import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import { isToken } from '@/coins/coinType';

/** `setApprovalForAll`, which only collections have. */
const APPROVES_COLLECTION = /^0xa22cb465/i;

const KNOWN: { data?: TokenDetails; isFinished: boolean } = { isFinished: true };

/**
 * A plain transfer calls no contract, a token of the wallet is known to be a coin, and who sends a piece of the wallet
 * says so.
 */
const needsLookup = (rawData: RawData): boolean => {
  const { coinType, data } = rawData;
  return !!data && data !== '0x' && !isToken(coinType) && !('tokenDetails' in rawData);
};

/** Learns what the called contract is before the request is shown: a collection and a coin look alike in call data. */
export function useTokenDetailsUseCase(wallet: Wallet | undefined, rawData: RawData | undefined) {
  const { toAddress, data: callData } = rawData ?? {};
  const isNeeded = !!rawData && needsLookup(rawData);
  const [found, setFound] = useState<{ data?: TokenDetails; isFinished: boolean }>({ isFinished: false });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another record with the same call is the same question
  useEffect(() => {
    if (!wallet || !rawData || !isNeeded) return;
    let isCurrent = true;
    setFound({ isFinished: false });
    const learn = async () => {
      try {
        return await wallet.getTokenDetails(rawData.toAddress, wallet.getNftApproveTokenId(rawData));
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
