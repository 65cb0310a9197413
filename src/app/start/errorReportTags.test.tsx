/*
 * Checks what error reports still tell after masking. The first test runs a real Sentry client
 * with the breadcrumb functions as hooks and collects the masked events in `beforeSend`; the
 * others call `maskReport` directly. For the two tables, `report` puts one text into each place
 * that is masked, so a single comparison covers them all. One table holds what must vanish, the
 * other mixes amounts with texts that must stay readable.
 */
import type { ErrorEvent } from '@sentry/browser';
import * as sentry from '@sentry/browser';
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { Touchable } from '@/ui/touchable/Touchable';
import { dropSecretsOfBreadcrumb, dropTwiceLogged, maskReport } from './errorReportTags';

test('reports of errors hold neither labels of buttons nor a node’s API key, and each log line once; those of successes none', async () => {
  const reports: string[] = [];
  sentry.init({
    dsn: 'https://key@reports.example/1',
    // Plain log lines lose their second copy first, and what is left then gets its URLs masked. A
    // null from the outer function drops the breadcrumb.
    beforeBreadcrumb: breadcrumb => dropSecretsOfBreadcrumb(dropTwiceLogged(breadcrumb)),
    beforeSend(event) {
      reports.push(JSON.stringify(maskReport(event)));
      // Null discards the event after it was noted, so nothing goes out to the DSN.
      return null;
    },
  });
  render(<Touchable aria-label="Remove giraffe" onPress={() => {}} />);
  // Sentry records this click as a breadcrumb whose category starts with `ui.`, and the button's
  // label would be in it.
  fireEvent.click(screen.getByRole('button'));
  sentry.addBreadcrumb({ category: 'fetch', data: { url: `https://node.example/v3/${'a1'.repeat(16)}` } });
  console.log('only', 'texts');
  console.log('texts and', { an: 'object' });
  console.log('asked', new Error(`no answer from https://node.example/v3/${'a1'.repeat(16)}`));
  sentry.captureMessage('something failed', 'error');
  sentry.captureMessage('something was signed', 'info');
  // Sentry prepares events asynchronously, so both reports arrive some time after the calls.
  await expect.poll(() => reports).toHaveLength(2);
  expect(reports[0]).toContain('https://node.example/v3/***');
  expect(reports[0]).not.toMatch(/giraffe|a1a1/);
  // The first log line has texts alone and appears once. The second also has an object, so it
  // keeps `data.arguments`: "texts and" and the object stand there, and "texts and" again in
  // `message`. The quote in `object"` keeps "[object Object]" from matching.
  expect(reports[0]?.match(/only|texts and|object"/g)).toEqual(['only', 'texts and', 'object"', 'texts and']);
  expect(reports[1]).toContain('something was signed');
  expect(reports[1]).not.toContain('breadcrumbs');
  await sentry.close();
});

/**
 * The text is also the name of a field in `extra`, because names are masked like values. The
 * exception's type stays as it is.
 */
const report = (text: string, tags = {}): ErrorEvent => ({
  type: undefined,
  level: 'error',
  message: text,
  exception: { values: [{ type: 'SolanaBlockhashExpiredError', value: text }] },
  extra: { inputData: { from: [text], [text]: true } },
  tags: { ...tags, from: text },
  breadcrumbs: [{ message: text, data: { arguments: ['asked', { from: text }] } }],
});

test.each([
  ['Ethereum', '0x9858EfFD232B4033E47d90003D41EC34EcaEda94'],
  ['Bitcoin', '1LqBGSKuX5yYUonjxT5qGfpUsXKYYWeabA'],
  ['Bitcoin SegWit', '37VucYSaXLCAsxYyAPfbSi9eh4iEcbShgf'],
  ['Bitcoin Native SegWit', 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu'],
  ['Bitcoin Taproot', 'bc1p5cyxnuxmeuwuvkwfem96lqzszd02n6xdcjrs20cac6yqjjwudpxqkedrcr'],
  ['Bitcoin Cash', 'bitcoincash:qpm2qsznhks23z7629mms6s4cwef74vcwvy22gdx6a'],
  ['Zcash', 't1XVXWCvpMgBvUaed4XDqWtgQgJSu1Ghz7F'],
  ['Kaspa', 'kaspa:qqd6e65yefepe9wk0m9vuxdufxd80sphy67gwwd0vdaumzdt4tc9s3qt0lqeh'],
  ['TRON', 'TUEZSdKsoDHQMeZwihtdoBiN46zxhGWYdH'],
  ['Solana', 'HAgk14JpMQLgt6rVgv7cBQFJWFto5Dqxi472uT3DKpqk'],
  ['TON', 'EQCvxJy4eG8hyHBFsZ7eePxrRsUQSFE_jpptRAYBmcG_DOGS'],
  ['TON, with its mark at the end', 'EQCTuWhZihdjpWNPQhX0VxfbOX0dyUBebowCARIf_KttiWQA'],
  [
    'Cardano',
    'addr1qx2fxv2umyhttkxyxp8x0dlpdt3k6cwng5pxj3jhsydzer3n0d3vllmyqwsx5wktcd8cc3sq835lu7drv2xwl2wywfgse35a3x',
  ],
  ['Cosmos', 'cosmos19rl4cm2hmr8afy4kldpxz3fka4jguq0auqdal4'],
  ['XRP Ledger', 'rHb9CJAWyB4rj91VRWn96DkukG4bwdtyTh'],
  ['Stellar', 'GDRXE2BQUC3AZNPVFSCEZ76NJ3WWL25FYFK6RGZGIEKWE4SOOHSUJUJ6'],
  ['Polkadot', '15oF4uVJwmo4TdGW7VfQxNLavjCXviqxT9S1MgbjMNHr6Sp5'],
  ['Aptos, Sui', '0xeb663b681209e7087d681c5d3eed12aaa8e1915e7c87794542c3f96e94b3d3bf'],
  ['Tezos', 'tz1VSUr8wwNhLAzempoch5d6hLRiTh8Cjcjb'],
  ['ICON', 'hxbe258ceb872e08851f1f59694dac2558708ece11'],
  ['a hash', 'a1075db55d416d3ca199f55b6084e2115b9345e16c5cf302fc80e9d5fbf5d48d'],
  ['a key in Base64', 'MCowBQYDK2VwAyEAGb9ECWmEzf6FQbrBZ9w7lshQhqowtrbLDFw4rXAxZuE='],
])('error reports don’t tell whose money it is: %s', (_, address) => {
  // The address stands after a space, in JSON, behind a prefix and in a path. `XRP:` looks like a
  // token's coin type but isn't one, so what follows it must be masked too.
  const asked = `no balance of ${address}, {"address":"${address}"}, XRP:${address}, https://node.example/v1/${address}/balance`;
  const masked = JSON.stringify(maskReport(report(asked, { tx_id: 'sent' })));
  // A prefix such as `kaspa:` and one padding sign of Base64 may remain, as they tell nothing
  // about the owner.
  expect(masked).toMatch(/https:\/\/node\.example\/v1\/(\w+:)?\*{3}=?\/balance/);
  expect(masked).toContain('"tx_id":"sent"');
  expect(masked).not.toContain(address.slice(-6));
  // Looks for characters 5 to 10 after such a prefix. Together with the last six, this also
  // catches an address that was masked in part.
  expect(masked).not.toContain(address.replace(/^\w+:/, '').slice(4, 10));
});

test.each([
  ['{"balance":"5210","value":"0x2386f26fc10000"}', '{"balance":"***","value":"***"}'],
  [
    'insufficient funds: balance 1234567890123, tx cost 5678901234567',
    'insufficient funds: balance ***, tx cost ***',
  ],
  ['12.5 TRX, 0.0 USDT', '*** TRX, 0.0 USDT'],
  [`approved ${2n ** 256n - 1n}`, 'approved ***'],
  ...[
    // Which token has failed.
    'no price of C2:0xdac17f958d2ee523a2206206994597c13d831ec7,C3:TR7NHqjeKQxGTCi8q8ZY4pL8otSzgjLj6t',
    'CustomEvm=7777777:0xdac17f958d2ee523a2206206994597c13d831ec7',
    '{"tokenId":"TR7NHqjeKQxGTCi8q8ZY4pL8otSzgjLj6t","chainId":11155111}',
    // Names.
    'readL1DataFeeUpperBoundInWei >>> CardanoAddressAssetsFetchError',
    'sk_1_con_title_tooLargeMass basicRecovery_con_title_1_simpleRecovery',
    'BTC_MINIMUM_REQUIRED_SENT_AMOUNT_OR_REMAINING_BALANCE',
    'install 76f60876-62ac-441b-9d66-99a6d1304909, trace 105445aa7843bc8bf206b12000100000',
    // Requests, codes, versions, places and times.
    'POST https://node.example/proxy/web3/tron/submission/wallet/gettransactionbyid 502',
    'status code 502, code -32000, version 1.0.0, at send (address at index.android.bundle:1:1234567)',
    '2026-12-31T22:59:52.123Z, after 1798758480930',
  ].map(text => [text, text]),
])('error reports have no exact amounts, and all that a developer needs: %s', (text, shown) => {
  // `maskReport` adds a `tx_id` that is undefined here, which `toEqual` ignores.
  expect(maskReport(report(text))).toEqual(report(shown));
});

test('an amount that was reported as a number is masked by its name', () => {
  const extra = { amount: 5, balances: [7, 0], statusCode: 502, isMax: true, fee: 0.25 };
  // Items of an array go by the array's name, so 7 in `balances` is masked. Zero stays, since the
  // pattern wants a first digit from 1 to 9. `fee` is masked for its decimals, not its name, and
  // 502 has neither.
  expect(maskReport({ type: undefined, extra }).extra).toEqual({
    ...extra,
    amount: '***',
    balances: ['***', 0],
    fee: '***',
  });
});
