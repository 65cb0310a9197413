import { renderHook, waitFor } from '@testing-library/react';
import { startTestServices } from 'simulators/services/testing';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { isUnanswered } from '@/services/http/unanswered';
import { ExchangeQuoteMapper, fetchQuotes } from '@/services/swap/quoteRequests';
import { ExchangeRateType } from '@/services/swap/quotes';
import { ApproveType } from './approval';
import type { SwapCoin } from './swapCoins';
import { useApproveFlow } from './useApproveFlow';

let services: Awaited<ReturnType<typeof startTestServices>>;
beforeAll(async () => {
  services = await startTestServices();
});
afterAll(() => services.close());

test('an unknown allowance isn’t one that isn’t needed: nothing is paid before the provider’s own answer', async () => {
  const [usdt, ether] = [CoinType.ETH_USDT, CoinType.ETH].map(coinType => ({
    coinType,
    symbol: coinType === CoinType.ETH ? 'ETH' : 'USDT',
    name: '',
  })) as [SwapCoin, SwapCoin];
  const payAddress = AddressEntityFactory.createAddressEntity(CoinType.ETH_USDT, 0, `0x${'1'.repeat(40)}`);
  const input = {
    fromCurrency: usdt,
    toCurrency: ether,
    fromAmount: '200',
    rateType: ExchangeRateType.Floating,
    fromAddress: payAddress.address,
    toAddress: payAddress.address,
  };
  const quotes = (await fetchQuotes(input)).map(quote => ExchangeQuoteMapper.fromGql(quote, input));
  const quote = quotes.find(({ providerInfo }) => providerInfo.providerKey === 'TIDEPOOL');
  const field = 'getAllowanceInfoV2';
  const refusals = [{ field, coin: 'TIDEPOOL', message: 'no answer' }];
  await services.fail({ path: '/swap', contains: field, refusals });
  const { result } = renderHook(() =>
    useApproveFlow({ quotes, quote, pay: { ...usdt, decimals: '6' }, payAddress, amount: '200' }),
  );
  await waitFor(async () => expect(await services.requests('/swap')).toHaveLength(2));
  expect(await result.current.findApproval().catch(isUnanswered)).toBe(true);
  await services.reset();
  expect(await result.current.findApproval()).toMatchObject({ approveType: ApproveType.ApproveMax });
});
