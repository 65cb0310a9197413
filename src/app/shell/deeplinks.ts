import { useCallback, useRef } from 'react';
import { RootNavigation } from '@/features/navigation/rootNavigation';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { useDeepLink } from '@/platform/links/useDeepLink';

const SCHEME = 'quendalion://';

interface ParsedUrl {
  /** With its colon, as in "wc:". */
  scheme: string;
  host: string;
  query: Map<string, string>;
}

/** Script engines read addresses of unknown schemes differently, so this reads the three parts that count itself. */
function parseDeepLink(url: string): ParsedUrl {
  const [, scheme = '', host = '', search = ''] =
    /^([a-z][a-z\d+.-]*:)(?:\/\/([^/?#]*))?[^?#]*(?:\?([^#]*))?/i.exec(url) ?? [];
  const pairs = search.split('&').map((pair): [string, string] => {
    const [name = '', ...value] = pair.split('=');
    return [name, decodeURIComponent(value.join('='))];
  });
  return { scheme: scheme.toLowerCase(), host, query: new Map(pairs) };
}

export const DeeplinkUtils = {
  getWalletConnectUri: (url: string): string => parseDeepLink(url).query.get('uri') ?? url,

  isWalletConnectSessionProposalUri(url: string): boolean {
    const { scheme, host, query } = parseDeepLink(url);
    if (scheme === 'wc:' && query.get('bridge') && query.get('key')) return true;
    return host === 'wc' && !!query.get('uri');
  },
};

/** Opens a connection that a web application proposes by a link, each link once. */
export function useWalletConnectDeeplinkEffect(): void {
  const handled = useRef(new Set<string>());
  const handle = useCallback((url: string) => {
    console.log('useWalletConnectDeeplinkEffect useDeepLink >> url=', url);
    if (!url.startsWith(SCHEME) || handled.current.has(url)) return;
    handled.current.add(url);
    try {
      console.log('useWalletConnectDeeplinkEffect handleWalletConnectDeeplink >> url=', url);
      if (DeeplinkUtils.isWalletConnectSessionProposalUri(url)) {
        RootNavigation.navigateToWalletConnectFromDeeplink(url);
      }
    } catch (error) {
      console.error('useWalletConnectDeeplinkEffect handleWalletConnectDeeplink >> error=', error);
      SentryWrapper.reportError(error, {
        domain: SentryDomain.WalletConnect,
        caller: 'handleWalletConnectDeeplink',
        extras: { deepLinkUrl: url },
      });
    }
  }, []);
  useDeepLink(handle);
}
