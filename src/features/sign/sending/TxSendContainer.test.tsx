/*
 * Drives the whole signing page, with the key and the network calls replaced by mocks, to check
 * what the user sees and what is tracked after confirming. The first test holds the network's
 * answer back and compares the page before and after it. The second lets a sent payment fail in
 * its block, either before or after its result is shown, and reads the tracked events.
 */
import { screen } from '@testing-library/react';
import { beforeAll, expect, test, vi } from 'vitest';
import { WalletFactory } from '@/chains/walletFactory';
import { CoinType } from '@/coins/coinType.table';
import { getEventTracker } from '@/services/tracking/trackers';
import { addressBookActions } from '@/state/addressBook';
import { store } from '@/state/store';
import { delay } from '@/utils/delay';
import { SAMPLE_REQUESTS } from '../confirmation/gallery/requests';
import { SendTransactionContainer } from '../SendTransactionContainer';
import { api, confirm, keys, prepareSigning, renderInApp } from '../testing';
import { ServiceType } from '../txTrackingData';

beforeAll(prepareSigning);

const { rawData } = SAMPLE_REQUESTS.Ether;
/** Without what it says of the answer. */
const readPage = () => screen.getByRole('dialog').textContent?.replace(/Sending|Sent/, '');
/**
 * One entry for each button: an empty list means that there is none, false that it is drawn but
 * disabled.
 */
const canSave = () =>
  screen
    .queryAllByRole('button', { name: 'Save contact' })
    .map(button => button.getAttribute('aria-disabled') !== 'true');

// The last column holds canSave before and after the answer. With a named contact there is no
// button at either time.
test.each([
  ['whoever has no name can get one once it is sent', '', 'Save contact', [[false], [true]]],
  ['a contact is named', 'Maya', 'To Maya', [[], []]],
])('nothing on a payment’s page moves when the network answers: %s', async (_, label, line, saves) => {
  const { toAddress: address } = rawData;
  const contact = { id: '1', coinType: CoinType.ETH, address, label };
  if (label) store.dispatch(addressBookActions.contactAddressAdded(contact));
  vi.spyOn(keys, 'signData').mockResolvedValue('0xsigned');
  vi.spyOn(api, 'readSignedData').mockResolvedValue({ txId: `0x1${label}` });
  // The promise puts its resolver in here as soon as it is made, so the broadcast stays open until
  // the test calls answer.
  let answer = (_txId: string) => {};
  vi.spyOn(api, 'sendTransaction').mockReturnValue(new Promise(resolve => (answer = resolve)));
  renderInApp(
    <SendTransactionContainer
      coinType={CoinType.ETH}
      defaultRawData={rawData}
      defaultTrackingData={{ serviceType: ServiceType.Send }}
      sentTxDelayInMils={0}
    />,
  );
  await confirm();
  await screen.findByText('Sending');
  // The ID is worked out asynchronously from the signed bytes. A page read before it appears would
  // differ from the later one for that reason alone.
  await screen.findByText('Transaction ID');
  const [page, couldSave] = [readPage(), canSave()];
  answer('0x1');
  await screen.findByText('Sent');
  expect(page).toContain(line);
  expect(readPage()).toBe(page);
  expect([couldSave, canSave()]).toEqual(saves);
});

test.each([
  ['before anybody has read that it was sent', 0, ['tx_failed_view']],
  ['afterwards', 1, ['tx_sent_view', 'tx_failed_view']],
])('a payment that fails in its block is tracked as failed, once: %s', async (_, isSeen, names) => {
  vi.spyOn(keys, 'signData').mockResolvedValue('0xsigned');
  vi.spyOn(api, 'readSignedData').mockResolvedValue({ txId: `0x2${isSeen}` });
  vi.spyOn(api, 'sendTransaction').mockResolvedValue(`0x2${isSeen}`);
  let fail = () => {};
  const outcome = new Promise<boolean>(resolve => (fail = () => resolve(true)));
  // Reaches the page only as long as the factory gives it this same wallet object for the coin and
  // card.
  vi.spyOn(WalletFactory.createWallet(CoinType.ETH, 'QDU1'), 'hasFailed').mockReturnValue(outcome);
  // The spy may still hold the calls of the case before, which would be counted here.
  const track = vi.spyOn(getEventTracker(), 'track').mockReset();
  renderInApp(
    <SendTransactionContainer
      coinType={CoinType.ETH}
      defaultRawData={rawData}
      defaultTrackingData={{ serviceType: ServiceType.Send }}
      sentTxDelayInMils={200}
    />,
  );
  await confirm();
  // Without this wait, the failure comes within the 200 ms for which the result is held back, so
  // no sent view may be tracked.
  if (isSeen) await screen.findByText('Sent');
  fail();
  await screen.findByText('The transaction failed');
  // By then, its result would have been shown.
  await delay(300);
  const tracked = track.mock.calls.map(([{ name }]) => name);
  // Compares the order and the number as well, so a failure tracked twice would not pass.
  expect(tracked.filter(name => /^tx_(sent|failed)_view$/.test(name))).toEqual(names);
});
