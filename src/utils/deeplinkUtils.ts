interface ParsedUrl {
  /** With its colon, as in "wc:". */
  scheme: string;
  host: string;
  query: Map<string, string>;
}

/** Links may contain an invalid "%". */
function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/** JavaScript engines parse URLs with unknown schemes differently, so the parts are read here. */
function parseDeepLink(url: string): ParsedUrl {
  const [, scheme = '', host = '', search = ''] =
    /^([a-z][a-z\d+.-]*:)(?:\/\/([^/?#]*))?[^?#]*(?:\?([^#]*))?/i.exec(url) ?? [];
  const pairs = search.split('&').map((pair): [string, string] => {
    const [name = '', ...value] = pair.split('=');
    return [name, decode(value.join('='))];
  });
  return { scheme: scheme.toLowerCase(), host, query: new Map(pairs) };
}

export const DeeplinkUtils = {
  /** Whether a text is what a site's WalletConnect code holds: "wc:", a topic, "@" and a version. It contains a key. */
  isPairing: (text: string): boolean => /^\s*wc:[\w-]+@\d/i.test(text),

  /**
   * Whether a site's link begins a connection, in whatever wallet. Only then it has a key. Those for its requests may begin
   * alike: "wc:", a topic, "@2/wc?requestId=".
   */
  beginsConnection(url: string): boolean {
    const link = decode(url);
    return /(^|[?&]uri=)wc:[\w-]+@\d/i.test(link) && /[?&]symKey=/i.test(link);
  },

  getWalletConnectUri: (url: string): string => parseDeepLink(url).query.get('uri') ?? url,

  /** From the link with which a connected site opens the wallet for a request. */
  getWalletConnectSessionTopic(url: string): string | undefined {
    const { host, query } = parseDeepLink(url);
    return host === 'wc' ? query.get('sessionTopic') : undefined;
  },

  isWalletConnectSessionProposalUri(url: string): boolean {
    const { scheme, host, query } = parseDeepLink(url);
    if (scheme === 'wc:' && query.get('bridge') && query.get('key')) return true;
    return host === 'wc' && !!query.get('uri');
  },
};
