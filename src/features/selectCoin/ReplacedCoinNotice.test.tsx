/*
 * Checks when ReplacedCoinNotice appears: only if the form began with another coin than the wanted
 * one, and only while that first coin is still shown.
 */
import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { ReplacedCoinNotice } from './ReplacedCoinNotice';

const { BTC86, ETH, TON } = CoinType;

test('a form that begins with another coin than the wanted one says so until the user has chosen', () => {
  const draw = (wanted: CoinType, shown: CoinType) => (
    <ReplacedCoinNotice wanted={{ coinType: wanted }} shown={shown} />
  );
  const { rerender, unmount } = renderOnPhone(draw(TON, BTC86));
  screen.getByText(/Nobody offers TON/);
  // The same instance goes on, so it still remembers BTC86 as its first coin; ETH differs from it
  // and counts as the user's choice.
  rerender(draw(TON, ETH));
  expect(screen.queryByText(/Nobody/)).toBeNull();
  // Only a new mount takes a new first coin.
  unmount();
  renderOnPhone(draw(ETH, ETH));
  expect(screen.queryByText(/Nobody/)).toBeNull();
});
