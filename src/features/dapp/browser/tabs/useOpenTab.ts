import { randomBytes } from '@noble/hashes/utils.js';
import { base64urlnopad } from '@scure/base';
import { useRef } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { useDispatchChangeBrowserNetwork, useDispatchInitBrowserWithId } from '@/state/browser';
import { ON_CLICK_THROTTLE_MS } from '@/ui/button/BaseButton';
import { now } from '@/utils/time';
import { useBrowserSupportChains } from '../account/browserNetworks';
import { applyReferralLink } from '../browserUrl';

/** 21 characters that are allowed in URLs. */
const makeId = () => base64urlnopad.encode(randomBytes(16)).slice(0, 21);

/** Returns the function that opens a new tab. It returns the parameters for the browser's route. */
export function useOpenTab() {
  const open = useDispatchInitBrowserWithId();
  const setNetwork = useDispatchChangeBrowserNetwork();
  const { toolbarSelectableCoinTypes } = useBrowserSupportChains();
  const last = useRef({ id: '', url: '', openedAt: 0 });
  /** `networks` are the site's chains. The tab starts on the first one that the browser supports. */
  return (address: URL, networks: readonly CoinType[] = []): { id: string; url: string } => {
    const url = applyReferralLink(address).href;
    const { openedAt, ...known } = last.current;
    // The second half of a double press.
    if (known.url === url && Math.abs(now() - openedAt) < ON_CLICK_THROTTLE_MS) return known;
    const tab = { id: makeId(), url };
    last.current = { ...tab, openedAt: now() };
    open(tab);
    const network = networks.find(coinType => toolbarSelectableCoinTypes.includes(coinType));
    if (network) setNetwork({ id: tab.id, network });
    return tab;
  };
}
