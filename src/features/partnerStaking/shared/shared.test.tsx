/*
 * Checks the amount rules, the mapping of addresses to errors, the task list Markdown and the
 * agreement to the terms that partner staking shares. The rules are plain functions, called
 * directly with tables of cases. The components are rendered and then found by their text or role,
 * so the tests also hold the names that a screen reader gets.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import createParser from 'markdown-it';
import { expect, test, vi } from 'vitest';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { MarkdownItTaskLists } from './markdownTaskLists';
import { StakingIntroMarkdown } from './StakingIntroMarkdown';
import { StakingTermsAgreement } from './StakingTerms';
import { getAddressLabel, UiSelectedAddressMapper } from './selectedAddress';
import { describeError, StakeAmountUtil } from './stakeAmount';

// The amount 0.0001 is below the minimum 0.0002 and also above the balance 0.00005: the minimum is
// compared first, so its error wins. An amount equal to both limits passes. An undefined limit
// becomes NaN, for which both comparisons are false, so it blocks nothing.
test.each([
  ['', '0.0002', '0', undefined],
  ['0.000', '0.0002', '0', undefined],
  ['0.0001', '0.0002', '0.00005', 'LowerThanMinStakeAmount'],
  ['0.0002', '0.0002', '0.0002', undefined],
  ['1.5', undefined, '1.4', 'BalanceNotEnough'],
  ['1.5', '0.1', undefined, undefined],
])('%o of at least %s from %s: %s', (stakeAmount, minStakeAmount, addressBalance, fault) => {
  expect(StakeAmountUtil.checkStakeAmount(minStakeAmount, stakeAmount, addressBalance)).toBe(fault);
  // A failed inscription refresh is reported only where the amount itself has no error, so it must
  // never hide one of the other two.
  const asked = { stakeAmount, minStakeAmount, addressBalance, inscriptionError: new Error('down') };
  expect(StakeAmountUtil.getStakeAmountError(asked)).toBe(fault ?? 'InscriptionRefreshFailed');
});

// A plain object with a message but no name gets the name 'Error'. A thrown string has no message
// and is shown as it is.
test.each([
  [undefined, undefined],
  [new TypeError('no'), 'TypeError: no'],
  [{ message: 'no' }, 'Error: no'],
  ['no', 'no'],
])('the error %o is shown as %s', (error, text) => expect(describeError(error)).toBe(text));

test('only Bitcoin needs a balance before staking', () => {
  // The balance '0.000' must count as none. The same address passes for staking ETH and for
  // unstaking, but fails for BTC86 and in mapNormalError. A missing address is another fault,
  // CoinNotActivated, even for ETH.
  const empty = AddressEntityFactory.createAddressEntity(CoinType.ETH, 0, '0x1', '0.000');
  const { mapStakeError, mapNormalError, mapUnstakeError } = UiSelectedAddressMapper;
  expect(mapStakeError(CoinType.BTC86, empty)).toBe('InsufficientBalance');
  expect(mapStakeError(CoinType.ETH, empty)).toBeUndefined();
  expect(mapNormalError(empty)).toBe('InsufficientBalance');
  expect(mapUnstakeError(empty)).toBeUndefined();
  expect(mapStakeError(CoinType.ETH, undefined)).toBe('CoinNotActivated');
  expect(getAddressLabel({ ...empty, label: '' })).toBe('1');
});

test('a task list’s items are drawn with checkboxes, other text isn’t', () => {
  const text = '- [x] Yours\n- [ ] Later\n- Plain\n\n[x] apart';
  const tokens = createParser().use(MarkdownItTaskLists).parse(text, {});
  const items = tokens.filter(({ type }) => type === 'list_item_open');
  // A plain item has no attribute at all, which keeps it apart from an unticked one with 'false'.
  expect(items.map(item => item.attrGet('checked'))).toEqual(['true', 'false', null]);
  render(<StakingIntroMarkdown markdownText={text} />);
  // getByText throws if the text is missing, so no expect is needed.
  for (const shown of ['Yours', 'Later', 'Plain', '[x] apart']) screen.getByText(shown);
});

test('opening the terms doesn’t agree to them', () => {
  const [onToggle, onPressTerms] = [vi.fn(), vi.fn()];
  render(<StakingTermsAgreement onToggle={onToggle} onPressTerms={onPressTerms} />);
  const link = screen.getByRole('link', { name: 'terms of use' });
  // The checkbox has read the rest.
  expect(screen.getByText('I agree to the').closest('[aria-hidden]')).not.toBeNull();
  fireEvent.click(link);
  // Enter is sent as a full key press. Together with the click before it, this must make exactly
  // two calls, and neither may reach the checkbox around the link.
  fireEvent.keyDown(link, { key: 'Enter' });
  fireEvent.keyUp(link, { key: 'Enter' });
  expect([onPressTerms.mock.calls.length, onToggle.mock.calls.length]).toEqual([2, 0]);
  fireEvent.click(screen.getByText('I agree to the'));
  fireEvent.click(screen.getByRole('checkbox', { name: 'I agree to the terms of use' }));
  expect([onPressTerms.mock.calls.length, onToggle.mock.calls.length]).toEqual([2, 2]);
});
