import { useMemo } from 'react';
import { ServiceReplyError } from '@/services/bankRamp/apiReplies';
import { FetcherError } from '@/services/http/axiosFetcher';
import { i18n } from '@/ui/i18n/i18n';
import { UnreadableAnswerError } from '@/utils/schema';

/** What a person is told. How a request has failed is for the log. */
function toShownError(error: Error): Error {
  const isTechnical = [FetcherError, ServiceReplyError, UnreadableAnswerError].some(
    one => error instanceof one,
  );
  return isTechnical ? new Error(i18n.t('ct_X_con_des_apiFaild')) : error;
}

/** The same one as long as the failure is the same, so that an alert opens once for it. */
export const useShownError = (error: Error | undefined): Error | undefined =>
  useMemo(() => error && toShownError(error), [error]);
