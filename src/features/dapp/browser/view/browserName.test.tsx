/*
 * Checks which browser name reaches the native web view, once for a dApp page and once for a plain
 * web page. A fake `WebView` notes the name at each rendering and draws nothing.
 */
import type { ComponentProps } from 'react';
import type { WebViewProps } from 'react-native-webview';
import { beforeAll, expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { ServiceType } from '@/features/sign/txTrackingData';
import { prepareDatabase } from '@/platform/database';
import { WithStore } from '@/state/testing';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { Web2View } from '@/ui/webPage/Web2View';
import { DappPage } from './DappPage';

/**
 * Hoisted together with the mock below, whose factory would otherwise run before this object
 * exists.
 */
const native = vi.hoisted(() => ({ names: [] as (string | undefined)[] }));

vi.mock('react-native-webview', () => ({
  WebView({ applicationNameForUserAgent }: WebViewProps) {
    native.names.push(applicationNameForUserAgent);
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
  // Sets ignore how often a page rendered. `splice(0)` hands over the names and empties the list,
  // so the check after the next rendering sees the plain page's names alone.
  expect(new Set(native.names.splice(0))).toEqual(new Set(['MetaMaskMobile']));
  renderOnPhone(<Web2View source={{ uri: page.url }} injectedScript="agree()" />);
  // Undefined means that no name was passed on, so the plain page keeps the web view's usual one.
  expect(new Set(native.names)).toEqual(new Set([undefined]));
});
