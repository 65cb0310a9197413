/** Finds the recipient in what was copied, scanned or typed: an address, a payment link, or a message with one of them. */
import { findChain } from '@/chains/chains';
import { coinTypeToCoinMap } from '@/coins/coins.table';
import { getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { AddressUriParser, cleanAddress } from './addressUriParser';

/** Its scheme has a limit, or a long text without any would take minutes. */
const LINK = /[a-z][a-z\d+.-]{0,30}:[^?#]/i;

/**
 * What a payment can need beside its address, or its recipient waits for it: "req-" is from BIP-21, the next two from Solana
 * Pay, all others are memos and tags.
 */
const NEEDED = /[?&](?:req-|reference=|spl-token=|memo|dt=|[\w-]*tag=)/i;

/** An EVM link that calls a contract. The recipient stands behind it. */
const CALL = /^[^:]+:(?:pay-)?0x[\da-f]{40}(?:@\d*)?\//i;

/**
 * The recipient of a link. `rest` is the text from there on, without blanks: a link that was broken over several lines
 * may go on in the next word.
 */
function readLink(coinType: CoinType, link: string, rest: string): string | undefined {
  if (AddressUriParser.getParser(coinType))
    return CALL.test(rest) && !CALL.test(link)
      ? undefined
      : cleanAddress(AddressUriParser.parseAddress(coinType, link));
  const [, scheme = '', path = ''] = /^([^:]+):([^?#]+)/.exec(link) ?? [];
  const { name, symbol, knownAs } = coinTypeToCoinMap[getMainCoin(coinType)] ?? {};
  const isOwn = [name, symbol, knownAs].some(
    own => own?.replaceAll(' ', '').toLowerCase() === scheme.toLowerCase(),
  );
  if (!isOwn || NEEDED.test(rest)) return undefined;
  // On some networks, the scheme is a part of the address.
  return [`${scheme}:${path}`.toLowerCase(), path].find(text => findChain(coinType)?.isAddress(text));
}

/**
 * Many languages write no blanks, so their letters and marks end an address. Letters with capitals don't: they can look like
 * those of an address. Nor do the wide forms of "/", "?", "@", "#", "&" and "=", with which it is a part of a link. A colon
 * does where it ends no scheme.
 */
const BETWEEN = /[^!-9;-~\p{Lu}\p{Ll}\p{N}／？＠＃＆＝]+/u;
const AROUND = /^[^\p{L}\p{N}]+|[^\p{L}\p{N}]+$/gu;
/** No address is shorter, and a long message has thousands of words. */
const LONG = /[\da-z]{26,}/gi;

/** The addresses in a text, and whether each is a word of its own. In the middle of something else, it may be no recipient. */
function findAddresses(coinType: CoinType, text: string): Map<string, boolean> {
  const found = new Map<string, boolean>();
  const note = (word: string, isAlone: boolean) => {
    const address = cleanAddress(word);
    if (findChain(coinType)?.isAddress(address)) found.set(address, isAlone || !!found.get(address));
  };
  for (const { 0: word, index } of text.matchAll(/\S+/g)) {
    const start = word.search(LINK);
    if (start >= 0) {
      const link = word.slice(start).replace(AROUND, '');
      note(readLink(coinType, link, cleanAddress(text.slice(index + start))) ?? '', true);
    }
    for (const part of word.slice(0, start < 0 ? undefined : start).split(BETWEEN)) {
      const own = part.replace(AROUND, '');
      for (const [run] of own.matchAll(LONG)) note(run, run === own);
    }
  }
  return found;
}

/** The one address in a text. Without any, or with several, all of it, for somebody to correct. */
export function readAddress(coinType: CoinType, text: string): string {
  const seen = text
    .replace(/\p{Cf}/gu, '')
    .replace(/\s+/g, ' ')
    .trim();
  const all = cleanAddress(text);
  // An address or a link may have been copied in several lines.
  const whole = (all.includes(':') && readLink(coinType, all, all)) || all;
  const chain = findChain(coinType);
  // A message may also name the memo, which must not get lost. TON's links have a place for it.
  if (!chain || chain.isMemo || chain.isTag) {
    const isLinkInMessage = whole !== all && seen.includes(' ');
    return isLinkInMessage && !AddressUriParser.getParser(coinType) ? seen : whole;
  }
  const found = findAddresses(coinType, seen);
  if (chain.isAddress(whole)) found.set(whole, true);
  const [first, ...others] = found;
  // With the blanks removed, two could be read as one.
  if (others.length) return seen;
  return first?.[1] ? first[0] : all;
}
