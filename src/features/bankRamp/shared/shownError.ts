import { useMemo } from 'react';
import { ServiceReplyError } from '@/services/bankRamp/apiReplies';
import { FetcherError } from '@/services/http/axiosFetcher';
import { i18n } from '@/ui/i18n/i18n';
import { UnreadableAnswerError } from '@/utils/schema';

/** Technical errors get a general message. The details are in the log. */
function toShownError(error: Error): Error {
  const isTechnical = [FetcherError, ServiceReplyError, UnreadableAnswerError].some(
    one => error instanceof one,
  );
  return isTechnical ? new Error(i18n.t('ct_X_con_des_apiFaild')) : error;
}

/** Returns the same object for the same error, so that an alert only opens once. */
export const useShownError = (error: Error | undefined): Error | undefined =>
  useMemo(() => error && toShownError(error), [error]);
