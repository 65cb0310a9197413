/*
 * Renders the total of a card whose only saved stake has no price, and follows it through a
 * refresh. The real store and database are used, so the stake has to be saved under the same card
 * that is made current.
 */
import { act, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { beforeAll, expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import { StakingStatus } from '@/database/delegations/userDelegation';
import { prepareDatabase } from '@/platform/database';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { LoadingStatus, walletActions } from '@/state/wallet';
import { UNKNOWN_AMOUNT } from '@/ui/numbers/localNumbers';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { TotalAssetsContainer } from './TotalAssetsContainer';

const CARD = 'QDU1';

beforeAll(prepareDatabase);

test('a total that a refresh couldn’t complete is told as unknown, and doesn’t load for ever', () => {
  store.dispatch(currentCardActions.cardSwitched(CARD));
  // Its price was never fetched, and its coin isn't in the list.
  getDelegationRepository().saveDelegation(CARD, {
    id: 'deposit',
    coinType: CoinType.ETH_USDC,
    address: '0x01',
    validatorAddress: '0x02',
    validatorName: 'Pool',
    validatorIconUrl: '',
    amount: '5',
    status: StakingStatus.ACTIVE,
  });
  // act applies the resulting React updates before the next expectation reads the screen.
  const refresh = (status: LoadingStatus) =>
    act(() => void store.dispatch(walletActions.walletsLoadingStatusChanged(status)));
  // Reads the screen anew at each call. While no amount is shown, the query returns null and this
  // gives undefined.
  const total = () => screen.queryByTestId('wallet_total_amount')?.textContent;
  const page = (
    <Provider store={store}>
      <TotalAssetsContainer />
    </Provider>
  );
  const { unmount } = renderOnPhone(page);
  refresh(LoadingStatus.Loading);
  expect(total()).toBeUndefined();
  refresh(LoadingStatus.Finished);
  expect(total()).toBe(UNKNOWN_AMOUNT);
  // Without this, a second amount on the screen would make the query throw.
  unmount();
  // Also where it comes into sight after that.
  renderOnPhone(page);
  expect(total()).toBe(UNKNOWN_AMOUNT);
});
