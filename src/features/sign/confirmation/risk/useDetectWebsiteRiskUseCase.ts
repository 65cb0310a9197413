import { useCallback, useEffect } from 'react';
import type { RawData } from '@/chains/wallet/rawData';
import { reportErrorToSentry, SentryDomain } from '@/platform/errorReports/sentryWrapper';
import { getPhishingDetector } from '@/services/risk/phishingDetector';
import type { WebsiteRiskInfo } from '@/services/risk/riskInfo';
import { FeatureKey, useProtectionOn } from '@/state/remoteConfig';
import { useRetryInSight } from '@/ui/hooks/useRepeatedAnswer';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { useTask } from '@/utils/hooks/useTask';
import { MINUTE, SECOND } from '@/utils/time';
import { usePatience } from './usePatience';

interface Question {
  rawData?: RawData;
  /** The visited page, for requests that don't name their site. */
  webUrl?: string;
}

const detect = async (url: string): Promise<WebsiteRiskInfo> => getPhishingDetector().check(url);

/** Whether the requesting site is known for phishing. */
export function useDetectWebsiteRiskUseCase(isEnabled: boolean) {
  const { data, loading, error, fetch, reset } = useTask(detect, {
    toError(error) {
      reportErrorToSentry(error, SentryDomain.Transaction, 'useDetectWebsiteRiskUseCase');
      return error;
    },
  });
  const known = useLatestRef(data);
  const ask = useCallback(
    async ({ rawData, webUrl }: Question) => {
      const url = rawData?.dappInfo?.dappUrl || webUrl;
      if (!url || !isEnabled) return;
      // A failure stays until the same question is answered.
      if (known.current?.url !== url) reset();
      await fetch(url);
    },
    [isEnabled, fetch, reset, known],
  );
  return { data, loading, error, fetch: ask };
}

/** The lists are public, and large. */
const LISTS_AGAIN = { waitMs: 3 * SECOND, pauseMs: MINUTE };

/** Fetched once per site, and again after a failure. */
export function useSiteRisk(question: Question, site: unknown) {
  const isOn = useProtectionOn(FeatureKey.FeaturesOnTxModalWebsiteDetector);
  const { data, loading, fetch } = useDetectWebsiteRiskUseCase(isOn);
  // biome-ignore lint/correctness/useExhaustiveDependencies: `site` tells when the question has changed
  useEffect(() => void fetch(question), [fetch, site]);
  useRetryInSight(data?.failure, () => fetch(question), LISTS_AGAIN);
  return { isPhishing: !!data?.isPhishing, isAwaited: usePatience(loading || !!data?.failure) };
}

export const useIsPhishing = (question: Question, site: unknown): boolean =>
  useSiteRisk(question, site).isPhishing;
