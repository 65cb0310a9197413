/*
 * Joins the web view with its header and bottom bar. The view reports its state upwards, from
 * which the site, the spinner and the arrows are derived, and the buttons act on the view through
 * the controller it hands over.
 */
import { useState } from 'react';
import type { WebState } from '@/platform/webView/webView';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { Web2View } from '@/ui/webPage/Web2View';
import { DappWebHeader } from './DappWebHeader';
import { useDAppNameFromUrl, useOriginFromUrl } from './pageAddress';
import { useShareLink } from './useShareLink';
import { Web2BottomBar } from './Web2BottomBar';
import { useWebControllerRef, useWebGoBack, useWebGoForward, useWebRefresh } from './webController';

interface Props {
  source?: { uri: string };
  title?: string;
}

/** An ordinary web page that can't connect to the wallet. */
export function Web2Container({ source, title }: Props) {
  // The requested address fills the header until the first report, which replaces this state as a
  // whole. Until then both arrows are disabled.
  const [state, setState] = useState<Partial<WebState>>({ url: source?.uri });
  const controller = useWebControllerRef();
  const { url = '', canGoBack, canGoForward, isLoading } = state;
  // Follows the user to other sites, whereas a title that was passed in stays.
  const name = useDAppNameFromUrl(url);
  const origin = useOriginFromUrl(url);
  return (
    <BackgroundSafeAreaView>
      <DappWebHeader
        title={title || name}
        subTitle={origin}
        isLoading={isLoading}
        onRefreshed={useWebRefresh(controller)}
        onLinkShared={useShareLink(url)}
      />
      <Web2View
        source={source}
        onWebStateChange={setState}
        webControllerRef={made => {
          // Kept in a ref, so receiving it causes no render.
          controller.current = made;
        }}
      />
      <Web2BottomBar
        goBackButtonDisabled={!canGoBack}
        goForwardButtonDisabled={!canGoForward}
        onPressGoBack={useWebGoBack(controller)}
        onPressGoForward={useWebGoForward(controller)}
      />
    </BackgroundSafeAreaView>
  );
}
