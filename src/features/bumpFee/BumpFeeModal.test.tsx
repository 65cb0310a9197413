/** A payment that waits, in the simulated ledger; the replacement has to be taken in its place. */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { getLedger } from 'simulators/services/nodes/ledger';
import { startTestServices } from 'simulators/services/testing';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import type { BtcFee, BtcRawData } from '@/chains/bitcoin/btcRawData';
import { createRawDataForSending } from '@/chains/createRawDataForSending';
import type { RawData } from '@/chains/wallet/rawData';
import { WalletFactory } from '@/chains/walletFactory';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { btcToSatoshi } from '@/coins/dust';
import { type HistoryEntity, HistoryTransactionType } from '@/database/transactions/historyEntity';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { SecureKeychainManager } from '@/services/secrets/secureKeychainManager';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { OverlayHost } from '@/ui/overlay/OverlayHost';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { BumpFeeModal } from './BumpFeeModal';

/** Its library asks for a phone while it loads. */
vi.mock('expo-image', () => ({ Image: () => null }));
vi.setConfig({ testTimeout: 30_000 });

const CARD = 'SW1';
const COIN = CoinType.BTC86;
const RECIPIENT = 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu';
const INDEX = 900;

let services: Awaited<ReturnType<typeof startTestServices>>;
beforeAll(async () => {
  await prepareDatabase();
  services = await startTestServices();
  await SecureKeychainManager.setGenericMnemonic(`${'abandon '.repeat(11)}about`);
  store.dispatch(currentCardActions.cardSwitched(CARD));
});
afterAll(() => services.close());

async function pay(): Promise<HistoryEntity> {
  const wallet = WalletFactory.createWallet(COIN, CARD);
  const sender = await wallet.getAddressBySeed(INDEX);
  getLedger('BTC').fund(sender, '1');
  const selectedAddress = AddressEntityFactory.createAddressEntity(COIN, INDEX, sender);
  getWalletRepository().createWallets(CARD, [
    {
      coinType: COIN,
      coinName: 'Bitcoin Taproot',
      symbol: 'BTC',
      decimals: 8,
      enabled: true,
      extendedKey: '',
      explorerUrl: '',
      addresses: [selectedAddress],
    },
  ]);
  const request: BtcRawData = createRawDataForSending({
    coinType: COIN,
    amount: '0.3',
    toAddress: RECIPIENT,
    selectedAddress,
    walletEntity: { symbol: 'BTC', decimals: 8 },
  });
  const rawData = { ...request, fee: (await wallet.estimateTxFee(request)) as BtcFee };
  const txId = await wallet.sendSignedTransaction(rawData, await wallet.signData({ rawData }));
  return {
    coinType: COIN,
    txId,
    amountInfo: { amount: '0.3', symbol: 'BTC' },
    feeInfo: { amount: rawData.fee.amount, symbol: 'BTC' },
    senders: [sender],
    receivers: [RECIPIENT],
    transactionType: HistoryTransactionType.SEND,
    explorerUrl: '',
    confirmations: 0,
    timestamp: '0',
  };
}

test('a fee that is too low is held back, and what is confirmed takes the place of the payment', async () => {
  const historyEntity = await pay();
  const showModalRef = { current: undefined as (() => void) | undefined };
  const confirmed: RawData[] = [];
  renderOnPhone(
    <Provider store={store}>
      <OverlayHost>
        <BumpFeeModal
          historyEntity={historyEntity}
          showModalRef={showModalRef}
          setRawData={rawData => confirmed.push(rawData)}
        />
      </OverlayHost>
    </Provider>,
  );
  showModalRef.current?.();
  await screen.findByText('Speed up this payment');
  expect(screen.getByText(/You send/)).toBeTruthy();
  const confirm = () => screen.getByTestId('bump_fee_confirm');
  const chooseRate = async (rate: string) => {
    fireEvent.click(screen.getByText('Edit'));
    fireEvent.change(await screen.findByLabelText('Fee rate'), { target: { value: rate } });
    await waitFor(() => fireEvent.click(screen.getByTestId('apply_fee')));
  };
  await chooseRate('5');
  await screen.findByText(/takes a replacement for/);
  expect(confirm().getAttribute('aria-disabled')).toBe('true');
  await new Promise(resolve => setTimeout(resolve, 600));
  await chooseRate('30');
  await screen.findByText(/Only one of the two/);
  fireEvent.click(confirm());
  const [rawData] = confirmed;
  if (!rawData) throw new Error('Nothing was confirmed');

  const wallet = WalletFactory.createWallet(COIN, CARD);
  const txId = await wallet.sendSignedTransaction(rawData, await wallet.signData({ rawData }));
  const ledger = getLedger('BTC');
  expect(ledger.find(historyEntity.txId)).toBeUndefined();
  const entry = ledger.find(txId);
  expect(entry?.fee).toBe(BigInt(btcToSatoshi(rawData.fee?.amount).toFixed()));
  expect(entry?.receivers[0]).toEqual({ address: RECIPIENT, amount: 30_000_000n });
});
