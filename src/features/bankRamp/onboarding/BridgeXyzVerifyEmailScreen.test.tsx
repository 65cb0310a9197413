/*
 * Follows the code screen through a wrong code and a refused request for a new one, with
 * navigation and both service calls mocked. Fake timers skip the minute in which no new code can
 * be requested.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { EmailOtpCd24HoursError, EmailOtpInvalidError } from '@/services/bankRamp/emailOtp';
import { WithStore } from '@/state/testing';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { MINUTE } from '@/utils/time';
import { Flow } from '../routes';
import { BridgeXyzVerifyEmailScreen } from './BridgeXyzVerifyEmailScreen';

/**
 * The mock below reads this only when the screen renders, so it is set by then although `vi.mock`
 * is hoisted.
 */
const params = { flow: Flow.OnboardCustomer, validEmail: 'ann@example.org', fullName: 'Ann' };
vi.mock('@/features/navigation/hooks', () => ({ useGoBack: () => vi.fn(), useRouteParams: () => params }));
vi.mock('../bankRampNavigation', () => ({ useBridgeXyzNavigation: vi.fn(), useLeaveBankRamp: vi.fn() }));

/**
 * The module factories put these in as values when they run, so they have to be hoisted as well.
 */
const { verifyEmail, onboardCustomer } = vi.hoisted(() => ({
  verifyEmail: vi.fn(),
  onboardCustomer: vi.fn(),
}));
// The error classes stay real, because the screen tells them apart with `instanceof`.
vi.mock('@/services/bankRamp/emailOtp', async original => ({ ...(await original<object>()), verifyEmail }));
vi.mock('@/services/bankRamp/onboardCustomer', async original => ({
  ...(await original<object>()),
  onboardCustomer,
}));

test('after a wrong code, the page says what becomes of the next one', async () => {
  vi.useFakeTimers();
  const wait = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds));
  // The screen requests a code on mount, so this answer has to be ready before rendering.
  verifyEmail.mockResolvedValueOnce(undefined);
  onboardCustomer.mockRejectedValueOnce(new EmailOtpInvalidError('no'));
  renderOnPhone(
    <WithStore>
      <BridgeXyzVerifyEmailScreen />
    </WithStore>,
  );
  const field = screen.getByTestId<HTMLInputElement>('bank_ramp_code');
  fireEvent.change(field, { target: { value: '111111' } });
  fireEvent.click(screen.getByTestId('bank_ramp_confirm'));
  // Lets the request fail and the whole countdown pass. Before that, the button for a new code is
  // disabled.
  await wait(MINUTE);
  const wrong = () => screen.queryByText(/not the right code/)?.textContent;
  expect(wrong()).toBeDefined();

  verifyEmail.mockRejectedValueOnce(new EmailOtpCd24HoursError('no'));
  fireEvent.click(screen.getByText('Get a new code'));
  // Checked without waiting: the old error and code have to go on the press, not with the answer.
  expect([wrong(), field.value]).toEqual([undefined, '']);
  await wait(0);
  expect(screen.queryByText(/too many codes/)).not.toBeNull();
  vi.useRealTimers();
});
