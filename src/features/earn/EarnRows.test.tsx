/*
 * Renders a product row and a coin's balance card, then checks the texts that a user reads and the
 * object handed over on a press. The card is rendered inside a store, the product row without one.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { WithStore } from '@/state/testing';
import { EarnBalanceGroupCard, EarnProductItem } from './EarnRows';

/**
 * The yield '6.4' is expected as '6.40%', and the single locked day in the singular.
 */
const product = {
  key: 'vault',
  coinType: CoinType.BASE_USDC,
  providerName: 'Gauntlet',
  maxApy: '6.4',
  lockedDays: 1,
};

test('a product shows its kind, chain, lock-up time, yield and deposit', () => {
  const onPressed = vi.fn();
  const { rerender } = render(
    <EarnProductItem product={product} symbol="USDC" stakedAmount="50" onPressed={onPressed} />,
  );
  for (const text of [
    'Managed yield',
    'Gauntlet on Base',
    'Takes 1 day to withdraw',
    '6.40%',
    'Yours: 50 USDC',
  ])
    screen.getByText(text);
  fireEvent.click(screen.getByTestId('earn_product_vault'));
  expect(onPressed).toHaveBeenCalledWith(product);
  // Without a provider the kind changes from 'Managed yield' to 'Lending' and the detail is the
  // bare network. Leaving out `stakedAmount` removes the line with the deposit.
  rerender(
    <EarnProductItem
      product={{ ...product, providerName: '', lockedDays: 0 }}
      symbol="USDC"
      onPressed={onPressed}
    />,
  );
  for (const text of ['Lending', 'Base', 'Withdraw any time']) screen.getByText(text);
  expect(screen.queryByText(/Yours/)).toBeNull();
});

test('a coin’s rewards are summed over its chains, and each product opens its own page', () => {
  const onPressed = vi.fn();
  const row = { ...product, amount: '1' };
  // Only the second row has a reward, so the sum has to cope with a missing one and must not round
  // a tiny amount away.
  const group = {
    symbol: 'USDC',
    representativeCoinType: CoinType.BASE_USDC,
    totalStakedAmount: '2',
    rows: [row, { ...row, key: 'second', reward: '0.0000001', leavingAmount: '0.5' }],
  };
  render(<EarnBalanceGroupCard group={group} shouldHideAsset={false} onPressed={onPressed} />, {
    wrapper: WithStore,
  });
  // The unescaped dot after the plus sign accepts any one character there.
  screen.getByText(/^\+.0\.0000001$/);
  screen.getByText('0.5 USDC · Not ready yet');
  fireEvent.click(screen.getByTestId('earn_balance_second'));
  expect(onPressed).toHaveBeenCalledWith(group.rows[1]);
});
