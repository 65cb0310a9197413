/*
 * Checks what is read from scanned codes: the address, the comment or tag, and whether a link asks
 * for another coin than the selected one. Most cases are table rows that start with the selected
 * coin and the code. The last test makes sure that a rejected code doesn't reach the log.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { AddressUriParser, readComment, readOtherCoin } from './addressUriParser';

const TO = '0x8e23ee67d1332ad560396262c48ffbb01f93d052';
/**
 * As the target of a token transfer, this contract mustn't be returned as the recipient; the
 * `address` parameter names that one.
 */
const TOKEN = '0xdAC17F958D2ee523a2206206994597C13D831ec7';
const TON = 'EQCD39VS5jcptHL8vMjEXrzGaRcCVYto7HUn4bpAOg8xqB2N';
const RAW_TON = `0:${'83dfd552e63729b472fcbcc8c45ebcc6691702558b68ec7527e1ba403a0f31a8'}`;

/**
 * Rejected links in the tables warn too, so the calls are cleared after each test; the last test
 * expects exactly one.
 */
const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
afterEach(() => warn.mockClear());

// A third value of undefined triggers the default `address = uri`, so these rows expect the text
// back unchanged: a function other than `transfer`, a transfer without a recipient, and a coin
// that has no parser.
test.each([
  [CoinType.ETH, TO, TO],
  [CoinType.ETH, `ethereum:${TO}`, TO],
  [CoinType.ETH, `ethereum:pay-${TO}@56?value=2.014e18`, TO],
  [CoinType.MATIC, `matic:${TO}`, TO],
  [CoinType.ETH_USDT, `ethereum:${TOKEN}@1/transfer?address=${TO}&uint256=1`, TO],
  [CoinType.ETH, `ethereum:${TOKEN}/approve?address=${TO}`, undefined],
  [CoinType.ETH, `ethereum:${TOKEN}/transfer?uint256=1`, undefined],
  [CoinType.TON, TON, TON],
  [CoinType.TON, RAW_TON, RAW_TON],
  [CoinType.TON, `ton://transfer/${TON}?amount=1000000000`, TON],
  [CoinType.BTC49, 'bitcoin:3J98t1WpEZ73CNmQviecrnyiWrnqRhWNLy?amount=1', undefined],
])('%s: %s', (coinType, uri, address = uri) => {
  expect(AddressUriParser.parseAddress(coinType, uri)).toBe(address);
});

// "order%204021%20" is decoded to "order 4021 " and then trimmed. `text` counts only in TON links
// with a scheme, and XRP takes its tag from `dt`.
test.each([
  [CoinType.TON, `ton://transfer/${TON}?amount=1&text=order%204021%20`, 'order 4021'],
  [CoinType.TON, `\u200e ton://transfer/${TON}?text=4021`, '4021'],
  [CoinType.TON, `ton://transfer/${TON}?amount=1`, ''],
  [CoinType.TON, RAW_TON, ''],
  [CoinType.ETH, `ethereum:${TO}?text=4021`, ''],
  [CoinType.XRP, 'rN7n7otQDd6FczFgLdSqtcsAUxDkw6fzRH?dt=4021\n', '4021'],
])('%s: the address %s has the comment "%s"', (coinType, uri, comment) => {
  expect(readComment(coinType, uri)).toBe(comment);
});

const POLYGON_USDT = '0xc2132D05D31c914a87C6611C10748AEb04B58e8F';
const asksFor = (token: string, chain = '') => `ethereum:${token}${chain}/transfer?address=${TO}&uint256=1e6`;

test.each([
  [CoinType.ETH_USDT, asksFor(POLYGON_USDT, '@137'), CoinType.MATIC_USDT],
  [CoinType.ETH_USDT, `Pay ${asksFor(POLYGON_USDT).replace('/', '\n/')} today`, CoinType.MATIC_USDT],
  [CoinType.ETH, asksFor(TOKEN), CoinType.ETH_USDT],
  [CoinType.ETH, `ETHEREUM:${TO.toUpperCase()}@137?GAS=21000&VALUE=0.5E18`, CoinType.MATIC],
  [CoinType.ETH_USDT, `ethereum:pay-${TO}@1?value=1e18`, CoinType.ETH],
  [CoinType.ETH_USDT, `ethereum:${TO}@1?contractAddress=${POLYGON_USDT}&value=1e6`, CoinType.MATIC_USDT],
  [CoinType.ETH_USDT, `ethereum:${TO}@1?contractAddress=${TOKEN}&value=1e6`, undefined],
  // Wallets name the chain that happens to be open.
  [CoinType.MATIC_USDT, asksFor(POLYGON_USDT.toLowerCase(), '@1'), undefined],
  [CoinType.ETH, `ethereum:${TO}@137`, undefined],
  [CoinType.ETH, `ethereum:${TO}@137?value=0e18`, undefined],
  [CoinType.MATIC, `ethereum:${TO}?value=1e18`, undefined],
  [CoinType.MATIC, `ethereum:${TO}@137?value=1e18`, undefined],
  [CoinType.ETH, asksFor(`0x${'1'.repeat(40)}`, '@137'), undefined],
  [CoinType.ETH, `ethereum:${TO}@99999?value=1`, undefined],
  [CoinType.BTC, `1A1zP1eP5QGefi2DMPTfTL5SLmv7DivfNa, or ethereum:${TO}@1?value=1e18`, undefined],
])('%s: the code %s asks for another coin: %s', (coinType, code, other) => {
  expect(readOtherCoin(coinType, code)).toBe(other);
});

test('the log entry about an invalid code doesn’t hold its text', () => {
  // Parsed as the target "0x12" and a function named by the remaining words, so the error that is
  // thrown inside quotes them. The warning may not repeat that error.
  const secret = 'ethereum:0x12/legal winner thank year wave sausage worth';
  expect(AddressUriParser.parseAddress(CoinType.ETH, secret)).toBe(secret);
  expect(warn).toHaveBeenCalledOnce();
  expect(warn.mock.calls.flat().join()).not.toMatch(/0x12|legal|sausage/);
});
