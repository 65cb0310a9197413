/** Replaces a pending payment in the simulated ledger, which must accept the replacement. */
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
import { btcToSatoshi, satoshiToBtc } from '@/coins/dust';
import { type HistoryEntity, HistoryTransactionType } from '@/database/transactions/historyEntity';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { getMmkv } from '@/platform/keyValueStore';
import type { SignedPayment } from '@/services/payments/paymentFacts';
import { signedPayments } from '@/services/payments/signedPayments';
import { SecureKeychainManager } from '@/services/secrets/secureKeychainManager';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { OverlayHost } from '@/ui/overlay/OverlayHost';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { BumpFeeModal } from './BumpFeeModal';

vi.setConfig({ testTimeout: 30_000 });

const CARD = 'SW1';
const COIN = CoinType.BTC86;
const RECIPIENT = 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu';
const TAPROOT_RECIPIENT = 'bc1p4qhjn9zdvkux4e44uhx8tc55attvtyu358kutcqkudyccelu0was9fqzwh';
/**
 * The moves below pay to 901 and 902, which keeps the coins received there apart from those at
 * 900.
 */
const INDEX = 900;

/** Replaces text in the backend's responses. */
let lie: [truth: RegExp, told: string] | undefined;
let services: Awaited<ReturnType<typeof startTestServices>>;
beforeAll(async () => {
  await prepareDatabase();
  // The variable is read at each reply, so a test can start or stop lying at any point. The
  // replacement works on the JSON text and must leave valid JSON, or parsing fails.
  services = await startTestServices((_, reply) => ({
    ...reply,
    body: lie ? JSON.parse(JSON.stringify(reply.body).replace(...lie)) : reply.body,
  }));
  // The public test phrase of twelve words. A fixed seed gives the same address for the same index
  // in every run.
  await SecureKeychainManager.setGenericMnemonic(`${'abandon '.repeat(11)}about`);
  store.dispatch(currentCardActions.cardSwitched(CARD));
});
afterAll(() => services.close());

/**
 * Funds the address at this index with one more coin, pays from it and returns the history entry
 * of the pending payment. Funds add up over calls with the same index, so a later payment can
 * spend the change of an earlier one.
 */
async function pay(recipient: string, paid = '0.3', index = INDEX): Promise<HistoryEntity> {
  const wallet = WalletFactory.createWallet(COIN, CARD);
  const sender = await wallet.getAddressBySeed(index);
  getLedger('BTC').fund(sender, '1');
  const selectedAddress = AddressEntityFactory.createAddressEntity(COIN, index, sender);
  // The modal looks the sender up in this repository by card, coin and address. Without the entry
  // it would end in the general error.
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
    amount: paid,
    toAddress: recipient,
    selectedAddress,
    walletEntity: { symbol: 'BTC', decimals: 8 },
  });
  const rawData = { ...request, fee: (await wallet.estimateTxFee(request)) as BtcFee };
  // Signs and sends through the wallet itself, because the modal later needs the record of the
  // signed payment under this transaction id.
  const txId = await wallet.sendSignedTransaction(rawData, await wallet.signData({ rawData }));
  return {
    coinType: COIN,
    txId,
    amountInfo: { amount: paid, symbol: 'BTC' },
    feeInfo: { amount: rawData.fee.amount, symbol: 'BTC' },
    senders: [sender],
    receivers: [recipient],
    transactionType: HistoryTransactionType.SEND,
    explorerUrl: '',
    confirmations: 0,
    timestamp: '0',
  };
}

/**
 * Renders the modal and starts loading at once. The ref is already filled here, since layout
 * effects have run when the render returns. Loading isn't awaited, so each test waits for a text
 * or a button, and confirmed collects what would go on to signing.
 */
