import { randomBytes } from '@noble/hashes/utils.js';
import { base64urlnopad } from '@scure/base';
import { useRef } from 'react';
import { CoinType } from '@/coins/coinType.table';
import {
  type DappWebsite,
  toTabRoute,
  useBrowsers,
  useDappWebsites,
  useDispatchChangeBrowserNetwork,
  useDispatchInitBrowserWithId,
} from '@/state/browser';
import { ON_CLICK_THROTTLE_MS } from '@/ui/button/BaseButton';
import { now } from '@/utils/time';
import { UrlUtils } from '@/utils/urlUtils';
import { useBrowserSupportChains } from '../account/browserNetworks';
import { applyReferralLink } from '../browserUrl';

/** 21 characters that are allowed in URLs. */
const makeId = () => base64urlnopad.encode(randomBytes(16)).slice(0, 21);

const bareHost = ({ host }: URL): string => host.replace(/^www\./, '');

/** The recommended site that an address leads to. Several can share a host. */
const findSite = (websites: readonly DappWebsite[], { href }: URL): DappWebsite | undefined =>
  websites.find(({ url }) => new URL(url).href === href) ??
  websites.find(({ url }) => UrlUtils.isWithinHost(href, bareHost(new URL(url))));

/** Returns the function that opens a tab. It returns the parameters for the browser's route. */
export function useOpenTab() {
  const tabs = useBrowsers();
  const open = useDispatchInitBrowserWithId();
  const setNetwork = useDispatchChangeBrowserNetwork();
  const { toolbarSelectableCoinTypes } = useBrowserSupportChains();
  const websites = useDappWebsites();
  const last = useRef({ id: '', url: '', openedAt: 0 });
  /**
   * `networks` are the chains of a recommended site. It keeps its tab, because a new one would have to be connected again.
   * What somebody types always gets a new tab. Both start on the site's first chain that the browser supports.
   */
  return (address: URL, networks?: readonly CoinType[]): { id: string; url: string } => {
    const network = (networks ?? findSite(websites, address)?.network)?.find(coinType =>
      toolbarSelectableCoinTypes.includes(coinType),
    );
    const url = applyReferralLink(address).href;
    const host = bareHost(address);
    // Several recommended sites can share a host.
    const known = tabs.findLast(
      tab =>
        tab.url === url &&
        UrlUtils.isWithinHost(toTabRoute(tab).url, host) &&
        (!network || networks?.includes(tab.network ?? CoinType.ETH)),
    );
    if (networks && known) return toTabRoute(known);
    const { openedAt, ...former } = last.current;
    // The second half of a double press.
    if (former.url === url && Math.abs(now() - openedAt) < ON_CLICK_THROTTLE_MS) return former;
    const tab = { id: makeId(), url };
    last.current = { ...tab, openedAt: now() };
    open(tab);
    if (network) setNetwork({ id: tab.id, network });
    return tab;
  };
}
