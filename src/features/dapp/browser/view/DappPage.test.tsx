/*
 * Renders `DappPage` on a faked phone and checks what it hands to the native web view. The fake
 * `WebView` draws nothing: it records the browser name of each rendering and keeps the newest
 * props. The tests then call `onShouldStartLoadWithRequest` from those props themselves, as the
 * phone would before it follows a link. Hints are caught through a `ToastContext`, and time is set
 * by hand through `performance.now`.
 */
import { act } from '@testing-library/react';
import type { ComponentProps } from 'react';
import type { WebViewProps } from 'react-native-webview';
import { beforeAll, expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { ServiceType } from '@/features/sign/txTrackingData';
import { prepareDatabase } from '@/platform/database';
import { WithStore } from '@/state/testing';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { ToastContext } from '@/ui/toast/useShowToast';
import { Web2View } from '@/ui/webPage/Web2View';
import { DappPage } from './DappPage';

/**
 * Vitest moves `vi.mock` calls above the imports, so the object that their factory uses has to be
 * hoisted as well.
 */
const native = vi.hoisted(() => ({ names: [] as (string | undefined)[], props: {} as WebViewProps }));

vi.mock('react-native-webview', () => ({
  WebView(props: WebViewProps) {
    native.names.push(props.applicationNameForUserAgent);
    native.props = props;
    return null;
  },
}));
// The phone's own part, and not that of browsers.
vi.mock('@/platform/webView', () => import('@/platform/webView/index.js'));

beforeAll(prepareDatabase);

const page: ComponentProps<typeof DappPage> = {
  url: 'https://dexter.example/',
  network: CoinType.ETH,
  networks: [CoinType.ETH],
  chooseNetwork: async () => {},
  connections: [],
  setConnections() {},
  trackingData: { serviceType: ServiceType.Web3View },
  onWebStateChange() {},
  webControllerRef() {},
};

test('only pages that get the wallet’s providers find a browser with the name that sites look for', () => {
  renderOnPhone(
    <WithStore>
      <DappPage {...page} />
    </WithStore>,
  );
  // A page may render several times and push the same name again, so sets are compared.
  // `splice(0)` also empties the list, or the names from here would count for the plain page
  // below.
  expect(new Set(native.names.splice(0))).toEqual(new Set(['MetaMaskMobile']));
  renderOnPhone(<Web2View source={{ uri: page.url }} injectedScript="agree()" />);
  expect(new Set(native.names)).toEqual(new Set([undefined]));
});

test('a link that begins a WalletConnect session is refused with a hint, once in five seconds, and all others in silence', () => {
  const toasts: string[] = [];
  const clock = vi.spyOn(performance, 'now');
  renderOnPhone(
    <WithStore>
      <ToastContext value={message => toasts.push(message)}>
        <DappPage {...page} />
      </ToastContext>
    </WithStore>,
  );
  let seconds = 0;
  /** Whether it loads, and how many hints there were. */
  const follow = (url: string, after = 6) => {
    // Six seconds by default is longer than the pause between hints, so a link's result doesn't
    // depend on the link before it.
    seconds += after;
    clock.mockReturnValue(seconds * 1000);
    const request = { url, isTopFrame: true, mainDocumentURL: url } as never;
    let loads: boolean | undefined;
    act(() => {
      loads = native.props.onShouldStartLoadWithRequest?.(request);
    });
    // Emptying the list makes the number cover this link alone.
    return [loads, toasts.splice(0).length];
  };
  const pairing = 'wc:7f6e@2?expiryTimestamp=1767139200&relay-protocol=irn&symKey=58';
  const wrapped = encodeURIComponent(pairing);
  for (const url of [
    pairing,
    `quendalion://wc?uri=${wrapped}`,
    `other://wallet/wc?uri=${wrapped}&connector=kit`,
    `other://open/route?targetUrl=other://wc?uri=${wrapped}`,
    `https://link.other.example/wc?uri=${wrapped}`,
  ])
    expect([url, ...follow(url)]).toEqual([url, false, 1]);
  // The last hint came 4 seconds ago, so this link is refused without one. One second later the
  // pause of 5 seconds is over: a silent refusal doesn't start it anew.
  expect(follow(pairing, 4)).toEqual([false, 0]);
  expect(follow(pairing, 1)).toEqual([false, 1]);

  for (const url of [
    // Kits open these for a request in a session.
    'quendalion://wc?requestId=1767139200&sessionTopic=a1',
    'wc:7f6e@2/wc?requestId=1767139200&sessionTopic=a1',
    'mailto:help@dexter.example',
  ])
    expect([url, ...follow(url)]).toEqual([url, false, 0]);
  // The path and the parameter look like a wallet's link, but `help` is no pairing address, so the
  // page loads.
  expect(follow('https://other.example/wc?uri=help')).toEqual([true, 0]);
  clock.mockRestore();
});

test('a tab whose own address has such a link can be opened again', () => {
  // Decoded, the parameter is `wc:7f6e@2?symKey=58`, which would be refused as a link on another
  // page.
  const url = 'https://wallet.example/wc?uri=wc%3A7f6e%402%3FsymKey%3D58';
  renderOnPhone(
    <WithStore>
      <DappPage {...page} url={url} />
    </WithStore>,
  );
  const request = { url, isTopFrame: true, mainDocumentURL: url } as never;
  // It loads because it equals the address that the tab already shows.
  expect(native.props.onShouldStartLoadWithRequest?.(request)).toBe(true);
});
