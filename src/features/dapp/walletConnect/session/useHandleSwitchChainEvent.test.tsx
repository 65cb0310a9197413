/*
 * Exercises the hook that answers a dApp's request to change the chain, by mounting a small
 * component that passes one request to `handle`. Connecting, adding coins and choosing a network
 * are mocked, while the wallet repository and the store are used directly. So the tests set up a
 * card, its wallets and a session, and then check which addresses reach `connect` or which refusal
 * reaches the WalletKit client.
 */
import type { WalletKitTypes } from '@reown/walletkit';
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeAll, expect, test, vi } from 'vitest';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { getCardRepository } from '@/database/cards/cardRepository';
import { newTestWallet } from '@/database/testing';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { Patience } from '@/features/requests/patience';
import { prepareDatabase } from '@/platform/database';
import { getWalletKitClient } from '@/services/walletConnect/walletKitClient';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import { walletConnectActions } from '@/state/walletConnect';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { useMountEffect } from '@/utils/hooks/lifecycle';
import { useHandleSwitchChainEvent } from './useHandleSwitchChainEvent';

/**
 * Vitest moves `vi.mock` calls above the imports, so the functions that their factories use must
 * be created even earlier.
 */
const { connect, callAddCoins } = vi.hoisted(() => ({ connect: vi.fn(), callAddCoins: vi.fn() }));
vi.mock('@/features/coinRecovery/addCoins', () => ({ callAddCoins }));
vi.mock('../connect/useConnectWalletConnectUseCase', () => ({
  useConnectWalletConnectUseCase: () => ({ connect }),
}));
// The choice ends at once and selects nothing, so after it the hook goes straight on to read the
// wallet's addresses.
vi.mock('@/features/dapp/browser/account/useChooseNetwork', () => ({
  useChooseNetwork: () => ({ choose: async () => {}, element: null }),
}));

/**
 * Must return a promise, because the hook calls `catch` on the result.
 */
const rejectChain = vi.spyOn(getWalletKitClient(), 'rejectChain').mockResolvedValue();
const CARD = 'QDU0001';
const { createAddressEntity } = AddressEntityFactory;

/**
 * Returns the hook's element, because the "Allow" button is in it. The request is handed over
 * once, after mounting.
 */
function Session({ chainId = '', onError = vi.fn() }) {
  const { handle, element } = useHandleSwitchChainEvent(onError, vi.fn(), new Patience());
  // The hook reads only the id and the first parameter's `chainId`, so the rest of the request is
  // left out and the type is cast.
  const request = { id: 1, params: { request: { params: [{ chainId }] } } };
  useMountEffect(() => handle(request as unknown as WalletKitTypes.SessionRequest));
  return element;
}

/**
 * Clears `connect` first, since a call from an earlier test would satisfy `waitFor` at once. The
 * button needs `findByText`, as the alert opens only after the mount effect has set the question.
 */
async function allow(chainId: string): Promise<void> {
  connect.mockClear();
  renderOnPhone(
    <WithStore>
      <Session chainId={chainId} />
    </WithStore>,
  );
  fireEvent.click(await screen.findByText('Allow'));
  await waitFor(() => expect(connect).toHaveBeenCalled());
}

beforeAll(prepareDatabase);

test('a dApp that changes the chain isn’t told a hidden address', async () => {
  // The hidden address has index 0, like the ether address of the session. The index alone would
  // pick it, so the filter has to drop it first. Then no address has index 0, and the first one
  // left, `0x02`, is used.
  const hidden = createAddressEntity(CoinType.MATIC, 0, '0x01', '5', true);
  const shown = createAddressEntity(CoinType.MATIC, 1, '0x02', '0');
  getWalletRepository().createWallets(CARD, [
    newTestWallet(CoinType.MATIC, [], { addresses: [hidden, shown] }),
  ]);
  store.dispatch(currentCardActions.cardSwitched(CARD));
  const dAppParams = { name: 'Market', url: 'https://market.example', icons: [] };
  store.dispatch(walletConnectActions.walletConnectConnected({ dAppParams, isClaimed: true }));
  const ether = createAddressEntity(CoinType.ETH, 0, '0x01', '1');
  store.dispatch(walletConnectActions.walletConnectDAppConnected({ [CoinType.ETH]: [ether] }));

  await allow('0x89');
  expect(connect).toHaveBeenCalledWith({
    [CoinType.ETH]: [ether],
    [CoinType.MATIC]: [expect.objectContaining({ address: '0x02' })],
  });
});

