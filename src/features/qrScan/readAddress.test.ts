/*
 * Runs `readAddress` over tables of texts and checks what it puts into the recipient's field. The
 * tables cover the possible outcomes: the bare address, a text that no network accepts as an
 * address, and a message kept with its blanks. Most calls leave out `before`, so the text counts
 * as pasted or scanned. The last ones pass what the field held earlier, because a correction
 * follows stricter rules than a fresh text. The same address can therefore be taken in one table
 * and left alone in another.
 */
import { expect, test, vi } from 'vitest';
import { findChain } from '@/chains/chains';
import { getTokenType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { readAddress } from './readAddress';

const TO = '0x8e23ee67d1332ad560396262c48ffbb01f93d052';
/**
 * Forty equal digits without letters, so capitals can't matter, and it can't be confused with `TO`
 * in a failed assertion.
 */
const OTHER = `0x${'1'.repeat(40)}`;
/**
 * The contract in token links, never the payee. Its mixed capitals matter: `readAddress` collects
 * called contracts in lower case, and has to compare them that way.
 */
const TOKEN = '0xdAC17F958D2ee523a2206206994597C13D831ec7';
const BTC = 'bc1qar0srrr7xfkvy5l643lydnw9re59gtzzwf5mdq';
/**
 * Addresses that begin with 3 have been in use on both networks, so only the scheme before it
 * tells that a payment isn't meant for Bitcoin.
 */
const BTC_OR_LTC = '3J98t1WpEZ73CNmQviecrnyiWrnqRhWNLy';
/**
 * Written without its prefix, unlike `KAS`. The result for a scanned code is expected to have the
 * prefix.
 */
const BCH = 'qpm2qsznhks23z7629mms6s4cwef74vcwvy22gdx6a';
const KAS = 'kaspa:qqkqkzjvr7zwxxmjxjkmxxdwju9kjs6e9u82uh59z07vgaks6gg62v8707g73';
const SOL = 'HAgk14JpMQLgt6rVgv7cBQFJWFto5Dqxi472uT3DKpqk';
/** With another letter behind it, it's an address as well. */
const SHORT_SOL = '8v2mddefuc1wB9gWZxCZVgCR4eZBhJCzX89tgmDdJxE';
/**
 * 64 digits behind "0x" (4 × 16), where an Ethereum address has 40.
 */
const SUI = `0x${'5d4b'.repeat(16)}`;
const XRP = 'rN7n7otQDd6FczFgLdSqtcsAUxDkw6fzRH';
const XLM = 'GA7QYNF7SOWQ3GLR2BGMZEHXAVIRZA4KVWLTJJFC7MGXUA74P7UJVSGZ';
const TON = 'EQCD39VS5jcptHL8vMjEXrzGaRcCVYto7HUn4bpAOg8xqB2N';
const USDC = 'EPjFWdd5AufqSSqeM2qN1xzybapC8G4wEGGkZwyTDt1v';
/**
 * The coin type of the token, not of the network's coin. The same link with `spl-token` is taken
 * for this one and refused for `CoinType.SOL`.
 */
const SOL_USDC = getTokenType(CoinType.SOL, USDC);

vi.spyOn(console, 'warn').mockImplementation(() => {});

// Each row has a name, the coin to send, the text, and the exact address expected. In the token's
// link, two addresses are valid: `TOKEN` stands before "/transfer", so it's put aside as the
// called contract, and `TO` is the only one left. In the message with "50 USDC", the blanks must
// survive until the words are split, or "50USDC" would become a part of the address.
test.each([
  ['marks that nobody sees', CoinType.ETH, `\u200e ${TO.slice(0, 20)}\n${TO.slice(20)}\u2069`, TO],
  ['a payment link', CoinType.ETH, `ethereum:${TO}@1?value=1e18`, TO],
  ['capitals', CoinType.ETH, `ETHEREUM:${TO.toUpperCase()}`, `0x${TO.slice(2).toUpperCase()}`],
  ['its network’s name', CoinType.BCH, 'bitcoincash:qq0000', 'bitcoincash:qq0000'],
  ['a till’s code', CoinType.BTC86, `bitcoin:${BTC}?amount=0.00012&label=Caf%C3%A9`, BTC],
  ['a till’s code in capitals', CoinType.BTC, `BITCOIN:${BTC.toUpperCase()}?AMOUNT=1`, BTC.toUpperCase()],
  ['a code of Bitcoin Cash', CoinType.BCH, `bitcoincash:${BCH}?amount=1`, `bitcoincash:${BCH}`],
  ['a code of Kaspa', CoinType.KAS, `${KAS.toUpperCase()}?AMOUNT=1`, KAS],
  ['a code of XRP', CoinType.XRP, `xrp:${XRP}?amount=1`, XRP],
  ['an exchange’s code, with its tag', CoinType.XRP, `${XRP}?dt=123456`, XRP],
  ['an exchange’s code on Stellar', CoinType.XLM, `${XLM}?dt=123456\n`, XLM],
  ['an exchange’s code for the token that is sent', SOL_USDC, `solana:${SOL}?spl-token=${USDC}`, SOL],
  ['a message', CoinType.ETH, `My address: ${TO} 50 USDC, thanks`, TO],
  ['brackets', CoinType.BTC, `It’s the new one (${BTC}).`, BTC],
  ['a language without blanks', CoinType.ETH, `我的USDT地址：${TO}，谢谢`, TO],
  ['a colon that ends no scheme', CoinType.ETH, `Мой адрес:${TO} спасибо`, TO],
  ['a message with a link', CoinType.BTC, `Pay here: bitcoin:${BTC}?amount=1\nThanks`, BTC],
  ['a token’s link', CoinType.ETH, `Pay ethereum:${TOKEN}@1/transfer?address=${TO}&uint256=1 today`, TO],
  ['a broken link', CoinType.ETH, `ethereum:${TOKEN}\n@1/transfer?address=${TO}`, TO],
  ['a broken link and its comment', CoinType.TON, `ton://transfer/${TON}\n?text=order 4021`, TON],
  ['an address in its comment', CoinType.TON, `ton:${TON}?text=https://shop.example/4021`, TON],
  ['a comment that is read', CoinType.TON, `Address: ${TON}?text=4021`, TON],
  ['its coin’s name', CoinType.TON, `My TON: ${TON}`, TON],
  ['its coin’s name beside it', CoinType.TON, `My TON:${TON}`, TON],
  ['blanks', CoinType.TON, `${TON.slice(0, 20)} ${TON.slice(20)}`, TON],
])('an address is found with %s', (_, coinType, text, address) => {
  // Compares the whole string, so a parameter, a blank or an invisible mark that is left over
  // fails the row.
  expect(readAddress(coinType, text)).toBe(address);
});

// In these rows, an address can often be read, but paying it would lose something: a tag or memo,
// a shop's reference, another token, or the choice between two addresses. What exactly stays in
// the field is left open here. It only has to be something that can't be sent to. `SHORT_SOL` with
// "5" in the next line is such a choice: with and without the 5, it's a valid address.
test.each([
  ['another network’s link', CoinType.BTC, `litecoin:${BTC_OR_LTC}?amount=1`],
  ['another network’s link in a message', CoinType.BTC, `Pay here: litecoin:${BTC_OR_LTC} Thanks`],
  ['what old software must refuse', CoinType.BTC, `BITCOIN:${BTC}?AMOUNT=1&REQ-PROOF=1`],
  ['what a shop finds its payment by', CoinType.SOL, `solana:${SOL}?amount=1&label=A shop&reference=${SOL}`],
  ['another coin', CoinType.SOL, `Pay solana:${SOL}?amount=1 &spl-token=${SOL}`],
  ['a tag', CoinType.XRP, `xrp:${XRP}?amount=1&dt=4021`],
  ['two tags', CoinType.XRP, `${XRP}?dt=4021&dt=5`],
  ['a tag that is cut in two', CoinType.XRP, `${XRP}?dt=4021 5`],
  ['what may be a tag', CoinType.XRP, `${XRP}?id=4021`],
  ['a tag, and what may be another one', CoinType.XRP, `${XRP}?dt=4021&id=5`],
  ['a tag at a mistyped address', CoinType.XRP, `${XRP.slice(0, -1)}?dt=4021`],
  ['a memo that is no text', CoinType.XLM, `${XLM}?dt=4021&memo_type=MEMO_HASH`],
  ['a code for another token', SOL_USDC, `solana:${SOL}?spl-token=${SOL}`],
  ['a code for a token, where the coin is sent', CoinType.SOL, `solana:${SOL}?spl-token=${USDC}`],
  ['a shop’s code for the token', SOL_USDC, `solana:${SOL}?spl-token=${USDC}&reference=${SOL}`],
  ['a tag in a message', CoinType.XRP, `Pay xrp:${XRP}?amount=1 tag 4021`],
  ['a tag behind a link', CoinType.XRP, `xrp:${XRP}?amount=1 tag 4021`],
  ['a comment in the link of a message', CoinType.TON, `Pay ton://transfer/${TON}?text=4021 today`],
  ['a comment in a short link', CoinType.TON, `Pay ton:${TON}?text=4021 today`],
  ['a comment beside its link', CoinType.TON, `Pay ton://transfer/${TON}?amount=1 memo 4021`],
  ['a comment behind its link', CoinType.TON, `ton://transfer/${TON}?amount=1 memo 4021`],
  ['a comment in a link behind a colon', CoinType.TON, `Address: ton://transfer/${TON}?amount=1&TEXT=4021`],
  ['a comment in a link that is broken', CoinType.TON, `Pay ton:\n${TON}?text=4021`],
  ['a comment in a link beside a word', CoinType.TON, `Payton://transfer/${TON}?text=4021`],
  ['a comment behind a name', CoinType.TON, `My TON:${TON} #4021`],
  ['a memo before a name', CoinType.TON, `Memo 107845932 TON:${TON}`],
  ['a memo without digits', CoinType.TON, `Ref ABCDEF TON:${TON}`],
  ['a memo in the line before', CoinType.TON, `Memo 107845932\nAddress: ${TON}`],
  ['two addresses', CoinType.ETH, `Not ${OTHER} but this one: ${TO}`],
  ['two addresses, one beside a word', CoinType.ETH, `${OTHER},please or ${TO}`],
  ['two addresses with invisible marks', CoinType.ETH, `${OTHER}\u200b ${TO}`],
  ['an address that may be longer', CoinType.SOL, `${SHORT_SOL}\n5`],
  ['a longer address of another network', CoinType.SOL, `${SOL}-RKY`],
  ['a letter that only looks like the first one', CoinType.SOL, `Н${SHORT_SOL}`],
  ['another call of a contract', CoinType.ETH, `Pay ethereum:${TOKEN}/approve?address=${TO} today`],
  [
    'a contract whose call is broken',
    CoinType.ETH,
    `ethereum:${TOKEN}@1 37/transfer?address=${TO.slice(9)} ok`,
  ],
  ['a contract’s page', CoinType.ETH, `etherscan.io/token/${TOKEN} is it`],
  ['a token of Sui', CoinType.SUI, `${SUI}::usdc::USDC is it`],
])('nobody is paid by a text with %s', (_, coinType, text) => {
  const read = readAddress(coinType, text);
  // The optional call yields undefined for a coin without a chain, and that isn't `false`. So a
  // row with an unknown coin fails instead of passing unnoticed.
  expect(findChain(coinType)?.isAddress(read)).toBe(false);
  // Nor after somebody has typed another letter, and removed it.
  expect(findChain(coinType)?.isAddress(readAddress(coinType, read, `${read}x`))).toBe(false);
});

// The blanks must stay for somebody to tell the address from its memo: joined, "tag 4021" would
// run into the end of the address. The texts have only single blanks and no invisible marks, so
// tidying them up changes nothing, and the result can be compared with the input.
test.each([
  [CoinType.TON, `Pay ton://transfer/${TON}?text=order 4021`],
  [CoinType.TON, `Оплатите ton://transfer/${TON}?text=order 4021`],
  [CoinType.TON, `Can you pay this? It’s order #5: ton://transfer/${TON}?text=order 4021`],
  [CoinType.TON, `${TON} memo 4021`],
  [CoinType.XRP, `${XRP} tag 4021`],
])('%s: “%s” keeps its blanks', (coinType, text) => {
  expect(readAddress(coinType, text)).toBe(text);
});

const SHORT_LINK = `ethereum:${OTHER}@1`;
const LINK = `${SHORT_LINK}?value=1`;
const TOKEN_LINK = `ethereum:${TOKEN}@1/transfer?address=${TO}`;
const TWO = `Not ${OTHER} but this one: ${TO}, thanks`;

// Each row has a name, the field's former text, its new text and the expected result. A text
// counts as a correction if its first or last 26 characters are unchanged. So `Not ${OTHER} but
// this` stays as it is, although one valid address is left in it: it's the one that the message
// warns of. "My address: …" differs from `TWO` at both ends, if only by the comma before "thanks",
// so it's read afresh and gives `TO`.
test.each([
  ['a letter is deleted', TWO, TWO.replace('0x8e', '0xe'), TWO.replace('0x8e', '0xe')],
  ['words are cut out', TWO, TWO.replace('one: 0x', ''), TWO.replace('one: 0x', '')],
  ['words are cut out at its end', TWO, `Not ${OTHER} but this`, `Not ${OTHER} but this`],
  [
    'a letter is deleted where no blanks are',
    `${OTHER},${TO}`,
    `${OTHER},${TO.slice(1)}`,
    `${OTHER},${TO.slice(1)}`,
  ],
  ['a link and an address become one word', `${LINK} ${TO}`, LINK + TO, LINK + TO],
  ['that holds for a short link', `${SHORT_LINK} ${TO}`, SHORT_LINK + TO, SHORT_LINK + TO],
  ['only the link is left', `x${TOKEN_LINK}`, TOKEN_LINK, TO],
  ['words without blanks are left', `old:${OTHER},new:${TO}`, `new:${TO}`, `new:${TO}`],
  ['a new message takes its place', TWO, `My address: ${TO} thanks`, TO],
  ['an address is typed in blocks', TO.slice(0, 6), `${TO.slice(0, 6)} `, TO.slice(0, 6)],
])('while a text is corrected: %s', (_, before, text, expected) => {
  expect(readAddress(CoinType.ETH, text, before)).toBe(expected);
});

test('the new one of two TON addresses is cut out, to be put elsewhere: the old one isn’t paid', () => {
  const left = `My old address: ${TON}`;
  // The former text is only compared, not searched for addresses, so its second one needn't be
  // valid. Both texts share their first 26 characters, 16 of words and 10 of the address, which
  // makes this a correction.
  expect(readAddress(CoinType.TON, left, `${left}\nThe new one: ${TON.replace('EQ', 'UQ')}`)).toBe(left);
});
