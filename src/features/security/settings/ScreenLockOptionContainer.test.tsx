/*
 * Follows the note under the lock options through one choice: first it offers the password as a
 * lock, and after the tap it says when the app locks.
 */
import { fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { getCardRepository } from '@/database/cards/cardRepository';
import { prepareDatabase } from '@/platform/database';
import { settingActions } from '@/state/setting';
import { getStore } from '@/state/store';
import { WithStore } from '@/state/testing';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { ScreenLockOptionContainer } from './ScreenLockOptionContainer';

test('whoever locks the app reads when it locks, and no longer that his password can do it', async () => {
  await prepareDatabase();
  getCardRepository().create('SW1');
  getCardRepository().markAsOnboarded('SW1', true);
  // The offer needs both a wallet on the phone and a password. Without the password, the tapped
  // option would be disabled too.
  getStore().dispatch(settingActions.setHasPassword(true));
  renderOnPhone(
    <WithStore>
      <ScreenLockOptionContainer setSystemSettingModalVisible={vi.fn()} />
    </WithStore>,
  );
  expect(screen.queryByText('Your password can also lock the app.')).not.toBeNull();
  fireEvent.click(screen.getByRole('radio', { name: 'Password' }));
  // The pattern spans the whole text, so it also fails if the offer still follows the sentence
  // about the time.
  expect(screen.queryByText(/^It locks at each start, and once .* two minutes\.$/)).not.toBeNull();
});
