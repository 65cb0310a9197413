import type { TokenDetails } from '@/chains/wallet/apiAdapter';
import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import { isToken } from '@/coins/coinType';
import { insist } from '@/services/http/unanswered';
import { useAnswer } from '@/ui/hooks/useAnswer';
import { LONGEST_COVER_MS, timeout } from '@/utils/timeout';

/** `setApprovalForAll`, which only NFT collections have. */
const APPROVES_COLLECTION = /^0xa22cb465/i;

const COLLECTION: TokenDetails = { standard: 'ERC721' };

/**
 * No lookup is needed for plain transfers, for known tokens, and for NFTs that the user sends from the
 * wallet.
 */
const needsLookup = (rawData: RawData): boolean => {
  const { coinType, data } = rawData;
  return !!data && data !== '0x' && !isToken(coinType) && !('tokenDetails' in rawData);
};

async function findTokenDetails(wallet: Wallet, rawData: RawData): Promise<TokenDetails | undefined> {
  try {
    const tokenId = wallet.getNftApproveTokenId(rawData);
    const details = insist(() => wallet.getTokenDetails(rawData.toAddress, tokenId));
    return await timeout(details, LONGEST_COVER_MS);
  } catch (error) {
    console.log('useTokenDetailsUseCase >>> error = ', JSON.stringify(error));
    return undefined;
  }
}

/**
 * Checks whether the called contract is a token or an NFT collection, which look the same in call data. What isn't known by
 * then stays unknown: the confirmation that is open by now would change under the user's finger.
 */
export function useTokenDetailsUseCase(wallet: Wallet | undefined, rawData: RawData | undefined) {
  const { toAddress, data: callData = '' } = rawData ?? {};
  const isNeeded = !!rawData && needsLookup(rawData);
  const { data: found } = useAnswer(async () => {
    if (!wallet || !isNeeded) return undefined;
    const details = await findTokenDetails(wallet, rawData);
    return { details: details ?? (APPROVES_COLLECTION.test(callData) ? COLLECTION : undefined) };
  }, [wallet, isNeeded, toAddress, callData]);
  return { data: found?.details, isFinished: !!rawData && (!isNeeded || !!found) };
}
