/*
 * Checks that stopScan also ends the wait for Bluetooth to come back. A component that renders
 * nothing hands the hook's result to the test through a shared object, and fake timers drive the
 * scan. Bluetooth goes off and on again, and stopScan follows before any more time passes.
 */
import { act } from '@testing-library/react';
import { getBleService } from 'card/bluetooth/bleService';
import { cardsAround } from 'simulators/card/around';
import { expect, test, vi } from 'vitest';
import { renderInApp } from '@/features/sign/testing';
import { SECOND } from '@/utils/time';
import { useScanBleUseCase } from './useScanBleUseCase';

interface Handle {
  current?: ReturnType<typeof useScanBleUseCase>;
}

function Search({ search }: { search: Handle }) {
  search.current = useScanBleUseCase();
  return null;
}

test('while a card is being connected, no search begins because Bluetooth was off for a moment', async () => {
  vi.useFakeTimers();
  const search: Handle = {};
  renderInApp(<Search search={search} />);
  const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
  await pass(SECOND);
  expect(search.current?.scannedDevices).toHaveLength(1);
  cardsAround.bluetooth = 'off';
  await pass(SECOND);
  cardsAround.bluetooth = 'on';
  act(() => search.current?.stopScan());
  // Set up only now, so that the first scan isn't counted.
  const startScanning = vi.spyOn(getBleService(), 'startScanning');
  // The search passes on news every three seconds.
  await pass(2 * SECOND);
  // Four seconds in all, longer than the three for which the throttle can hold back news.
  await pass(2 * SECOND);
  expect(startScanning).not.toHaveBeenCalled();
});
