import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { fetchNftDetail } from '@/services/nft/nftDetail';
import { useTask } from '@/utils/hooks/useTask';

/** The token behind a payment. */
export const useNFTDetailUseCase = () =>
  useTask(fetchNftDetail, {
    toError(error) {
      SentryWrapper.reportError(error, { domain: SentryDomain.APICall, caller: 'useNFTDetailUseCase' });
      return error;
    },
  });
