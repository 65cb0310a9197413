/** Parses payment links in QR codes. Their amounts aren't used here. */
import { getMainCoin, getTokenAddress, isEvm } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { getTokenMapKeys } from '@/coins/tokenMap';
import { getCoinTypeByChainId } from '@/services/coins/evmNetworks';
import { isSameText } from '@/utils/texts';

/** RFC 3986, appendix B, with the scheme from section 3.1: the "0:" of a TON address isn't a scheme. */
const URI = /^(?:([a-z][a-z\d+.-]*):)?(?:\/\/[^/?#]*)?([^?#]*)/i;

/** EIP-681: target, chain, function, parameters. */
const PAYMENT = /^ethereum:(?:pay-)?([^@/?]+)(?:@[^/?]*)?(?:\/([^?]*))?(?:\?(.*))?$/;

/** The contract of a token, also within a message: by EIP-681, or as some wallets write it. */
const TOKEN = /0x[\da-f]{40}(?=(@\d*)?\/transfer\?)|(?<=[?&](contractAddress|token)=)0x[\da-f]{40}/i;

/** A chain, with an amount of its own coin. */
const COIN = /0x[\da-f]{40}@(\d+)\?(?:.*&)?value=[0.]*[1-9]/i;

/** The checksum isn't verified: the standard's own example fails it. */
const EVM_ADDRESS = /^0x[\da-f]{40}$/i;

type Parser = (uri: string) => string | undefined;

/**
 * Removes white space and invisible characters, which often come with copied text. Codes may be in capitals,
 * but the prefix "0X" can't be signed.
 */
export const cleanAddress = (text: string): string => text.replace(/[\s\p{Cf}]/gu, '').replace(/^0X/, '0x');

/**
 * What large exchanges show for deposits: "r…?dt=4021", and a link that names the token which is sent. If anything else stands
 * in such a code, it isn't read: that would get lost.
 */
export function readDeposit(coinType: CoinType, text: string): { address: string; tag?: string } | undefined {
  const code = text.replace(/\p{Cf}/gu, '').trim();
  const mainCoin = getMainCoin(coinType);
  if (mainCoin === CoinType.SOL) {
    const [, address, token] = /^solana:(\w+)\?spl-token=(\w+)$/.exec(code) ?? [];
    return address && token === getTokenAddress(coinType) ? { address } : undefined;
  }
  if (mainCoin !== CoinType.XRP && mainCoin !== CoinType.XLM) return undefined;
  const [, address, tag] = /^(\w+)\?dt=(\d+)$/.exec(code) ?? [];
  return address ? { address, tag } : undefined;
}

/** The tag of a deposit, or the comment of a TON payment link. Without it, nobody can tell whose payment it was. */
export function readComment(coinType: CoinType, text: string): string {
  const tag = readDeposit(coinType, text)?.tag;
  if (tag) return tag;
  // A blank stays there when the words before a link are deleted.
  const uri = text.replace(/^[\s\p{Cf}]+/u, '');
  if (getMainCoin(coinType) !== CoinType.TON || !URI.exec(uri)?.[1]) return '';
  return new URLSearchParams(uri.split('#', 1)[0]?.split('?')[1]).get('text')?.trim() ?? '';
}

/**
 * The coin that an EVM payment link asks for, if it isn't this one. Wallets write the chain that happens to be open, so a token
 * counts by its contract alone, and a chain only beside an amount.
 */
export function readOtherCoin(coinType: CoinType, text: string): CoinType | undefined {
  // An invoice can name such a link beside an address of this network.
  if (!isEvm(getMainCoin(coinType))) return undefined;
  const link = cleanAddress(text);
  const contract = TOKEN.exec(link)?.[0];
  if (!contract) {
    const asked = getCoinTypeByChainId(Number(COIN.exec(link)?.[1]));
    return asked === coinType ? undefined : asked;
  }
  if (isSameText(getTokenAddress(coinType), contract)) return undefined;
  return getTokenMapKeys().find(token => isSameText(getTokenAddress(token), contract));
}

export const AddressUriParser = {
  /** The address in a link. Other text is returned unchanged, and the caller checks it. */
  parseAddress(coinType: CoinType, uri: string): string {
    try {
      return AddressUriParser.getParser(coinType)?.(uri) || uri;
    } catch {
      // The camera may see secrets, so neither the text nor an error that quotes it is logged.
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

  /** For EVM chains, whose links all have the same format. */
  parseEvmAddress(uri: string): string {
    const [, target, functionName, parameters] = PAYMENT.exec(uri.replace(/^[^:]*:/, 'ethereum:')) ?? [];
    if (!target) throw new Error('parseEvmAddress: not a payment link');
    if (functionName && functionName !== 'transfer')
      throw new Error(`parseEvmAddress: unsupported function_name: ${functionName}`);
    // For token transfers, the recipient is a parameter of the function call.
    const recipient = functionName ? (new URLSearchParams(parameters).get('address') ?? '') : target;
    if (!EVM_ADDRESS.test(recipient)) throw new Error(`parseEvmAddress: Invalid EVM address: ${recipient}`);
    return recipient;
  },

  parseTonAddress(uri: string): string | undefined {
    const [, scheme, path] = URI.exec(uri) ?? [];
    return scheme && path?.replace(/^\//, '');
  },
};
