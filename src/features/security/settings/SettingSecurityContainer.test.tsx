/*
 * Checks that pressing a biometric option that the phone can't serve opens an alert with the
 * fitting remedy. The state of the phone is simulated through localStorage, and the page is
 * rendered with a store and a navigation container. The database and the settings are prepared
 * once for both rows.
 */
import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, screen } from '@testing-library/react';
import { beforeAll, expect, test } from 'vitest';
import { getCardRepository } from '@/database/cards/cardRepository';
import { prepareDatabase } from '@/platform/database';
import { settingActions } from '@/state/setting';
import { getStore } from '@/state/store';
import { WithStore } from '@/state/testing';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { SettingSecurityContainer } from './SettingSecurityContainer';

beforeAll(async () => {
  await prepareDatabase();
  getCardRepository().create('SW1');
  getCardRepository().markAsOnboarded('SW1', true);
  getStore().dispatch(settingActions.setHasPassword(true));
});

test.each([
  ['an iPhone that refuses Face ID to the application', 'fingerprintRefused', 'Face ID', /^Allow Face ID/],
  ['a phone without a fingerprint', 'noFingerprint', 'Fingerprint', /^First set up a fingerprint/],
])('%s is told by its sensor’s name how to lock with it', async (_, state, name, remedy) => {
  localStorage.setItem(`simulated:${state}`, 'true');
  renderOnPhone(
    <WithStore>
      <NavigationContainer>
        <SettingSecurityContainer />
      </NavigationContainer>
    </WithStore>,
  );
  // findAllByRole rejects if nothing matches, so the condition below only narrows the type.
  const [lock] = await screen.findAllByRole('radio', { name });
  if (lock) fireEvent.click(lock);
  expect(await screen.findByText(remedy)).not.toBeNull();
  // The next row must start without the state of this one.
  localStorage.removeItem(`simulated:${state}`);
});
