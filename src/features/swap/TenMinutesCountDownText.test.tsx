import { act, render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { steadyNow } from '@/platform/steadyClock';
import { DAY, MINUTE, SECOND } from '@/utils/time';
import { TenMinutesCountDownText } from './TenMinutesCountDownText';

afterEach(() => vi.useRealTimers());

test.each([-DAY, 0, DAY])(
  'an order can be paid for ten minutes, though the phone’s clock is set by %i ms meanwhile',
  difference => {
    vi.useFakeTimers();
    const onTimeout = vi.fn();
    render(<TenMinutesCountDownText startedAt={steadyNow()} onTimeout={onTimeout} />);
    vi.setSystemTime(Date.now() + difference);
    const pass = (milliseconds: number) => act(() => vi.advanceTimersByTime(milliseconds));
    pass(SECOND);
    expect(screen.getByTestId('swap_countdown').textContent).toContain('09:59');
    expect(onTimeout).not.toHaveBeenCalled();
    pass(10 * MINUTE);
    expect(onTimeout).toHaveBeenCalledOnce();
  },
);
