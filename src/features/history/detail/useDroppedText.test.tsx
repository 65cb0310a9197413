/*
 * Signs a payment at a moment in the past, answers the question about its whereabouts with a fixed
 * value, and checks which text the hook gives. Half a day and two days lie on either side of the
 * age from which the hook asks at all.
 */
import { renderHook, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import type { HistoryEntity } from '@/database/transactions/historyEntity';
import { provideChainAccess } from '@/services/nodes/chainAccess';
import type { Whereabouts } from '@/services/payments/paymentFacts';
import { signedPayments } from '@/services/payments/signedPayments';
import { WithStore } from '@/state/testing';
import { DAY } from '@/utils/time';
import { useDroppedText } from './useDroppedText';

// In each case: the answer, the age in days, the expected text and, for a payment that spends
// coins, those coins.
test.each<[Whereabouts, number, string | undefined, spends?: { places: number[] }]>([
  ['replaced', 2, 'history_des_replaceable'],
  ['replaced', 2, 'history_des_replaceable', { places: [1] }],
  ['beside', 2, 'history_des_dropped'],
  ['sent', 2, undefined],
  ['replaced', 0.5, undefined],
])('a pending payment that is %s, %d days after its signature: %s', async (is, days, text, spends) => {
  const findPayment = vi.fn().mockResolvedValue(is);
  provideChainAccess({ findPayment } as never);
  // Only Date is faked. The timers stay real because waitFor depends on them.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() - days * DAY });
  const mainCoinType = spends ? CoinType.BTC86 : CoinType.ETH;
  signedPayments.add({ txId: '0x1', mainCoinType, fromAddress: '0xa', recipient: '0xb', spends });
  // Has to come before the hook is rendered. With the clock still in the past, the payment would
  // have no age.
  vi.useRealTimers();
  const entity = { coinType: mainCoinType, txId: '0x1', confirmations: 0 } as HistoryEntity;
  const { result } = renderHook(() => useDroppedText(entity), { wrapper: WithStore });
  // Undefined is also the value before any answer, so the request is awaited first. For half a
  // day, it proves that there was none.
  await waitFor(() => expect(findPayment).toHaveBeenCalledTimes(days > 1 ? 1 : 0));
  await waitFor(() => expect(result.current).toBe(text));
  // The cases share this store and the same txId, so each has to leave it empty.
  signedPayments.eraseAll();
});
