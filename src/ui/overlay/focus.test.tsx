import { screen } from '@testing-library/react';
import { AccessibilityInfo } from 'react-native';
import { expect, test, vi } from 'vitest';
import { announce } from '@/platform/screenReader';
import { Alert } from '@/ui/alert/Alert';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';

// The phone's own code: browsers read a dialog by themselves.
vi.mock('./focus', () => vi.importActual('./focus.ts'));
vi.mock('@/platform/screenReader', () => ({ announce: vi.fn() }));
Object.assign(AccessibilityInfo, { sendAccessibilityEvent: vi.fn() });

const told = () => vi.mocked(announce).mock.calls.splice(0).flat();

test('an alert is read with its message, and later only what is new', () => {
  const draw = (message: string) => <Alert isVisible title="Not enough ETH" message={message} />;
  const { rerender } = renderOnPhone(draw('Enter less.'));
  expect(screen.getByRole('alertdialog', { name: 'Not enough ETH' })).toBeTruthy();
  expect(told()).toEqual(['Not enough ETH, Enter less.']);
  rerender(draw('Choose another address.'));
  expect(told()).toEqual(['Choose another address.']);
});
