/*
 * Checks the fee selection of the token transfer form, as a bare hook and as rendered forms,
 * against a service whose answers are made up here. Each test sets the fields of one shared
 * object, and the replaced request reads them when it is asked, so a change only shows with the
 * next offer, which a new amount brings about. The fields are not reset between tests: what one
 * test sets holds for the next ones until they set it themselves. The count of questions also runs
 * on, so the first test, which expects exact counts, has to stay first.
 */
import { act, fireEvent, renderHook, screen, waitFor, within } from '@testing-library/react';
import { type PropsWithChildren, useEffect, useState } from 'react';
import { Provider } from 'react-redux';
import { beforeAll, expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { prepareSigning, renderInApp } from '@/features/sign/testing';
import { keptRentals } from '@/services/energyRental/keptRentals';
import { BalanceNotEnoughError, type TronifyOrder } from '@/services/energyRental/records';
import { store } from '@/state/store';
import { RevealContext } from '@/ui/form/revealError';
import { Text } from '@/ui/text/Text';
import { BigNumber } from '@/utils/decimal';
import { getTransferKey } from './rental';
import { usePayFee } from './usePayFee';

const { TRX, TRX_USDT } = CoinType;
/**
 * Hoisted, because the mock factories are moved above the imports and could not reach an ordinary
 * constant.
 */
const service = vi.hoisted(() => ({
  offer: 'Available',
  price: '2',
  trxBalance: undefined as string | undefined,
  usdtBalance: undefined as string | undefined,
  questions: 0,
  /** The number of the question whose answer gets lost. */
  lost: 0,
}));
const receiveTrx = vi.hoisted(() => ({ linkText: 'Receive TRX', onPress: vi.fn() }));

// With one price for both coins, fees compare as plain numbers: 2 USDT is cheaper than burning 30
// TRX.
vi.mock('@/services/prices/priceHooks', () => ({ useUsdRateMapFromCoinPrice: () => ({ find: () => '1' }) }));
// A wallet that is there counts as USDT having been added, so choosing USDT selects it instead of
// adding the coin. As it has no addresses, the balance falls back to the one in the offer.
vi.mock('@/services/wallets/walletHooks', () => ({ useOneWalletByFilter: () => ({ addresses: [] }) }));
vi.mock('@/features/sign/confirmation/funds/useReceiveLink', () => ({ useReceiveLink: () => receiveTrx }));
// The rest of the module stays real, so the reserve on top of the fee is the real factor: 2
// becomes 2.06, which is 3 % more.
vi.mock('./preorders', async original => ({
  ...(await original<object>()),
  async fetchPreorder() {
    service.questions += 1;
    const { offer: status, price: fee, trxBalance, usdtBalance } = service;
    const bandwidthEstimate = { firstTxBandwidthFee: '0', secondTxBandwidthFee: '0' };
    const trxPreorder = { fee: '40', bandwidthEstimate };
    // A lost answer still tells the TRX balance and the cost of burning. Without that cost the
    // hook would hide the card altogether, and the failure is what keeps “Max” from being worked
    // out anew.
    if (service.questions === service.lost)
      return { status: 'ServiceUnavailable', trxBalance, trxFeeInfo: { fee: '30' }, failure: new Error() };
    return { status, trxBalance, usdtBalance, trxFeeInfo: { fee: '30' }, trxPreorder, usdtPreorder: { fee } };
  },
}));

beforeAll(prepareSigning);

const around = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;

/**
 * The balance must cover each amount that is tried, or the hook asks nothing and shows no card.
 */
const form = {
  coinType: TRX_USDT,
  fromAddress: { address: 'TUEZSdKsoDHQMeZwihtdoBiN46zxhGWYdH', balance: '50' },
  toAddress: 'TBvJUBXorwBPzqvV38vjDgegj5Eh6g2Tsq',
};

test('“Max” leaves the same for a fee in USDT until that costs more, also if only the order says so', async () => {
  const { result, rerender } = renderHook(usePayFee, {
    wrapper: around,
    initialProps: { ...form, amount: '1' },
  });
  const waitForQuestion = (count: number) =>
    waitFor(() => {
      expect(service.questions).toBe(count);
      expect(result.current.isLoading).toBe(false);
    });
  await waitForQuestion(1);
  expect(result.current.keptForFee).toBe('2.06');

  service.price = '2.05';
  // This is what “Max” gives: 50 − 2.06 = 47.94. The new fee of 2.05 is still within the reserve,
  // so the kept amount must not move.
  rerender({ ...form, amount: '47.94' });
  await waitForQuestion(2);
  expect(result.current.keptForFee).toBe('2.06');

  // The order asks for more than the offer did, so the reserve is added to its fee: 2.1 × 1.03 =
  // 2.163.
  act(() => result.current.showError(new BalanceNotEnoughError('', TRX_USDT, '2.1')));
  // It stays so when that alert has gone.
  act(() => result.current.showError(new Error('another one')));
  expect(result.current.keptForFee).toBe('2.163');
});

test.each([
  ['29.9', '2.06'],
  // They pay the fee, so everything can go.
  ['30', '0'],
])('after a fee in USDT, with %s of 30 TRX and no more answers, “Max” leaves %s USDT', async (trx, kept) => {
  Object.assign(service, { price: '2', trxBalance: '0', usdtBalance: '50' });
  const { result, rerender } = renderHook(usePayFee, {
    wrapper: around,
    initialProps: { ...form, amount: '1' },
  });
  await waitFor(() => expect(result.current.keptForFee).toBe('2.06'));
  // The count goes up before it is compared, so this loses exactly the next answer. Burning costs
  // 30 TRX: with 29.9 the fee can't be paid, and the earlier 2.06 is kept.
  Object.assign(service, { trxBalance: trx, lost: service.questions + 1 });
  rerender({ ...form, amount: '2' });
  await waitFor(() => expect(result.current.preorderResult?.failure).toBeDefined());
  expect(result.current.keptForFee).toBe(kept);
});

function Form({ amount, lacking = TRX, reveal }: { amount: string; lacking?: CoinType; reveal: () => void }) {
  const { view, modals, showError } = usePayFee({ ...form, amount });
  const refuse = () => showError(new BalanceNotEnoughError('', lacking, '30'));
  return (
    <>
      <RevealContext value={reveal}>{view}</RevealContext>
      {modals}
      <Text onPress={refuse}>Next</Text>
    </>
  );
}

test('whoever has read “Pay in another coin” sees the coins each time, and types the next amount undisturbed', async () => {
  const reveal = vi.fn();
  const { rerender } = renderInApp(<Form amount="1" reveal={reveal} />);
  await screen.findByTestId('pay_fee_coin');
  for (const turn of [1, 2]) {
    fireEvent.click(screen.getByText('Next'));
    await screen.findByText(/Pay in another coin/);
    // While the alert is open, only the earlier turns have revealed the coins. Closing it adds one
    // call, and the second turn shows that the same offer can be refused again.
    expect(reveal).toHaveBeenCalledTimes(turn - 1);
    fireEvent.click(screen.getByText('Got it'));
    expect(reveal).toHaveBeenCalledTimes(turn);
    await waitFor(() => expect(screen.queryByText('Got it')).toBeNull());
  }
  rerender(<Form amount="2" reveal={reveal} />);
  // The new amount puts the loading view in place of the card. The offer that follows is not the
  // refused one, so nothing is revealed.
  expect(screen.queryByTestId('pay_fee_coin')).toBeNull();
  await screen.findByTestId('pay_fee_coin');
  expect(reveal).toHaveBeenCalledTimes(2);
});

test.each([
  [TRX, 'Receive TRX', 1],
  [TRX_USDT, 'Got it', 0],
])('“Next” without enough %s for the fee ends with “%s”', async (coinType, last, presses) => {
  renderInApp(<Form amount="1" lacking={coinType} reveal={() => {}} />);
  fireEvent.click(screen.getByText('Next'));
  const buttons = within(await screen.findByRole('alertdialog')).getAllByRole('button');
  // The set merges equal names: without a link to receive TRX, “Got it” is the only button.
  expect(buttons.map(({ textContent }) => textContent)).toEqual([...new Set(['Got it', last])]);
  // The mock is shared by the cases, so the press of an earlier one must not count.
  receiveTrx.onPress.mockClear();
  fireEvent.click(screen.getByRole('button', { name: last }));
  expect(receiveTrx.onPress).toHaveBeenCalledTimes(presses);
  await waitFor(() => expect(screen.queryByRole('alertdialog')).toBeNull());
});

test.each([
  // With rented energy, that may be enough.
  ['29', false],
  ['0', true],
])(
  'of 30 TRX, there are %s: while nobody tells the price of energy, the fee’s card says so: %s',
  async (trxBalance, isSaid) => {
    Object.assign(service, { offer: 'ServiceUnavailable', trxBalance });
    renderInApp(<Form amount="4" reveal={() => {}} />);
    await screen.findByTestId('pay_fee_coin');
    // Without an offer, only a balance of zero counts as missing. 29 is less than the 30 to burn,
    // but rented energy may cost less.
    expect(!!screen.queryByText(/doesn’t have enough TRX/)).toBe(isSaid);
  },
);

test('TRX that is missing for the fee is no longer missing once the energy is paid for', async () => {
  // Neither coin is enough: renting costs 40 of 29 TRX, or 50 USDT on top of the 3 that are sent.
  Object.assign(service, { offer: 'Available', price: '50', trxBalance: '29' });
  const { rerender } = renderInApp(<Form amount="3" reveal={() => {}} />);
  await screen.findByText(/doesn’t have enough TRX/);
  const order = { orderId: '1', tronFee: { expiration: Date.now() } } as TronifyOrder;
  // The key is made from the same transfer as the form's, so the hook finds this rental when it
  // renders again, without a new offer. Nothing here removes it, and the later tests send other
  // amounts.
  keptRentals.keep({ key: getTransferKey({ ...form, amount: '3' }), order, tx1: '' });
  rerender(<Form amount="3" reveal={() => {}} />);
  expect(screen.queryByText(/doesn’t have enough TRX/)).toBeNull();
});

const findCoin = async () =>
  within(await screen.findByTestId('pay_fee_coin')).getByText(/^(TRX|USDT)$/).textContent;

/** A form on which "Max" was pressed. */
function MaxForm({ balance, onAmount }: { balance: string; onAmount: (amount: string) => void }) {
  const [amount, setAmount] = useState(balance);
  const fromAddress = { ...form.fromAddress, balance };
  const { view, keptForFee } = usePayFee({ ...form, fromAddress, amount });
  // The result goes back in as the amount, which asks for a new offer, which may change what is
  // kept. It rests once the maximum stays the same: 20 − 0 = 20, then 20 − 10.3 = 9.7, and the
  // second offer of 10 changes nothing.
  const maximum = new BigNumber(balance).minus(keptForFee).toFixed();
  useEffect(() => {
    onAmount(maximum);
    setAmount(maximum);
  }, [maximum, onAmount]);
  return view;
}

test.each([
  ['20', 'USDT', ['20', '9.7'], 0],
  ['20', 'USDT', ['20', '9.7'], 1],
  // Less than twice the fee, which would take most of it.
  ['19', 'TRX', ['19'], 0],
])(
  '“Max” of %s USDT without any TRX comes to rest, with a fee in %s: %j (lost answers: %i)',
  async (balance, coin, expected, lost) => {
    Object.assign(service, { offer: 'Available', price: '10', trxBalance: '0', usdtBalance: balance });
    const before = service.questions;
    // The offer for 9.7 is the second question. Zero loses nothing, as the count starts at one.
    service.lost = lost && before + 2;
    const amounts: string[] = [];
    renderInApp(<MaxForm balance={balance} onAmount={amount => amounts.push(amount)} />);
    // One question for each amount, and one more for the answer that was lost. Asking again may
    // take longer than the second that waitFor allows by default.
    const count = expected.length + lost;
    await waitFor(() => expect(service.questions - before).toBe(count), { timeout: 20_000 });
    await waitFor(async () => expect(await findCoin()).toBe(coin));
    expect(amounts).toEqual(expected);
  },
);

const pressUsdt = async () => {
  fireEvent.click(screen.getByTestId('pay_fee_coin'));
  fireEvent.click(await screen.findByRole('radio', { name: /USDT/ }));
};
const pressSwitch = async () => fireEvent.click(screen.getByTestId('rent_energy_switch'));

// Burning costs 30, and renting 40 in either coin, so TRX win as soon as there are 30 of them. A
// press fixes the coin even if it changes nothing, and the switch fixes the coin shown at that
// moment as well.
test.each([
  ['nothing', async () => {}, ['0', 'USDT'], ['30', 'TRX']],
  ['the coin that was selected already', pressUsdt, ['0', 'USDT'], ['30', 'USDT']],
  ['to rent energy', pressSwitch, ['30', 'TRX'], ['0', 'TRX']],
])('after the user has chosen %s, the TRX change', async (_what, choose, [before, coin], [after, next]) => {
  Object.assign(service, { offer: 'Available', price: '40', trxBalance: before, usdtBalance: '90' });
  const { rerender } = renderInApp(<Form amount="5" reveal={() => {}} />);
  expect(await findCoin()).toBe(coin);
  await choose();
  service.trxBalance = after;
  rerender(<Form amount="6" reveal={() => {}} />);
  // Until the old card has gone, the coin read next could still be that of the previous offer.
  await waitFor(() => expect(screen.queryByTestId('pay_fee_coin')).toBeNull());
  expect(await findCoin()).toBe(next);
});
