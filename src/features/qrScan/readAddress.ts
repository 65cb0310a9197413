/** Finds the recipient in what was copied, scanned or typed: an address, a payment link, or a message with one of them. */
import { findChain } from '@/chains/chains';
import { coinTypeToCoinMap } from '@/coins/coins.table';
import { getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { isKeystroke } from '@/utils/texts';
import { AddressUriParser, cleanAddress, readComment, readDeposit } from './addressUriParser';

/**
 * A link, or a word that is long enough for an address. A part of something longer, such as a path, is no word. Letters
 * without capitals may stand beside one: their languages write no blanks. The limits are for very long texts.
 */
const WORD =
  /[a-z][a-z\d+.-]{0,30}:[!-~]*[a-z\d]|(?<![\p{Lu}\p{Ll}\p{N}_+/=-])[a-z\d]{26,120}(?![\p{Lu}\p{Ll}\p{N}_+/=&:-])/giu;

/** A TON link with nothing before it: only its comment is read. "Payton://…" still has a word to be deleted. */
const TON_LINK = /^(ton:|[^ :]+(?<!ton):\/\/)/i;

/** What can be the memo, or begin a link with a comment, before a TON address. "My TON:…" only names it. */
const TON_MEMO = /^[^:]*(\d|memo|comment|:\/\/|(?<!^my )ton:\S)/i;

/** What a payment can need beside its address: "req-" is from BIP-21, the next two from Solana Pay, the others are memos. */
const NEEDED = /[?&](req-|reference=|spl-token=|memo|dt=|[\w-]*tag=)/i;

/** The contract that a link calls. Its recipient stands behind that, maybe in the next line. */
const CALLED = /0x[\da-f]{40}(?=(@\d*)?\/)/g;

/** No address has such a mark: what stays in the field with one is a message. */
const MESSAGE = /[^\w:-]/;

/** What else stands before a colon, such as "new:0x…", are words. */
const EVM_LINK = /^ethereum:/i;

/** Another address behind a link. "address=" is the recipient of a token. */
const BEHIND_LINK = /^[^?@]*[?@](?!.*address=).*[a-z\d]{26}/i;

/** Whether words were only cut out or put in, and as much as an address is left on one side. */
const isPart = (before: string, text: string) =>
  before.slice(0, 26) === text.slice(0, 26) || before.slice(-26) === text.slice(-26);

/** The address in a link, if it's one of this network. Other text is returned unchanged. */
function readLink(coinType: CoinType, text: string): string {
  if (!text.includes(':')) return text;
  if (AddressUriParser.getParser(coinType))
    return cleanAddress(AddressUriParser.parseAddress(coinType, text));
  const [, scheme = '', path = ''] = /^([^:]+):([^?]+)/.exec(text) ?? [];
  const { name, symbol, knownAs } = coinTypeToCoinMap[getMainCoin(coinType)] ?? {};
  const isOwn = [name, symbol, knownAs].some(
    own => own?.replaceAll(' ', '').toLowerCase() === scheme.toLowerCase(),
  );
  // On some networks, the scheme is a part of the address.
  const forms = isOwn ? [`${scheme}:${path}`.toLowerCase(), path] : [];
  return forms.find(form => findChain(coinType)?.isAddress(form)) ?? text;
}

/**
 * The one address in a text. Without any, or with several, all of it, for somebody to correct. `before` is what the field
 * held until now: while a message is corrected there, it stays as it is until only the address or its link is left. The first
 * address that can be read may be the wrong one. And if the text changed, the cursor would jump to its end, and the next
 * press delete the end of the address.
 */
export function readAddress(coinType: CoinType, text: string, before = ''): string {
  const chain = findChain(coinType);
  const hasParser = !!AddressUriParser.getParser(coinType);
  const all = cleanAddress(text);
  const seen = text
    .replace(/\p{Cf}/gu, '')
    .replace(/\s+/g, ' ')
    .trim();
  const wasMessage = MESSAGE.test(before.trim());
  const isTyped = isKeystroke(before, text);
  const isCorrected = isTyped || (wasMessage && isPart(before, text));
  const message = isCorrected && seen ? text : seen;
  // While somebody types a tag, its first digit would be all of it.
  const deposit = isCorrected ? undefined : readDeposit(coinType, text);
  if (deposit && chain?.isAddress(deposit.address)) return deposit.address;
  if (!hasParser && NEEDED.test(all)) return message;
  // An address or a link may have been copied in several lines.
  const whole = readLink(coinType, all);
  // A message may also name the memo, which must not get lost.
  if (!chain || chain.isMemo || chain.isTag) {
    const isLink = TON_LINK.test(seen);
    // Words behind a TON link without a comment can be the memo, too; a new line can be a part of the link.
    const isBehind = isLink ? text.trim().split('?')[1]?.includes(' ') : /[?#]./.test(seen);
    const isMemoBehind = isBehind && !readComment(coinType, text);
    const isWithMemo = isMemoBehind || (!isLink && (isCorrected || TON_MEMO.test(seen)));
    const isMessage = whole !== all && (hasParser ? isWithMemo : seen.includes(' '));
    return chain?.isAddress(whole) && !isMessage ? whole : message;
  }
  const called = new Set(all.toLowerCase().match(CALLED));
  const isRecipient = (address: string) => chain.isAddress(address) && !called.has(address.toLowerCase());
  if (isCorrected) {
    // Without the blank, a letter that is left beside an address could make it another one.
    if (wasMessage && seen.includes(' ')) return text;
    const isLeft = whole === all || ((!hasParser || EVM_LINK.test(all)) && !BEHIND_LINK.test(all));
    return isLeft && isRecipient(whole) ? whole : all;
  }
  const words = seen.match(WORD)?.map(word => cleanAddress(readLink(coinType, word))) ?? [];
  const [first, ...others] = new Set([whole, ...words].filter(isRecipient));
  // With the blanks removed, two could be read as one.
  return others.length ? seen : (first ?? all);
}