function open(historyEntity: HistoryEntity) {
  const showModalRef = { current: undefined as (() => Promise<unknown>) | undefined };
  const confirmed: RawData[] = [];
  const { unmount } = renderOnPhone(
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
  return { confirmed, unmount };
}

// Each lie changes the data from which the transaction id is calculated again, so the result no
// longer equals the id of the signed payment. The history entry names the wrong recipient too,
// which must not make the lie believable.
test('nothing is offered where the backend names another recipient or amount than was signed', async () => {
  const historyEntity = await pay(RECIPIENT);
  const thief = 'bc1qw508d6qejxtdg4y5r3zarvary0c5xw7kv8f3t4';
  // A script of the same form and length as the recipient's, 0014 and 20 bytes, but with another
  // hash. The taproot outputs of the sender don't have this form.
  const script = `0014${'5e'.repeat(20)}`;
  for (const told of [
    [/0014[\da-f]{40}/g, script],
    [/"value":"0\.3"/g, '"value":"0.39"'],
  ] as const) {
    lie = [...told];
    const { unmount } = open({ ...historyEntity, receivers: [thief] });
    await screen.findByText('You can’t speed up this payment');
    unmount();
  }
  lie = undefined;
});

// The backend is made to report every output as unspent, so only the phone's own record of the
// second payment can reveal that the change is gone.
test('a payment isn’t sped up once its change is spent, also if the backend doesn’t know that yet', async () => {
  const historyEntity = await pay(RECIPIENT);
  const [sender = ''] = historyEntity.senders;
  // Adds the coin that the next call of pay will fund. With a balance of 70,000,000 satoshi the
  // sum is 170,000,000, and the payment takes 169,990,000, or 1.6999 coins. Only 10,000 satoshi
  // remain for the fee, so the change of the first payment has to be spent too.
  const everything = getLedger('BTC').getBalance(sender) + 100_000_000n;
  await pay(RECIPIENT, satoshiToBtc(String(everything - 10_000n)).toFixed());
  lie = [/"isSpent":true/g, '"isSpent":false'];
  const { unmount } = open(historyEntity);
  await screen.findByText(/A later payment uses the change/);
  unmount();
  lie = undefined;
});

/** @param change what becomes of the record of this payment */
const restartWith =
  (change: (record: SignedPayment) => SignedPayment[]) =>
  ({ txId }: HistoryEntity): void => {
    // The list is read before the erasing and written after it, so the changed list is what
    // remains. An empty result of change drops the record of this payment, and the other records
    // are marked as told.
    const stored = JSON.parse(getMmkv().getString('paymentsSigned') ?? '') as SignedPayment[];
    signedPayments.eraseAll();
    const records = stored.flatMap(record =>
      record.txId === txId ? change(record) : { ...record, state: 'told' },
    );
    getMmkv().set('paymentsSigned', JSON.stringify(records));
  };

// Each row holds the name, what happens to the record of the later payment, what the backend
// hides, and the index that is paid. The first row hides the spending from the backend's replies
// but keeps the record. The others lose or age the record and let the backend tell the truth, as
// /^$/ matches no JSON text.
test.each([
  ['this phone', () => {}, /"isSpent":true/g],
  ['another phone', restartWith(() => []), /^$/],
  // After some minutes, only the backend says what is spent.
  ['another wallet here', restartWith(record => [{ ...record, state: 'told', sentAt: 0 }]), /^$/, INDEX + 2],
])('a move isn’t sped up once %s has paid with it', async (_, pass, hidden, index = INDEX + 1) => {
  // A move pays to an address of the same seed, so the received output can be spent from here as
  // well as the change.
  const own = await WalletFactory.createWallet(COIN, CARD).getAddressBySeed(index);
  const historyEntity = await pay(own);
  const { walletId = '', addresses } =
    getWalletRepository().findOneByFilter({ cardId: CARD, coinType: COIN }) ?? {};
  // The recipient has to be a stored address to count as an own one even when the record of its
  // payment is gone.
  if (addresses?.length === 1) getWalletRepository().createAddressesForSameNetwork(walletId, own);
  const everything = getLedger('BTC').getBalance(own) + 100_000_000n;
  // Pays nearly everything from the receiving address, so that the moved coins must be among the
  // inputs.
  pass(await pay(RECIPIENT, satoshiToBtc(String(everything - 10_000n)).toFixed(), index));
  lie = [hidden, '"isSpent":false'];
  const { unmount } = open(historyEntity);
  await screen.findByText(/A later payment uses the change/);
  unmount();
  lie = undefined;
});

// Goes through the whole sheet: the untouched proposal, a rate that is too low, a sufficient one,
// and then real signing and sending.
test('a fee that is too low can’t be confirmed, and a confirmed one replaces the payment', async () => {
  const historyEntity = await pay(TAPROOT_RECIPIENT);
  // A wrong recipient in the history must not change who is paid.
  const { confirmed } = open({ ...historyEntity, receivers: ['bc1qw508d6qejxtdg4y5r3zarvary0c5xw7kv8f3t4'] });
  await screen.findByText('Speed up this payment?');
  expect(screen.getByText(/You send/)).toBeTruthy();
  const confirm = () => screen.getByTestId('bump_fee_confirm');
  const chooseRate = async (rate: string) => {
    fireEvent.click(screen.getByText('Edit'));
    fireEvent.change(await screen.findByLabelText('Fee rate'), { target: { value: rate } });
    // The callback is repeated until the button exists, because getByTestId throws before that.
    await waitFor(() => fireEvent.click(screen.getByTestId('apply_fee')));
  };
  // The proposal stays possible when it is only looked at.
  fireEvent.click(screen.getByText('Edit'));
  await waitFor(() => fireEvent.click(screen.getByTestId('apply_fee')));
  // Reading the button only after a pause also catches a change that arrives shortly after the
  // click.
  await new Promise(resolve => setTimeout(resolve, 600));
  expect(confirm().getAttribute('aria-disabled')).not.toBe('true');

  await chooseRate('5');
  await screen.findByText(/accepts a replacement with/);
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
  // The ledger must have dropped the first payment, since both spend the same coins. The new one
  // has exactly the confirmed fee and still pays 0.3 coins, or 30,000,000 satoshi, to the signed
  // recipient.
  expect(ledger.find(historyEntity.txId)).toBeUndefined();
  const entry = ledger.find(txId);
  expect(entry?.fee).toBe(BigInt(btcToSatoshi(rawData.fee?.amount).toFixed()));
  expect(entry?.receivers[0]).toEqual({ address: TAPROOT_RECIPIENT, amount: 30_000_000n });
});

test('a payment and its “Speed up” offer what the network asks for, also if the backend tells it in coins', async () => {
  lie = [/"value":"4200"/g, '"value":"0.000042"'];
  const historyEntity = await pay(RECIPIENT);
  const { fee, vSize = 0 } = getLedger('BTC').find(historyEntity.txId) ?? {};
  // With 0 digits, toBeCloseTo accepts a difference below 0.5, so rates between 4.5 and 5.5
  // satoshi per virtual byte pass.
  expect(Number(fee) / vSize).toBeCloseTo(5, 0);
  lie = [/"value":"4200"/g, '"value":"0.0003"'];
  const { confirmed, unmount } = open(historyEntity);
  fireEvent.click(await screen.findByTestId('bump_fee_confirm'));
  // 0.0003 coins per 1000 bytes are 0.0000003 coins per byte, or 30 satoshi.
  expect(confirmed[0]?.fee).toMatchObject({ feeRate: '0.0000003' });
  unmount();
  lie = undefined;
});
