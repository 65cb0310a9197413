/** Payment links, as wallets put them into codes. Only the address in them is used here. */
import { getMainCoin, isEvm } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';

/** RFC 3986, appendix B, with the scheme of its section 3.1: "0:…" is an address of TON, and no scheme. */
const URI = /^(?:([a-z][a-z\d+.-]*):)?(?:\/\/[^/?#]*)?([^?#]*)/i;

/** EIP-681: target, chain, function, parameters. */
const PAYMENT = /^ethereum:(?:pay-)?([^@/?]+)(?:@[^/?]*)?(?:\/([^?]*))?(?:\?(.*))?$/;

/** The checksum isn't verified: the standard's own example fails it. */
const EVM_ADDRESS = /^0x[\da-f]{40}$/i;

type Parser = (uri: string) => string | undefined;

/**
 * No address holds white space, nor marks that nobody sees. What is copied out of a chat often does, and codes are often
 * written in capitals: "0X" is a prefix that nothing signs.
 */
export const cleanAddress = (text: string): string => text.replace(/[\s\p{Cf}]/gu, '').replace(/^0X/, '0x');

/** Of a text that was copied or typed: a payment link names it as a code does. */
export function readAddress(coinType: CoinType, text: string): string {
  const address = cleanAddress(text);
  return address.includes(':') ? cleanAddress(AddressUriParser.parseAddress(coinType, address)) : address;
}

export const AddressUriParser = {
  /** The address in a link, or the text as it came: a plain address passes, and the caller judges the rest. */
  parseAddress(coinType: CoinType, uri: string): string {
    try {
      return AddressUriParser.getParser(coinType)?.(uri) || uri;
    } catch {
      // A camera sees secrets too, and logs travel: neither the text nor an error that cites it is written down.
      const scheme = URI.exec(uri)?.[1] ?? 'none';
      console.warn(
        `AddressUriParser.parseAddress >>> no address. coinType=${coinType} scheme=${scheme} length=${uri.length}`,
      );
      return uri;
    }
  },

  getParser(coinType: CoinType): Parser | undefined {
    const mainCoinType = getMainCoin(coinType);
    if (isEvm(mainCoinType)) return AddressUriParser.parseEvmAddress;
    return mainCoinType === CoinType.TON ? AddressUriParser.parseTonAddress : undefined;
  },

  /** The schemes of different networks have the same form. */
  parseEvmAddress(uri: string): string {
    const [, target, functionName, parameters] = PAYMENT.exec(uri.replace(/^[^:]*:/, 'ethereum:')) ?? [];
    if (!target) throw new Error('parseEvmAddress: not a payment link');
    if (functionName && functionName !== 'transfer')
      throw new Error(`parseEvmAddress: unsupported function_name: ${functionName}`);
    // What a token's contract is asked to do names who gets it.
    const recipient = functionName ? (new URLSearchParams(parameters).get('address') ?? '') : target;
    if (!EVM_ADDRESS.test(recipient)) throw new Error(`parseEvmAddress: Invalid EVM address: ${recipient}`);
    return recipient;
  },

  parseTonAddress(uri: string): string | undefined {
    const [, scheme, path] = URI.exec(uri) ?? [];
    return scheme && path?.replace(/^\//, '');
  },
};
