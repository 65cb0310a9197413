/*
 * Signs five inputs through NfcSigning with a simulated card that disappears on the way, and
 * checks that the second tap continues where the first one ended. The sign function given to the
 * component makes a new signer on each call, so the progress has to survive outside that object.
 * The count of SIGN_DATA commands shows whether finished inputs were signed again.
 */
import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { becomeKnownApp, holdCard } from 'card/testing';
import { coin } from 'card-sdk';
import { Provider } from 'react-redux';
import { beforeAll, expect, test, vi } from 'vitest';
import { RoCardSigner } from '@/chains/wallet/ro/roCardSigner';
import { getRoAppCredentials } from '@/chains/wallet/ro/roSigner';
import { CoinType } from '@/coins/coinType.table';
import { prepareDatabase } from '@/platform/database';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { NfcSigning } from './NfcSigning';

beforeAll(async () => {
  await prepareDatabase();
  await becomeKnownApp();
  // Another wallet may be open than the one that signs.
  store.dispatch(currentCardActions.cardSwitched('QDU0000001'));
});

test('a card that is taken away between two inputs signs the rest when it is held again', async () => {
  const requests = ['a1', 'b2', 'c3', 'd4', 'e5'].map(byte => ({
    addressIndex: 0,
    digest: byte.repeat(32),
  }));
  // The fourth SIGN_DATA is lost before the card handles it, so three signatures exist at that
  // moment.
  const card = holdCard();
  let signed = 0;
  card.interfere = name => {
    if (name !== 'SIGN_DATA') return undefined;
    signed++;
    return signed === 4 ? 'lost before' : undefined;
  };
  // Called after the tap has succeeded. The interrupted tap rejects inside sign and never gets
  // here, hence one call in the end.
  const signatures = vi.fn();
  const [onFailed, onCancel] = [vi.fn(), vi.fn()];
  const sign = async (hold: (action: () => Promise<string>) => Promise<string>) => {
    const signer = new RoCardSigner(new coin.ECDSACoin('80000000'));
    signatures(
      await hold(async () => JSON.stringify(await signer.signEcdsa(await getRoAppCredentials(), requests))),
    );
  };
  renderOnPhone(
    <Provider store={store}>
      <NavigationContainer>
        <NfcSigning
          coinType={CoinType.BTC86}
          cardId="QDR0000001"
          sign={sign}
          onFailed={onFailed}
          onCancel={onCancel}
        />
      </NavigationContainer>
    </Provider>,
  );
  await screen.findByText(/3 of 5 signatures/);
  fireEvent.click(screen.getByRole('button', { name: 'Continue' }));
  await waitFor(() => expect(signatures).toHaveBeenCalledTimes(1));
  expect(JSON.parse(signatures.mock.lastCall?.[0])).toHaveLength(5);
  // Three signed, one lost, then two for the remaining inputs: 3 + 1 + 2 = 6. Starting over would
  // have taken 4 + 5 = 9.
  expect(signed).toBe(6);
  expect([onFailed, onCancel].map(({ mock }) => mock.calls.length)).toEqual([0, 0]);
});
