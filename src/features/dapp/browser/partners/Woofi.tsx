/*
 * Shows a configured web address in the shared dapp view under its own service type. It passes no
 * default coin type, so that choice stays with the view.
 */
import { ServiceType } from '@/features/sign/txTrackingData';
import { Config } from '@/platform/config/config';
import { useTrackWebViewDappConnectedEvent } from '../tracking/useTrackWebViewDappConnectedEvent';
import DappWebView from '../view/DappWebView';

/** Opens a partner's page for swaps across EVM chains. */
export function Woofi() {
  return (
    <DappWebView
      url={Config.getWoofiDappUrl()}
      defaultTrackingData={{ serviceType: ServiceType.WOOFi }}
      onRequestedAccount={useTrackWebViewDappConnectedEvent()}
    />
  );
}
