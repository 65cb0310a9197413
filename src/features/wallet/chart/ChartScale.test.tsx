/*
 * Renders the chart's scale with a real store and reads its text, from the highest total to the
 * lowest.
 */
import { act, render } from '@testing-library/react';
import { expect, test } from 'vitest';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import { walletActions } from '@/state/wallet';
import { ChartScale } from './ChartScale';

test('the highest and the lowest total stand beside the chart, and are hidden with the amounts', () => {
  // The first totals are 260.6 apart and lose their decimals; the second are only 0.3 apart, below
  // the limit of 10, and keep them.
  const scale = (data: number[]) => <ChartScale data={data} visibleData={data} chartHeight={80} />;
  const { container, rerender } = render(scale([1002.4, 980, 1240.6]), { wrapper: WithStore });
  expect(container.textContent).toBe('$1,241$980');
  rerender(scale([1002.4, 1002.1]));
  expect(container.textContent).toBe('$1,002.40$1,002.10');
  act(() => void store.dispatch(walletActions.isVisibleAssertChanged(false)));
  expect(container.textContent).toBe('************');
});
