/*
 * Checks the reserve test together with the alert it raises, on a rendered screen. Each row
 * replaces the network's answer, runs the check through a ref, and compares both the returned
 * boolean and the visible text.
 */
import { act, screen } from '@testing-library/react';
import { useLayoutEffect } from 'react';
import { expect, test, vi } from 'vitest';
import { RippleApiAdapter } from '@/chains/ripple/rippleApiAdapter';
import { CoinType } from '@/coins/coinType.table';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { BigNumber } from '@/utils/decimal';
import {
  useXrplCheckSenderActivationBalanceUseCase,
  XrplActivationBalanceRequiredAlertContainer,
} from './activationBalance';

type Check = (address: string) => Promise<boolean>;
const ADDRESS = 'rN7n7otQDd6FczFgLdSqtcsAUxDkw6fzRH';
/**
 * Spying on the prototype reaches the adapter that the code under test creates for itself.
 */
const ask = vi.spyOn(RippleApiAdapter.prototype, 'getSenderActivationRequirement');
const needs = (amount: string, sufficient: boolean) => async () => ({
  sufficient,
  targetBalance: new BigNumber(amount),
});

/** Passes the check to the test. */
function Screen({ coinType, checkRef }: { coinType: CoinType; checkRef: { current?: Check } }) {
  const check = useXrplCheckSenderActivationBalanceUseCase(coinType);
  // The layout effect has filled the ref by the time rendering returns, so the test can call the
  // check at once.
  useLayoutEffect(() => {
    checkRef.current = check.verifyActivationBalance;
  });
  return (
    <XrplActivationBalanceRequiredAlertContainer
      alertControllerRef={check.alertControllerRef}
      message={check.alertMessage}
    />
  );
}

// The amount 10.0000001 must appear as 10.000001, rounded up. The last row answers "insufficient"
// yet expects true, which shows that plain XRP passes whatever the network would say.
test.each([
  ['has enough', CoinType.XRP_RLUSD, needs('1.2', true), true, undefined],
  ['lacks XRP', CoinType.XRP_RLUSD, needs('10.0000001', false), false, /at least 10\.000001 XRP/],
  [
    'can’t be asked for',
    CoinType.XRP_RLUSD,
    () => Promise.reject(new Error('no answer')),
    false,
    /^The network didn’t answer/,
  ],
  ['needs nothing', CoinType.XRP, needs('10', false), true, undefined],
])('an address that %s', async (_name, coinType, answer, expected, message) => {
  ask.mockImplementationOnce(answer);
  const checkRef: { current?: Check } = {};
  renderOnPhone(<Screen coinType={coinType} checkRef={checkRef} />);
  // Wrapping the call in act applies the state updates for the message before the text is looked
  // up.
  expect(await act(async () => checkRef.current?.(ADDRESS))).toBe(expected);
  if (message) await screen.findByText(message);
  else expect(screen.queryByText('Got it')).toBeNull();
});
