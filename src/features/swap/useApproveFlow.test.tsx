/*
 * Runs `useApproveFlow` against simulated services, to see what it makes of missing and partial
 * answers about allowances. `open` fetches real quotes from the simulator, renders the hook and
 * waits until it has asked for the allowances. The tests then change what the service answers and
 * ask again through `findApproval`. The services are shared by all tests, so a refusal stays in
 * force until `reset`.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import { startTestServices } from 'simulators/services/testing';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { isUnanswered } from '@/services/http/unanswered';
import { ExchangeQuoteMapper, fetchQuotes } from '@/services/swap/quoteRequests';
import { ExchangeRateType } from '@/services/swap/quotes';
import { type Approval, ApproveType } from './approval';
import type { SwapCoin } from './swapCoins';
import { useApproveFlow } from './useApproveFlow';

let services: Awaited<ReturnType<typeof startTestServices>>;
beforeAll(async () => {
  services = await startTestServices();
});
afterAll(() => services.close());

const field = 'getAllowanceInfoV2';
/**
 * Only the allowance field is refused, and `coin` takes a provider's key here, such as TIDEPOOL.
 */
const refuse = (coin: string) =>
  services.fail({ path: '/swap', contains: field, refusals: [{ field, coin, message: 'no answer' }] });

/** 200 USDT are paid, with one provider's offer or with all. */
async function open({ isAlone = false } = {}) {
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
  const all = (await fetchQuotes(input)).map(quote => ExchangeQuoteMapper.fromGql(quote, input));
  const quote = all.find(({ providerInfo }) => providerInfo.providerKey === 'TIDEPOOL');
  // On its own, the refused provider leaves no other answer in the response. Among several, the
  // answer is merely partial. Both must be treated as unknown.
  const quotes = isAlone && quote ? [quote] : all;
  const { result } = renderHook(() =>
    useApproveFlow({ quotes, quote, pay: { ...usdt, decimals: '6' }, payAddress, amount: '200' }),
  );
  // The hook asks by itself when it is rendered. Going on before that request is out would let a
  // later change of the service affect it.
  await waitFor(async () =>
    expect(
      (await services.requests('/swap')).filter(({ body }) => JSON.stringify(body).includes(field)),
    ).toHaveLength(1),
  );
  return result;
}

test.each([false, true])(
  'an unknown allowance isn’t one that isn’t needed: nothing is paid before the provider’s own answer (alone: %s)',
  async isAlone => {
    await refuse('TIDEPOOL');
    const result = await open({ isAlone });
    // The `catch` turns the rejection into true. If the call returned undefined, as it does when
    // no approval is needed, the expectation would fail.
    expect(await result.current.findApproval().catch(isUnanswered)).toBe(true);
    await services.reset();
    // The failed answer wasn't stored as a known one, so the same call asks again without `isNew`.
    expect(await result.current.findApproval()).toMatchObject({ approveType: ApproveType.ApproveMax });
  },
);

test('while another provider fails, an approval that has arrived isn’t awaited any more', async () => {
  await services.reset();
  await refuse('LANTERN');
  const result = await open();
  await waitFor(() => expect(result.current.approval).toBeTruthy());
  // Stores the payer, the kind of approval and a time limit. It is awaited as long as the same
  // kind is still asked for.
  act(() => result.current.onApproved(result.current.approval as Approval));
  expect(result.current.isAwaited).toBe(true);
  await services.reset();
  // This provider needs no approval any more, while the null next to it and the error stand for
  // the provider that failed.
  const enough = { approve: null, provider: 'TIDEPOOL', providerInfo: { name: 'Tidepool' } };
  const body = { data: { [field]: [enough, null] }, errors: [{ message: 'no answer' }] };
  await services.fail({ path: '/swap', status: 200, body });
  // `true` is needed because the hook already knows an answer for these quotes and would return
  // that one.
  await act(() => result.current.findApproval(true));
  expect(result.current.approval).toBeUndefined();
  // The next payment needs another one.
  await services.reset();
  await act(() => result.current.findApproval(true));
  // The same kind of approval is needed again, well within the time limit. If the sent one had
  // only been hidden and not forgotten, `isAwaited` would be true here.
  expect(result.current).toMatchObject({ approval: {}, isAwaited: false });
  await services.reset();
});

test('an approval that was sent stays awaited while its provider doesn’t say how much it may take', async () => {
  const result = await open();
  await waitFor(() => expect(result.current.approval).toBeTruthy());
  act(() => result.current.onApproved(result.current.approval as Approval));
  // Refused only after the approval was sent, as the first answer had to arrive for there to be
  // one.
  await refuse('TIDEPOOL');
  // The rejection is ignored, as only the state that remains afterwards counts.
  await act(() => result.current.findApproval(true).catch(() => {}));
  expect(result.current.isAwaited).toBe(true);
  await services.reset();
});
