import { useRouteParams } from '@/features/navigation/hooks';
import { ServiceType } from '@/features/sign/txTrackingData';
import { getFavicon } from '../browserUrl';
import DappWebView from '../view/DappWebView';

/** Opens a link from elsewhere in the application as a page that can use the wallet. */
export function Web3View() {
  const { url, title, defaultAddress } = useRouteParams('WEB3_VIEW');
  if (!url) throw new Error('Web3View url not found.');
  return (
    <DappWebView
      url={url}
      title={title}
      defaultAddress={defaultAddress}
      defaultTrackingData={{ serviceType: ServiceType.Web3View }}
      iconSource={getFavicon(url)}
    />
  );
}
