import { expect, test } from 'vitest';
import type { ExchangeQuote } from '@/services/swap/quotes';
import { selectQuote } from './useSwapQuotes';

const offer = (minFromAmount: string) =>
  ({
    fromAmount: '5',
    exchangeLimit: { minFromAmount, hasUnknownMinFromAmount: false },
    providerInfo: { providerKey: minFromAmount },
  }) as ExchangeQuote;

test.each([
  [['150', '10', '9'], '9'],
  [['150', '5', '1'], '5'],
])('of offers from %j, the one from %s is selected for 5', (minima, selected) => {
  expect(selectQuote(minima.map(offer))?.providerInfo.providerKey).toBe(selected);
});
