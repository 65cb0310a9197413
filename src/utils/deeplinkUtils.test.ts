/*
 * Checks which links count as connection proposals, and that the pairing URI comes out of a link
 * intact.
 */
import { expect, test } from 'vitest';
import { DeeplinkUtils } from './deeplinkUtils';

const pairing = 'wc:7f6e@2?relay-protocol=irn&symKey=58';

test.each([
  [`quendalion://wc?uri=${encodeURIComponent(pairing)}`, true],
  ['quendalion://wc?uri=', false],
  ['quendalion://wallet?uri=x', false],
  ['wc:8a5e@1?bridge=https%3A%2F%2Fbridge&key=41', true],
  ['wc:8a5e@1?key=41', false],
])('%s is a WalletConnect link: %s', (url, proposes) => {
  expect(DeeplinkUtils.isWalletConnectSessionProposalUri(url)).toBe(proposes);
});

test('the pairing URI is read from its link', () => {
  expect(DeeplinkUtils.getWalletConnectUri(`quendalion://wc?uri=${encodeURIComponent(pairing)}`)).toBe(
    pairing,
  );
  // Neither text has a `uri` parameter, so the whole input comes back. The second also has a "%"
  // that can't be decoded, which must not throw.
  for (const uri of [pairing, `${pairing}&note=100%`])
    expect(DeeplinkUtils.getWalletConnectUri(uri)).toBe(uri);
});
