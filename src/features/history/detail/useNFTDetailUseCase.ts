/*
 * Wraps the request for the details of a collectible in a task, and reports its failures on the
 * way.
 */
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { fetchNftDetail } from '@/services/nft/nftDetail';
import { useTask } from '@/utils/hooks/useTask';

/** Fetches the NFT of a transaction. */
export const useNFTDetailUseCase = () =>
  useTask(fetchNftDetail, {
    // Hands the error back unchanged, so the task keeps the original one after it was reported.
    toError(error) {
      SentryWrapper.reportError(error, { domain: SentryDomain.APICall, caller: 'useNFTDetailUseCase' });
      return error;
    },
  });
