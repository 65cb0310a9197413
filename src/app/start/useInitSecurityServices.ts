import { logAndReportErrorToSentry, SentryDomain } from '@/platform/errorReports/sentryWrapper';
import { firstFrame } from '@/utils/firstFrame';
import { useMountEffect } from '@/utils/hooks/lifecycle';

async function start(): Promise<void> {
  const [blockaid, simulator, tokens, sites] = await Promise.all([
    import('@/services/risk/blockaidService'),
    import('@/chains/ethereum/simulation/txSimulator'),
    import('@/services/risk/tokenDetector'),
    import('@/services/risk/phishingDetector'),
  ]);
  const service = blockaid.initBlockaidSevice();
  simulator.initTxSimulator(service);
  tokens.initTokenDetector(service);
  sites.initPhishingDetector();
}

/**
 * Starts the services that warn of scams. After the first frame is early enough, since nothing can be signed before.
 */
export function useInitSecurityServices(): void {
  useMountEffect(() => {
    firstFrame
      .then(start)
      .catch(error => logAndReportErrorToSentry(error, SentryDomain.AppCore, 'useInitSecurityServices'));
  });
}
