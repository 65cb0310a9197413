import { screen } from '@testing-library/react';
import { beforeAll, expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { addressBookActions } from '@/state/addressBook';
import { store } from '@/state/store';
import { SAMPLE_REQUESTS } from '../confirmation/gallery/requests';
import { SendTransactionContainer } from '../SendTransactionContainer';
import { api, confirm, keys, prepareSigning, renderInApp } from '../testing';
import { ServiceType } from '../txTrackingData';

beforeAll(prepareSigning);

const { rawData } = SAMPLE_REQUESTS.Ether;
/** Without what it says of the answer. */
const readPage = () => screen.getByRole('dialog').textContent?.replace(/Sending|Sent/, '');
const canSave = () =>
  screen
    .queryAllByRole('button', { name: 'Save contact' })
    .map(button => button.getAttribute('aria-disabled') !== 'true');

test.each([
  ['whoever has no name can get one once it is sent', '', 'Save contact', [[false], [true]]],
  ['a contact is named', 'Maya', 'To Maya', [[], []]],
])('nothing on a payment’s page moves when the network answers: %s', async (_, label, line, saves) => {
  const { toAddress: address } = rawData;
  const contact = { id: '1', coinType: CoinType.ETH, address, label };
  if (label) store.dispatch(addressBookActions.contactAddressAdded(contact));
  vi.spyOn(keys, 'signData').mockResolvedValue('0xsigned');
  vi.spyOn(api, 'readSignedData').mockResolvedValue({ txId: `0x1${label}` });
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
  await screen.findByText('Transaction ID');
  const [page, couldSave] = [readPage(), canSave()];
  answer('0x1');
  await screen.findByText('Sent');
  expect(page).toContain(line);
  expect(readPage()).toBe(page);
  expect([couldSave, canSave()]).toEqual(saves);
});