test('a dApp that changes to a chain without its coin gets the address that it has already', async () => {
  store.dispatch(currentCardActions.cardSwitched(CARD));
  // The card has no wallet for Base (0x2105 is 8453), so the very entry of Ethereum is expected
  // for it, index 1 included.
  const second = createAddressEntity(CoinType.ETH, 1, '0x02', '1');
  store.dispatch(walletConnectActions.walletConnectDAppConnected({ [CoinType.ETH]: [second] }));
  await allow('0x2105');
  expect(connect).toHaveBeenCalledWith({ [CoinType.ETH]: [second], [CoinType.BASE]: [second] });
});

test('a dApp that changes the chain gets the address that was chosen for another one with the same key', async () => {
  const addresses = [0, 1].map(index => createAddressEntity(CoinType.BSC, index, `0x0${index + 1}`, '1'));
  getWalletRepository().createWallets(CARD, [newTestWallet(CoinType.BSC, [], { addresses })]);
  store.dispatch(currentCardActions.cardSwitched(CARD));
  // The two chains of the session have different indexes. Ethereum's index 1 has to count for BSC,
  // which gives `0x02`; index 0 of the other would give `0x01`.
  const chosen = {
    [CoinType.FLR]: [createAddressEntity(CoinType.FLR, 0, '0x0f', '1')],
    [CoinType.ETH]: [createAddressEntity(CoinType.ETH, 1, '0x02', '1')],
  };
  store.dispatch(walletConnectActions.walletConnectDAppConnected(chosen));
  await allow('0x38');
  const bsc = [expect.objectContaining({ address: '0x02' })];
  expect(connect).toHaveBeenCalledWith({ ...chosen, [CoinType.BSC]: bsc });
});

// Each row has a name, a card, a chain and the expected message. 0x1389 is 5001, and the message
// must show it as a decimal number.
test.each([
  ['Ethereum Classic', CARD, '0x3d', 'The site needs a network that this wallet doesn’t support.'],
  ['one that can be added', CARD, '0x1389', /network 5001, which isn’t in this wallet yet/],
  [
    'one that can’t be added',
    'QDM0001',
    '0x1389',
    'The site needs a network that this card doesn’t support.',
  ],
])('a dApp asks for %s', (_, cardId, chainId, reason) => {
  store.dispatch(currentCardActions.cardSwitched(cardId));
  const onError = vi.fn();
  renderOnPhone(
    <WithStore>
      <Session chainId={chainId} onError={onError} />
    </WithStore>,
  );
  // No waiting is needed: `handle` refuses without awaiting anything, within the mount effect that
  // rendering has already run.
  expect(onError).toHaveBeenCalledExactlyOnceWith(expect.stringMatching(reason));
  expect(rejectChain).toHaveBeenLastCalledWith(1, Number(chainId));
});

test('a dApp asks for a chain on which the card can only sign after an update', () => {
  getCardRepository().create('QDM0002');
  // With this version the card has an obstacle for BSC, so the request is refused before any
  // question is shown.
  getCardRepository().updateCardInfo('QDM0002', { seVersion: 100 });
  store.dispatch(currentCardActions.cardSwitched('QDM0002'));
  renderOnPhone(
    <WithStore>
      <Session chainId="0x38" />
    </WithStore>,
  );
  expect(rejectChain).toHaveBeenLastCalledWith(1, 56);
  // It tells about the update.
  expect(callAddCoins).toHaveBeenCalledExactlyOnceWith([CoinType.BSC]);
});
