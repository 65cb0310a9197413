/*
 * Opens the sheet for a Base USDC address, presses the row that shows the network, and checks what
 * reached the mocked clipboard.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { prepareSigning, renderInApp } from '@/features/sign/testing';
import { TopUpLink } from './TopUpLink';

/**
 * Hoisted because `vi.mock` runs before the imports, so its factory would otherwise read `copy`
 * too early.
 */
const copy = vi.hoisted(() => vi.fn(async (_: string) => true));
vi.mock('expo-clipboard', () => ({ setStringAsync: copy }));

test('the address to copy stands beside its network, and is copied alone', async () => {
  await prepareSigning();
  renderInApp(<TopUpLink coinType={CoinType.BASE_USDC} address="0xa1" />);
  fireEvent.click(screen.getByText('Get more USDC'));
  fireEvent.click(await screen.findByText('Base: 0xa1'));
  await waitFor(() => expect(copy).toHaveBeenCalledWith('0xa1'));
});
