/*
 * Checks that the card id alone decides how a signature is authenticated. Each row opens a wallet
 * of the other kind than the one that signs, so a component that went by the open wallet would
 * fail.
 */
import { screen, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { beforeEach, expect, test, vi } from 'vitest';
import { prepareDatabase } from '@/platform/database';
import { store } from '@/state/store';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { WalletModeContext } from '@/ui/theme/WalletModeContext';
import { WalletMode } from '@/utils/cardId';
import { AuthenticatingContainer } from './AuthenticatingContainer';

beforeEach(async () => {
  // Without a fingerprint, the check for cards passes with no prompt, and the software wallet
  // needs the password.
  localStorage.setItem('simulated:noFingerprint', 'true');
  await prepareDatabase();
});

test.each([
  ['SW1', WalletMode.Hardware, true],
  ['QDU0000001', WalletMode.Software, false],
])('%s is signed for by its own rule, though a %s wallet is open', async (cardId, open, asksPassword) => {
  const onUserAuthenticated = vi.fn();
  renderOnPhone(
    <Provider store={store}>
      <WalletModeContext value={open}>
        <AuthenticatingContainer
          cardId={cardId}
          isModalVisible
          onUserAuthenticated={onUserAuthenticated}
          onUserCanceled={() => {}}
        />
      </WalletModeContext>
    </Provider>,
  );
  // The container waits 1000 ms after a success. The default limit of waitFor is 1000 ms too,
  // hence the 5000.
  if (asksPassword) await screen.findByTestId('password_validation');
  else await waitFor(() => expect(onUserAuthenticated).toHaveBeenCalledOnce(), { timeout: 5000 });
  expect(onUserAuthenticated).toHaveBeenCalledTimes(asksPassword ? 0 : 1);
});
