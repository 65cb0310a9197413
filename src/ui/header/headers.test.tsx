import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import type { TextKey } from '@/ui/i18n/translations';
import { beginInteraction } from '@/utils/interactions';
import { BaseHeader } from './BaseHeader';
import { HeaderBtnType, HeaderButton, HeaderIcon } from './HeaderButton';
import { ThemeHeader } from './ThemeHeader';

test('a press on a header button works once the screen has stopped moving, and a double press counts once', () => {
  const back = vi.fn();
  render(<ThemeHeader title="Send" onPressed={back} />);
  const button = screen.getByRole('button', { name: 'Back' });
  // On a busy machine, the movement would reach its longest time before the test goes on.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] });
  const end = beginInteraction();
  fireEvent.click(button);
  vi.advanceTimersByTime(590);
  fireEvent.click(button);
  expect(back).not.toHaveBeenCalled();
  end();
  expect(back).toHaveBeenCalledOnce();
  vi.advanceTimersByTime(600);
  fireEvent.click(button);
  vi.advanceTimersByTime(20);
  expect(back).toHaveBeenCalledTimes(2);
  vi.useRealTimers();
});

test('a header button without a type draws nothing, and an unknown type is an error', () => {
  const { container } = render(<HeaderButton btnType={HeaderBtnType.none} />);
  expect(container.innerHTML).toBe('');
  expect(() => render(<HeaderIcon btnType={'menu' as HeaderBtnType} />)).toThrow(
    'HeaderIcon not supported for btnType: menu',
  );
});

test('a title without a text shows its key', () => {
  render(<BaseHeader titleKey={'no_such_key' as TextKey} subtitleKey="btn_next" />);
  expect(screen.getByRole('heading').textContent).toBe('no_such_key');
  expect(screen.getByText('Next')).toBeTruthy();
});
