interface ParsedUrl {
  /** With its colon, as in "wc:". */
  scheme: string;
  host: string;
  query: Map<string, string>;
}

/** Strangers' links may hold a "%" that means nothing. */
function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/** Script engines read addresses of unknown schemes differently, so this reads the three parts that count itself. */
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
  getWalletConnectUri: (url: string): string => parseDeepLink(url).query.get('uri') ?? url,

  isWalletConnectSessionProposalUri(url: string): boolean {
    const { scheme, host, query } = parseDeepLink(url);
    if (scheme === 'wc:' && query.get('bridge') && query.get('key')) return true;
    return host === 'wc' && !!query.get('uri');
  },
};
