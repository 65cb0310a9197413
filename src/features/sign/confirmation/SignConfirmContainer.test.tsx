/*
 * Renders the confirmation sheet with sample requests and a wallet whose network answers are
 * scripted, then checks what it says, when it can be confirmed and what it hands back. The helper
 * open() mounts a sample, overridden piece by piece, and two shared mocks receive the outcome.
 * Time matters: the confirm button ignores presses at first, so tests wait until it is enabled, or
 * wait past that moment to prove that something else blocks it. Nothing here resets the database,
 * the store or the signed payments between tests, so what one test writes can be met by the next.
 */
import { act, cleanup, fireEvent, screen, waitFor } from '@testing-library/react';
import { Interface } from 'ethers';
import type { ComponentProps } from 'react';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import type { BtcFee } from '@/chains/bitcoin/btcRawData';
import { ContractUtils } from '@/chains/ethereum/contractUtils';
import { ERC20DecodeUtils } from '@/chains/ethereum/erc20';
import { EthDataType, EthTokenStandard, type EvmFee, type EvmRawData } from '@/chains/ethereum/evmRawData';
import { AssetChangeType, TokenType } from '@/chains/wallet/assetChange';
import type { RawData } from '@/chains/wallet/rawData';
import { FromCoinBalanceNotEnoughError } from '@/chains/wallet/validation';
import { Wallet } from '@/chains/wallet/wallet';
import { getTokenAddress } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { TransactionWouldFailError } from '@/coins/transactionErrors';
import { UsdRateStatus } from '@/database/prices/coinPrice';
import { getCoinPriceRepository } from '@/database/prices/coinPriceRepository';
import { newTestWallet } from '@/database/testing';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { signedPayments } from '@/services/payments/signedPayments';
import { initEventTracker } from '@/services/tracking/trackers';
import { currentCardActions } from '@/state/currentCard';
import { featureVersionActions } from '@/state/featureVersion';
import { routeActions } from '@/state/route';
import { store } from '@/state/store';
import { RouteName } from '@/utils/routeName.table';
import { MINUTE } from '@/utils/time';
import { renderInApp } from '../testing';
import { ServiceType } from '../txTrackingData';
import { TransactionInfoContextProvider } from './changes/transactionInfo';
import { TxFeeCard } from './fee/TransactionFeeField';
import { DAPP, SAMPLE_REQUESTS, type SampleRequest, SENDER, SPENDER } from './gallery/requests';
import { type Answers, createSampleWallet, FEE, ScriptedApi } from './gallery/sampleWallet';
import { MevProtectionButton } from './mev/MevProtectionButton';
import { MEVButtonUiStatus } from './mev/useMevProtectionUseCase';
import { SignConfirmContainer } from './SignConfirmContainer';

const onDataConfirmed = vi.fn<(rawData: RawData) => void>();
const onDataRejected = vi.fn<(error: Error) => void>();

// The database has to be ready before anything else here runs. The current card is 'SW1', the same
// id under which the tests about receiving ether create their wallets.
beforeAll(async () => {
  await prepareDatabase();
  initEventTracker();
  store.dispatch(featureVersionActions.initializeFeatureMap());
  store.dispatch(currentCardActions.cardSwitched('SW1'));
  store.dispatch(routeActions.routeNavigated({ routeName: RouteName.WALLET }));
});

// Clearing drops the recorded calls but keeps the functions. Tests read mock.calls[0] or compare
// the whole list, so calls left from an earlier test would be taken for their own.
beforeEach(() => {
  onDataConfirmed.mockClear();
  onDataRejected.mockClear();
});

/**
 * Mounts a sample with parts replaced. The merges are shallow: a simulation in the answers
 * replaces the sample's whole simulation, and an explicit undefined removes what the sample has.
 * The options come after the defaults but before the two callbacks, so a test can't swap these by
 * accident. The sample's raw data is returned without the changes.
 */
function open(
  name: keyof typeof SAMPLE_REQUESTS,
  answers?: Answers,
  changes?: Partial<EvmRawData>,
  options?: Partial<ComponentProps<typeof SignConfirmContainer>>,
) {
  const sample: SampleRequest = SAMPLE_REQUESTS[name];
  renderInApp(
    <TransactionInfoContextProvider>
      <SignConfirmContainer
        trackingData={{ serviceType: ServiceType.Send }}
        coinType={sample.coinType ?? CoinType.ETH}
        wallet={createSampleWallet({ ...sample.answers, ...answers })}
        defaultRawData={{ ...sample.rawData, ...changes }}
        mevBtnUiStatus={MEVButtonUiStatus.Hidden}
        {...options}
        onDataConfirmed={onDataConfirmed}
        onDataRejected={onDataRejected}
      />
    </TransactionInfoContextProvider>,
  );
  return sample.rawData;
}

const confirmButton = () => screen.getByTestId('cmm_btn_confirm_transaction');
const isDisabled = () => confirmButton().getAttribute('aria-disabled') === 'true';
/**
 * Real time passes, inside act, so that state updates caused by timers and promises in between are
 * applied before the next check.
 */
const wait = (ms: number) => act(() => new Promise(resolve => setTimeout(resolve, ms)));

const trade = SAMPLE_REQUESTS.Swap.answers.simulation;
const ofCheck = 'This comes from an automatic check';
/**
 * The ether of the trade, turned into an income of 0.25, which is just what the sample 'Ether'
 * sends.
 */
const refund = trade.assetChanges
  .slice(0, 1)
  .map(change => ({ ...change, amount: '0.25', changeType: AssetChangeType.Receive }));

// Each row names a sample, texts in the order in which they must appear, and what the asking page
// puts on top. The first two rows differ only in that last part: with it, the fee stands above
// what comes, and without it, the fee follows the recipient.
test.each<[keyof typeof SAMPLE_REQUESTS, string[], string?]>([
  // An order says much of itself, and its fee can be a tenth of it.
  ['Ether', ['You send', 'Ethereum', 'Network fee', 'You get', 'To', '6045', 'Details'], 'You get 900 USDC'],
  ['Ether', ['You send', 'Ethereum', 'To', '6045', 'Network fee', 'Details']],
  ['Approval', [DAPP.dappDomain, 'May spend', 'Spender', 'Network fee', 'Details']],
  ['One NFT', [DAPP.dappDomain, 'May move', 'Spender', 'Network fee', 'Contract', 'Details']],
  [
    'Drainer',
    ['Dexter Swap', 'known for theft', 'What happens', '0.4', '1,256.2', ofCheck, 'Network fee', 'Contract'],
  ],
  [
    'Typed data',
    [DAPP.dappDomain, 'known scam', 'could then take', ofCheck, 'Spender', 'Details', 'What you sign'],
  ],
  ['Message', [DAPP.dappDomain, 'Details', 'What you sign', 'Nonce: 8f3ab1']],
])(
  '%s: who asks, warnings, what leaves, what comes, to whom, the fee, and the rest',
  async (name, parts, said) => {
    open(name, {}, {}, { topContentElement: said });
    await waitFor(() => {
      const text = document.body.textContent ?? '';
      // The place of a text is that of its first occurrence. A missing one gives -1, which could
      // still sort correctly at the front, so that is ruled out before the order is compared:
      // places such as 3, 40, 25 differ from their sorted copy 3, 25, 40 and fail.
      const places = parts.map(part => text.indexOf(part));
      expect(places).not.toContain(-1);
      expect(places).toEqual(places.toSorted((a, b) => a - b));
    });
  },
);

test.each<[string, Answers['simulation'], string[]]>([
  ['tells what the request says itself', {}, []],
  ['tells of more that leaves', { assetChanges: trade.assetChanges }, ['What happens', ofCheck]],
  ['speaks against it', { riskInfo: { isUserMistake: true } }, [ofCheck]],
  ['promises the same amount back', { assetChanges: refund }, ['What happens', ofCheck]],
])('a check that %s', async (_name, told, texts) => {
  const [sent] = trade.assetChanges;
  // The check repeats the request's own payment as '0.250', while the request says 0.25, so the
  // amounts have to be compared as numbers. What a row tells is spread last: the first row keeps
  // this change, and rows with their own assetChanges replace it.
  open('Ether', { simulation: { assetChanges: sent && [{ ...sent, amount: '0.250' }], ...told } });
  await waitFor(() => expect(isDisabled()).toBe(false));
  // The button is enabled by now, so the check has been dealt with, and a text that is missing
  // here isn't merely late.
  const shown = ['What happens', ofCheck].filter(text => document.body.textContent?.includes(text));
  expect(shown).toEqual(texts);
});

test('whom a call that can’t be read pays is one press away, also if it takes no more than it says', async () => {
  const assetChanges = trade.assetChanges.slice(0, 1);
  // The call itself takes only the first change, the ether, but the map by address shows that the
  // spender receives something. That alone has to bring up the link to all changes.
  open('Drainer', { simulation: { assetChanges, assetChangesMap: { [SPENDER]: refund } } });
  expect(await screen.findByText('All changes')).toBeTruthy();
});

test('while a check of what can’t be read is awaited, the place for its changes is kept free', async () => {
  // A promise that never settles keeps the check awaited for the whole test. The 0.4 that is found
  // must therefore come from the request itself, and the words that credit a check must be absent.
  vi.spyOn(ScriptedApi.prototype, 'simulateTx').mockReturnValueOnce(new Promise(() => {}));
  open('Drainer');
  await screen.findByText('What happens');
  expect(screen.getByText(/0\.4/)).toBeTruthy();
  expect(screen.queryByText(ofCheck)).toBeNull();
});

test('the shield against front-running isn’t green while anything speaks against the request', () => {
  const { Visible } = MEVButtonUiStatus;
  // Both variants are rendered one after the other, and cleanup takes the earlier one away, since
  // otherwise the label would be found twice. The first assertion below makes sure that a color
  // was read at all before the two are compared.
  const [calm, warned] = [false, true].map(isWarned => {
    cleanup();
    renderInApp(<MevProtectionButton mevBtnUiStatus={Visible} isWarned={isWarned} onPress={() => {}} />);
    return screen.getByLabelText('MEV protection is on').querySelector('svg')?.getAttribute('stroke');
  });
  expect(calm).toMatch(/^#/);
  expect(warned).not.toBe(calm);
});

test('confirming waits for the fee, and the confirmed transaction includes it', async () => {
  let answer: (fee: EvmFee) => void = () => {};
  // The estimate stays open until the test calls answer, so the time without a fee is as long as
  // the test needs.
  const rawData = open('Ether', { fee: () => new Promise(resolve => (answer = resolve)) });
  // This outlasts the first moment, in which the button takes no press anyway, so it is the
  // lacking fee that still disables it.
  await wait(600);
  expect(isDisabled()).toBe(true);
  fireEvent.click(confirmButton());
  await act(async () => answer(FEE));
  await waitFor(() => expect(isDisabled()).toBe(false));
  // Two presses follow each other at once, and one came earlier while the fee was lacking. The
  // list of calls must hold a single entry, so neither the early press nor the second of the pair
  // may confirm.
  fireEvent.click(confirmButton());
  fireEvent.click(confirmButton());
  expect(onDataConfirmed.mock.calls).toEqual([[{ ...rawData, fee: FEE }]]);
});

test('confirming waits for what may speak against the recipient, unless it is known', async () => {
  let answer: (isContract: boolean) => void = () => {};
  const ask = vi.spyOn(ContractUtils, 'isContractAddress');
  // The answer is held back, so the button must stay disabled after the first moment although the
  // fee has come.
  ask.mockReturnValue(new Promise(resolve => (answer = resolve)));
  open('Ether');
  await wait(600);
  expect(isDisabled()).toBe(true);
  await act(async () => answer(true));
  await screen.findByText(/is a smart contract/);
  await waitFor(() => expect(isDisabled()).toBe(false));

  cleanup();
  // The second sheet gets no answer at all. Its warning and its enabled button can only come from
  // what was learned for the same address in the first half.
  ask.mockReturnValue(new Promise(() => {}));
  open('Ether');
  await screen.findByText(/is a smart contract/);
  await waitFor(() => expect(isDisabled()).toBe(false));
  ask.mockRestore();
});

test('a press in the first moment doesn’t confirm a dApp’s request', async () => {
  open('Message');
  // The press comes right after rendering, with no wait in between. That the button is enabled
  // later shows that only the moment was wrong, not the request.
  fireEvent.click(confirmButton());
  expect(onDataConfirmed).not.toHaveBeenCalled();
  await waitFor(() => expect(isDisabled()).toBe(false));
});

/** By then, the fee is renewed. */
function comeBackLater(): void {
  // Only Date is faked, so timers and promises go on running while the clock jumps six minutes
  // ahead, past the five after which a fee is renewed. The page is then hidden and shown again, as
  // the sheet renews the fee on return. The clock is set back at the end, and the mocked
  // visibility stays 'visible'.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 6 * MINUTE });
  for (const state of ['hidden', 'visible'] as const) {
    vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
    act(() => void document.dispatchEvent(new Event('visibilitychange')));
  }
  vi.useRealTimers();
}

test('a press in the moment in which a new fee appears, after five minutes away, doesn’t confirm it', async () => {
  const dear = { ...FEE, amount: '0.0067' };
  const fee = vi.fn(async (_rawData: RawData): Promise<EvmFee> => FEE);
  open('Ether', { fee });
  await waitFor(() => expect(isDisabled()).toBe(false));
  let answer: (fee: EvmFee) => void = () => {};
  // This is set only after the first estimate has arrived, so it is the renewal that hangs until
  // answer is called.
  fee.mockReturnValueOnce(new Promise(resolve => (answer = resolve)));
  comeBackLater();
  await wait(100);
  // The old one stays until then.
  expect(document.body.textContent).toContain(FEE.amount);
  // The new fee is on screen as soon as act returns, and the press follows immediately. It has to
  // be ignored, because whoever pressed meant the old amount. Once the button is enabled again, a
  // press confirms the new fee.
  await act(async () => answer(dear));
  expect(document.body.textContent).toContain(dear.amount);
  fireEvent.click(confirmButton());
  expect(onDataConfirmed).not.toHaveBeenCalled();
  await waitFor(() => expect(isDisabled()).toBe(false));
  fireEvent.click(confirmButton());
  expect(onDataConfirmed.mock.calls[0]?.[0].fee).toEqual(dear);
});

test('a fee of some cents is not shown as nothing', () => {
  renderInApp(
    <TxFeeCard
      coinType={CoinType.ETH}
      amountInfo={{ amount: '0.0000232', symbol: 'ETH' }}
      fiatAmountInfo={{ amount: '0.08', symbol: '$' }}
      isEnabledEditFee={false}
      onPressEditFee={() => {}}
    />,
  );
  expect(screen.getByText('≈ $ 0.08')).toBeTruthy();
});

// Both rows keep the sample's fee. The second removes the site by an explicit undefined, which
// wins over the sample when spread, and names another wallet as the source.
test.each([
  ['a dApp', {}],
  ['another wallet', { dappInfo: undefined, qrHotWalletSource: 'MetaMask' }],
])('the fee that %s names is compared with the usual one', async (_name, changes) => {
  open('Dear fee', {}, changes);
  await screen.findByText('This one is many times higher', { exact: false });
});

const USDC = getTokenAddress(CoinType.ETH_USDC);
const DAI = getTokenAddress(CoinType.ETH_DAI);
/**
 * An address of forty sevens that serves as a collection here, and below as a token whose name has
 * to be asked for.
 */
const COLLECTION = `0x${'7'.repeat(40)}`;
const nft = new Interface(['function transferFrom(address from, address to, uint256 tokenId)']);
/**
 * A collectible's transfer is a call of its contract, so toAddress is the collection in any case,
 * and the receiver is found only in the encoded data. With COLLECTION as the argument the piece
 * goes to its own contract, and with SPENDER it doesn't, though toAddress is the same.
 */
const toPiece = (to: string) => ({
  dataType: EthDataType.SmartContract,
  toAddress: COLLECTION,
  amount: '0',
  data: nft.encodeFunctionData('transferFrom', [SENDER, to, 7]),
  tokenDetails: { standard: EthTokenStandard.ERC721 },
});

/**
 * The domain's verifyingContract says which token moves, and the message says to whom. If both are
 * USDC, the token is paid to its own contract.
 */
const authorization = (to: string) => ({
  data: JSON.stringify({
    types: {
      EIP712Domain: [{ name: 'verifyingContract', type: 'address' }],
      TransferWithAuthorization: [
        { name: 'to', type: 'address' },
        { name: 'value', type: 'uint256' },
      ],
    },
    primaryType: 'TransferWithAuthorization',
    domain: { verifyingContract: USDC },
    message: { to, value: 1 },
  }),
});

/**
 * An order pays its buyToken to the receiver, who is the signer unless a test says otherwise. The
 * sellAmount counts the smallest units: with the six decimals of USDC, 900_000_000 is 900.
 */
const swap = (sellToken: string, buyToken: string, receiver = SENDER) => ({
  data: JSON.stringify({
    types: {
      EIP712Domain: [],
      Order: [
        { name: 'sellToken', type: 'address' },
        { name: 'sellAmount', type: 'uint256' },
        { name: 'buyToken', type: 'address' },
        { name: 'buyAmount', type: 'uint256' },
        { name: 'receiver', type: 'address' },
      ],
    },
    primaryType: 'Order',
    domain: {},
    message: { sellToken, sellAmount: 900_000_000, buyToken, buyAmount: 1, receiver },
  }),
});

const LOST = /belongs to nobody/;

// Each row holds the arguments for open and whether what is paid would be lost. Most kinds come
// with a counterpart that differs only in the receiver, so a warning that appeared for each
// request of that kind would fail.
test.each<[string, Parameters<typeof open>, boolean]>([
  ['a token to its contract', ['To its own contract'], true],
  ['a collectible to its collection', ['Ether', {}, toPiece(COLLECTION)], true],
  ['a collectible to a friend', ['Ether', {}, toPiece(SPENDER)], false],
  ['a signature that pays a token to its contract', ['Typed data', {}, authorization(USDC)], true],
  ['a signature that pays a friend', ['Typed data', {}, authorization(SPENDER)], false],
  ['an order that pays a token’s contract', ['Typed data', {}, swap(DAI, USDC, USDC)], true],
  ['one that pays the contract of what comes', ['Typed data', {}, swap(DAI, COLLECTION, COLLECTION)], true],
  ['an order that pays a friend', ['Typed data', {}, swap(DAI, USDC, SPENDER)], false],
  ['Ether to zeros', ['Ether', {}, { toAddress: `0x${'0'.repeat(40)}` }], true],
])('%s can be confirmed, and whether it is lost is said', async (_what, request, isLost) => {
  open(...request);
  await waitFor(() => expect(isDisabled()).toBe(false));
  // The length is compared exactly, so a lost payment is told once and not in two places. The line
  // above shows that the warning doesn't block: the decision stays with the user.
  expect(screen.queryAllByText(LOST)).toHaveLength(isLost ? 1 : 0);
});

test('a long text in typed data can’t pass for fields: their names alone are bold, and no blank indents what wraps', async () => {
  // The text imitates a field in two ways, with curly quotes behind three kinds of special blanks,
  // and with plain quotes at its end.
  const drawn = 'Thanks!\u00a0\u2003\u202f“value”:\u00a05,';
  open('Typed data', {}, authorization(`${drawn} "value": 5`));
  // The search trims the blanks around a text, so an indented name still matches, while
  // textContent keeps its three blanks. A part of the value shown as an element of its own would
  // match as well and lengthen the list.
  const names = await screen.findAllByText(/^"?\S*value\S*:$|^"to":$/);
  expect(names.map(({ textContent }) => textContent)).toEqual(['   "to":', '   "value":']);
  // In the drawn line the special blanks have become plain ones, and the inner plain quotes are
  // escaped, so the value can't seem to end early.
  expect(names[0]?.parentElement?.textContent).toContain('"Thanks!   “value”: 5, \\"value\\": 5"');
});

test('an order waits for the name of a token that leaves, but not for ever for one that only comes', async () => {
  // No facts about a token ever arrive. In the first order the unknown token only comes, so the
  // button is still disabled after 600 ms but is enabled soon after. In the second one it leaves,
  // and the button stays disabled.
  const ask = vi.spyOn(ScriptedApi.prototype, 'findTokenFacts').mockReturnValue(new Promise(() => {}));
  open('Typed data', {}, swap(USDC, COLLECTION));
  await wait(600);
  expect(isDisabled()).toBe(true);
  await waitFor(() => expect(isDisabled()).toBe(false));
  // The dot stands for whichever character separates the minus sign from the number.
  expect(screen.getByText(/−.900/)).toBeTruthy();
  expect(screen.getByText(/waiting for the network to say/)).toBeTruthy();

  cleanup();
  open('Typed data', {}, swap(COLLECTION, USDC));
  await wait(600);
  expect(screen.queryByText(/waiting for the network to say/)).toBeNull();
  // Together with the 600 ms before, five seconds have passed. The reason for the wait is told by
  // then, though it wasn't at first, and confirming is still blocked.
  await wait(4400);
  expect(screen.getByText(/waiting for the network to say/)).toBeTruthy();
  expect(isDisabled()).toBe(true);
  ask.mockRestore();
});

test('signing a message shows no fee', async () => {
  const fee = vi.fn(async () => FEE);
  open('Message', { fee });
  await waitFor(() => expect(isDisabled()).toBe(false));
  fireEvent.click(confirmButton());
  expect(onDataConfirmed).toHaveBeenCalledOnce();
  // Not even an estimate may be asked for, which is more than hiding its result.
  expect(fee).not.toHaveBeenCalled();
});

test('an allowance higher than any balance counts as unlimited', async () => {
  open('Approval');
  fireEvent.click((await screen.findAllByText('Edit'))[0] as HTMLElement);
  // Ninety nines are more than a uint256 can hold, whose highest value has 78 digits. The number
  // can't be encoded as it is, so the signed data has to carry the maximum, and the sheet has to
  // say "Unlimited".
  fireEvent.change(await screen.findByRole('textbox'), { target: { value: '9'.repeat(90) } });
  fireEvent.click(screen.getByTestId('apply_allowance'));
  // An unlimited allowance still needs the consent, so without this press the button would stay
  // disabled.
  fireEvent.click(await screen.findByRole('checkbox'));
  await waitFor(() => expect(isDisabled()).toBe(false));
  fireEvent.click(confirmButton());
  expect(screen.getByText('Unlimited', { exact: false })).toBeTruthy();
  const { value } = ERC20DecodeUtils.decodeErc20Approve(onDataConfirmed.mock.calls[0]?.[0].data ?? '');
  expect(value).toBe(ERC20DecodeUtils.MAX_APPROVAL_AMOUNT);
});

test('revoking an approval needs no consent', async () => {
  open('Approval');
  fireEvent.click((await screen.findAllByText('Edit'))[0] as HTMLElement);
  fireEvent.change(await screen.findByRole('textbox'), { target: { value: '0' } });
  fireEvent.click(screen.getByTestId('apply_allowance'));
  await waitFor(() => expect(isDisabled()).toBe(false));
  // The button is enabled without a tick, and the checkbox is gone altogether for an allowance of
  // 0.
  expect(screen.queryByRole('checkbox')).toBeNull();
});

test('an approval needs the user’s consent, and is signed with the allowance that was set', async () => {
  const fee = vi.fn(async () => FEE);
  open('Approval', { fee });
  await screen.findByText('Unlimited', { exact: false });
  fireEvent.click(screen.getAllByText('Edit')[0] as HTMLElement);
  fireEvent.change(await screen.findByRole('textbox'), { target: { value: '12.5' } });
  fireEvent.click(screen.getByTestId('apply_allowance'));
  await screen.findByText('12.5', { exact: false });
  // After this wait the only thing lacking is the consent: the button is still disabled, and the
  // tick enables it at once, without another wait.
  await wait(600);
  expect(isDisabled()).toBe(true);
  fireEvent.click(screen.getByRole('checkbox'));
  expect(isDisabled()).toBe(false);
  fireEvent.click(confirmButton());
  const data = onDataConfirmed.mock.calls[0]?.[0].data ?? '';
  // 12.5 with the six decimals of the token is 12,500,000 smallest units. It is read from the data
  // that was confirmed, not from the screen.
  expect(BigInt(ERC20DecodeUtils.decodeErc20Approve(data).value)).toBe(12_500_000n);
  // A different allowance needs a different amount of gas.
  expect(fee).toHaveBeenLastCalledWith(expect.objectContaining({ data }));
});

// Only the user's own payment names the amount on its button. A payment that is merely signed
// keeps "Cancel", and whatever comes from outside is answered with "Reject".
test.each<[string, Partial<EvmRawData>, string, string]>([
  ['the user’s own payment', {}, 'Cancel', 'Send 0.25 ETH'],
  ['one that is only signed', { isRehearsal: true }, 'Cancel', 'Confirm'],
  ['a site’s request', { dappInfo: DAPP }, 'Reject', 'Confirm'],
  ['a request by QR code', { qrHotWalletSource: 'another wallet' }, 'Reject', 'Confirm'],
])('%s can be told from others by its buttons', async (_name, changes, left, right) => {
  open('Ether', undefined, changes);
  // The label may contain other blanks than the plain one, so each is replaced before comparing.
  await waitFor(() => expect(confirmButton().textContent?.replace(/\s/g, ' ')).toBe(right));
  expect(screen.queryByText(left)).toBeTruthy();
});

test.each<[keyof typeof SAMPLE_REQUESTS, string]>([
  ['Ether', 'UserCancelByDataConfirmingError'],
  ['Too little', 'UserCancelByBalanceNotEnoughError'],
  ['Too little for the fee', 'UserCancelByRequiredFeeNotEnoughError'],
])('%s: the requester gets the reason for the rejection', async (name, error) => {
  open(name);
  await wait(600);
  // Two of the samples can't be confirmed for lack of money, yet they can be rejected, and the
  // name of the error tells the requester which lack it was.
  expect(isDisabled()).toBe(name !== 'Ether');
  fireEvent.click(screen.getByText('Cancel'));
  expect(onDataRejected.mock.calls[0]?.[0].name).toBe(error);
});

// The expected fee is 0.0002. A balance of 0.0003 covers it, so a lower limit would help, while
// 0.0001 doesn't. The last row has the same 0.0001, but there the user typed the fee, so choosing
// a lower one is still advice worth giving.
test.each([
  ['a lower fee would do', '0.0003', false, /Add some, or choose a lower fee/],
  ['no lower fee is taken', '0.0001', false, /doesn’t have enough ETH for the network fee/],
  ['the one that was typed is too high', '0.0001', true, /Add some, or choose a lower fee/],
])('whoever has too little for the fee reads what helps: %s', async (_, balance, isFeeTyped, text) => {
  const fee = async () => ({ ...FEE, expectedAmount: '0.0002' });
  open('Ether', { fee, balances: { [CoinType.ETH]: balance } }, { isFeeTyped });
  expect(await screen.findByText(text)).toBeTruthy();
});

test('an address that can’t pay the fee can receive what pays it, which is then in sight', async () => {
  const readCoin = () => getWalletRepository().findOneByFilter({ cardId: 'SW1', coinType: CoinType.ETH });
  // The wallet exists but is disabled, so the press has to enable it. It also ends the request,
  // since the user leaves to receive something first.
  getWalletRepository().createWallets('SW1', [newTestWallet(CoinType.ETH, [SENDER], { enabled: false })]);
  open('Token', { balances: { [CoinType.ETH]: '0' } });
  fireEvent.click(await screen.findByText('Receive ETH'));
  expect(onDataRejected).toHaveBeenCalledOnce();
  expect(readCoin()?.enabled).toBe(true);
});

test('a full phone, which can’t bring it in sight, leads there, too', async () => {
  const wallets = getWalletRepository();
  wallets.createWallets('SW1', [newTestWallet(CoinType.ETH, [SENDER])]);
  // The test before this one leaves the same coin of the same card enabled, so it is disabled here
  // once more.
  wallets.updateEnabled(
    wallets.findOneByFilter({ cardId: 'SW1', coinType: CoinType.ETH })?.walletId ?? '',
    false,
  );
  open('Token', { balances: { [CoinType.ETH]: '0' } });
  // The failure is set up after the call above and holds for one call, so it is the write caused
  // by the press that fails. The user is then told by a modal in the store that the change wasn't
  // saved.
  vi.spyOn(wallets, 'updateEnabled').mockImplementationOnce(() => {
    throw new Error('database or disk is full');
  });
  fireEvent.click(await screen.findByText('Receive ETH'));
  await waitFor(() => expect(store.getState().common.modalContent.subtitle).toBe('change_notSaved'));
});

test.each([
  ['1', 1],
  ['3', 0],
])('of a typed rate of %s where 5 is usual, the sheet warns %s times, and takes it', async (rate, times) => {
  const toFee = (feeRate: string): EvmFee & Pick<BtcFee, 'feeRate'> => ({ ...FEE, feeRate });
  // An estimate that is asked with a fee returns its rate, and one without returns 5, the usual
  // rate. So the typed 1 or 3 is what gets used, and 5 is what it can be measured against: a fifth
  // of it brings the warning, three fifths don't.
  const fee = async (asked: RawData) => ({ ...toFee('5'), ...asked.fee });
  open('Ether', { fee }, { fee: toFee(rate), isFeeTyped: true });
  await waitFor(() => expect(isDisabled()).toBe(false));
  expect(screen.queryAllByText(/The transaction may take a long time/)).toHaveLength(times);
});

test.each([
  [new Error('the node is gone'), /didn’t answer/],
  [new FromCoinBalanceNotEnoughError('empty'), /enough ETH for the network fee/],
])('a failed estimate tells why (%s), blocks "Confirm", and can be tried again', async (error, reason) => {
  // Only the first estimate fails. Closing the explanation doesn't ask again, so the button is
  // still disabled after the wait, and "Try again" gets the good answer.
  const fee = vi.fn(async () => FEE).mockRejectedValueOnce(error);
  open('Ether', { fee });
  await screen.findAllByText(reason);
  fireEvent.click(await screen.findByText('Got it'));
  await wait(600);
  expect(isDisabled()).toBe(true);
  fireEvent.click(screen.getByText('Try again'));
  await waitFor(() => expect(isDisabled()).toBe(false));
});

// The outcome serves the title and the expectation. A request ends only if it is over once it
// would fail and the balance isn't the cause, because a balance can be filled up.
test.each([
  ['would fail', 'ends', true, false],
  ['would fail, but can be repeated,', 'stays', false, false],
  ['moves more than there is', 'stays', true, true],
])('a request that %s %s once that was read', async (_, outcome, isOverIfItWouldFail, isBalanceTooLow) => {
  const error = new TransactionWouldFailError('too little received', isBalanceTooLow);
  open('Ether', { fee: () => Promise.reject(error) }, {}, { isOverIfItWouldFail });
  fireEvent.click(await screen.findByText('Got it'));
  // Nothing is rejected before the explanation was closed, and the requester gets the very error
  // that the estimate threw.
  expect(onDataRejected.mock.calls).toEqual(outcome === 'ends' ? [[error]] : []);
});

/**
 * An earlier payment from the same address whose result is open. Tests spread it and set another
 * fate, which decides what the sheet says of it.
 */
const lost = {
  mainCoinType: CoinType.ETH,
  fromAddress: SENDER,
  txId: '0x1',
  recipient: 'Maya',
  signedAt: 0,
  fate: 'open',
} as const;

test('that only one of two payments can go through is part of what is confirmed', async () => {
  vi.spyOn(Wallet.prototype, 'findEarlierPayments').mockResolvedValueOnce([{ ...lost, fate: 'replaced' }]);
  open('Ether');
  await screen.findByText('This one replaces it', { exact: false });
  await waitFor(() => expect(isDisabled()).toBe(false));
  fireEvent.click(confirmButton());
  // The id of the replaced payment travels with the confirmed data, so whoever signs knows what
  // this one stands in for.
  expect(onDataConfirmed.mock.lastCall?.[0].takesPlaceOf).toEqual(['0x1']);
});

test('an earlier payment that is dropped while the sheet is open is told with the new fee', async () => {
  const find = vi.spyOn(Wallet.prototype, 'findEarlierPayments').mockResolvedValueOnce([]);
  open('Ether');
  await waitFor(() => expect(isDisabled()).toBe(false));
  // From now on each look-up finds the payment, but nothing asks again until the return to the
  // page renews the fee. This mock isn't limited to one call, so it has to be restored below.
  find.mockResolvedValue([{ ...lost, fate: 'replaced' }]);
  comeBackLater();
  await screen.findByText('This one replaces it', { exact: false });
  find.mockRestore();
  await waitFor(() => expect(isDisabled()).toBe(false));
  fireEvent.click(confirmButton());
  expect(onDataConfirmed.mock.lastCall?.[0].takesPlaceOf).toEqual(['0x1']);
});

test('an earlier stake names no recipient, so its network is told', async () => {
  // With the fate 'beside' both payments may go through, so the words differ from those for a
  // replaced one.
  const stake = { ...lost, mainCoinType: CoinType.SOL, recipient: '', fate: 'beside' } as const;
  vi.spyOn(Wallet.prototype, 'findEarlierPayments').mockResolvedValueOnce([stake]);
  open('Ether');
  await screen.findByText('Your last payment to Solana may still go through', { exact: false });
});

test('with an earlier payment of unknown result, paying again is blocked until that is known', async () => {
  const [toBen, toZoe] = [
    { ...lost, txId: '0x5', recipient: 'Ben' },
    { ...lost, txId: '0x6', recipient: 'Zoe' },
  ];
  // Only this one of the two is registered, so that the second look-up can note its failure.
  signedPayments.add(toZoe);
  // The first look-up finds one payment of open result, which blocks, and two that went through.
  // The second finds none, which lifts the block, and meanwhile 0x6 is noted as failed. Of the two
  // messages, only the one about 0x5 may remain.
  vi.spyOn(Wallet.prototype, 'findEarlierPayments')
    .mockResolvedValueOnce([lost, { ...toBen, fate: 'sent' }, { ...toZoe, fate: 'sent' }])
    .mockImplementationOnce(async () => {
      signedPayments.note('0x6', 'failed');
      return [];
    });
  open('Ether');
  await screen.findByText('We don’t know yet whether your last payment to Maya', { exact: false });
  await wait(600);
  expect(isDisabled()).toBe(true);
  await waitFor(() => expect(isDisabled()).toBe(false));
  // That another one went through stays, unless a block says otherwise: it's told once, and nobody reads so fast.
  expect(screen.getByText('went through after all', { exact: false }).textContent).toMatch('Ben');
});

test.each([
  ['went through', '0x2', 'sent', 'went through after all'],
  ['was given to a relay', '0x3', 'beside', 'may still go through'],
] as const)('that an earlier payment %s is told until somebody has seen it', async (_, txId, fate, text) => {
  // As a site may write it.
  const sender = { mainCoinType: CoinType.ETH, fromAddress: SENDER.toLowerCase() };
  // The ids differ from test to test, because the register is shared by all of them.
  signedPayments.add({ ...sender, txId, recipient: 'Maya', isRelayed: fate === 'beside' });
  signedPayments.note(txId, 'sent');
  signedPayments.leaveToNext(txId);
  const sent = signedPayments.findUntold(sender).map(payment => ({ ...payment, fate }));
  // The first look-up answers only when the test says so, and by then the sheet is closed. Nobody
  // has seen the message, so it must still count as untold. The second sheet shows it, and only
  // that empties the list.
  let answer = () => {};
  vi.spyOn(Wallet.prototype, 'findEarlierPayments')
    .mockReturnValueOnce(new Promise(resolve => (answer = () => resolve(sent))))
    .mockResolvedValueOnce(sent);
  open('Ether');
  cleanup();
  await act(async () => answer());
  expect(signedPayments.findUntold(sender)).toHaveLength(1);
  open('Ether');
  await screen.findByText(text, { exact: false });
  expect(signedPayments.findUntold(sender)).toEqual([]);
});

test('whoever reads that a relay has a payment, and then that it went through, has read both', async () => {
  const sender = { mainCoinType: CoinType.ETH, fromAddress: SENDER };
  signedPayments.add({ ...sender, txId: '0x4', recipient: 'Maya', isRelayed: true });
  signedPayments.note('0x4', 'sent');
  // That a relay has the payment was read already. The news that it went through is a separate one
  // and has to be read as well.
  signedPayments.noteRead('0x4', 'beside');
  const relayed = { ...lost, txId: '0x4', isRelayed: true, heard: 'sent' } as const;
  // The payment of open result makes the sheet look a second time. Between the two looks the
  // relayed payment is mined, so its fate changes from 'beside' to 'sent' while the sheet is open.
  vi.spyOn(Wallet.prototype, 'findEarlierPayments')
    .mockResolvedValueOnce([lost, { ...relayed, fate: 'beside' }])
    .mockImplementationOnce(async () => {
      signedPayments.note('0x4', 'mined');
      return [{ ...relayed, fate: 'sent' }];
    });
  open('Ether');
  await screen.findByText('went through after all', { exact: false });
  expect(signedPayments.findUntold(sender)).toEqual([]);
});

test.each([
  ['Typed data', /could then take all of your USDC at any time/],
  ['Would fail', /execution reverted: expired/],
  ['Hash', /could be an order to pay out everything/],
] as const)('%s: a warning is shown although no money moves', async (name, warning) => {
  open(name);
  expect(await screen.findByText(warning)).toBeTruthy();
});

// Two allowances of 5 for the same spender and symbol add up to 10. Without an amount there is
// nothing to add up, and the warning speaks of all.
test.each([
  [undefined, /could then take all of your FREE/],
  ['5', /could then take up to 10 FREE/],
])('several allowances for tokens of the same name are told as one', async (amount, warning) => {
  const allowance = { spender: SPENDER, symbol: 'FREE', amount };
  open('Typed data', { simulation: { allowances: [allowance, allowance] } });
  expect(await screen.findByText(warning)).toBeTruthy();
});

/** The simulation may be wrong, or lie. It runs although no flags were loaded. */
test.each<[string, Answers['simulation'], string]>([
  ['nothing', {}, 'Our check found nothing else that this takes'],
  [
    'the fee alone, beside programs that may hold more',
    {
      riskInfo: undefined,
      mayTakeMore: true,
      assetChanges: [
        {
          coinType: CoinType.ETH,
          symbol: 'ETH',
          amount: '0.000005',
          logoUrl: null,
          changeType: AssetChangeType.Send,
          tokenType: TokenType.Coin,
        },
      ],
    },
    'Our check found nothing else that this takes',
  ],
  ['a danger alone', { assetChanges: undefined }, 'We can’t tell what this would take'],
  [
    'more than there is',
    {
      assetChanges: [
        {
          coinType: CoinType.ETH,
          symbol: 'ETH',
          amount: '1000000',
          logoUrl: null,
          changeType: AssetChangeType.Send,
          tokenType: TokenType.Coin,
        },
      ],
    },
    'Insufficient balance',
  ],
  [
    'a token at its own contract',
    { receivers: [{ coinType: CoinType.ETH_USDC, address: USDC }] },
    'belongs to nobody',
  ],
  ['a failure', { revertedError: 'expired' }, 'This transaction would fail: “expired”'],
  [
    'a failure that may pass',
    { revertedError: 'expired', isSentByOthers: true },
    'It could still be used later',
  ],
])('a simulation that finds %s shows a warning, and the user decides', async (_name, simulation, words) => {
  // The given simulation replaces the sample's whole one, so an empty object is a check that found
  // nothing, not the sample's usual trade.
  open('Swap', { simulation });
  // Some words may stand in more than one place, so one match or several will do. The next line
  // shows that none of these findings blocks the button, not even an insufficient balance that
  // only the simulation claims.
  expect((await screen.findAllByText(words, { exact: false })).length).toBeGreaterThan(0);
  await waitFor(() => expect(isDisabled()).toBe(false));
});

test('a site that hasn’t proved its address is quoted, and nobody is asked to trust it by that name', async () => {
  const { dappInfo } = SAMPLE_REQUESTS.Swap.rawData;
  // The claimed name contains "dexter" too. The list below must hold a single text, the quoted
  // address, so the name may not be shown anywhere.
  const claimed = { dappInfo: dappInfo && { ...dappInfo, dappName: 'dexter.example', isClaimed: true } };
  open('Swap', { simulation: undefined }, claimed);
  await screen.findByText(/Confirm only if you trust whoever is asking/);
  expect(screen.getAllByText(/dexter/).map(({ textContent }) => textContent)).toEqual([
    'Says it’s app.dexter.example',
  ]);
  cleanup();

  // Its own log-in isn't one to another site.
  const login = 'app.dexter.example wants you to sign in with your Ethereum account:';
  open('Message', {}, { ...claimed, data: login });
  await screen.findByText(login);
  expect(screen.queryByText(/different site/)).toBeNull();
});

test('nobody is asked to trust a known thief', async () => {
  open('Swap', { simulation: { riskInfo: { hasMaliciousAddress: true } } });
  await screen.findByText('This address is known for theft', { exact: false });
  // The warning is on screen by now, so the absence of the other sentence isn't just a matter of
  // time.
  expect(screen.queryByText('Confirm only if you trust', { exact: false })).toBeNull();
});

const { Send } = AssetChangeType;
/**
 * Sets the amounts of the trade's changes in their order, makes them all leave, and drops those
 * without an amount. taking('0.003') is the ether alone, and taking('0.003', '900') is the ether
 * and 900 of the token.
 */
const taking = (...amounts: string[]): Answers => ({
  simulation: {
    assetChanges: trade.assetChanges.flatMap((change, index) => {
      const amount = amounts[index];
      return amount ? { ...change, amount, changeType: Send } : [];
    }),
  },
});
/**
 * Less than the fee of 0.004 that the test below sets, so the fee exceeds what is sent. The
 * sample's own 0.25 is far more than it.
 */
const paid = { amount: '0.003' };
const ordered = { ...paid, dappInfo: undefined, requester: 'Tidepool', mostTaken: '' };
const dear = SAMPLE_REQUESTS['Dear fee'].answers;

/** The price doesn't wait for the balance. */
function storePriceOnly() {
  const price = { coinType: CoinType.ETH, exchangeRate: '3000', assetTags: [] };
  getCoinPriceRepository().createOrUpdateCoinPrices([{ ...price, usdRateStatus: UsdRateStatus.HaveData }]);
  return vi.spyOn(ScriptedApi.prototype, 'getBalance').mockReturnValue(new Promise(() => {}));
}

test.each<[string, number, Parameters<typeof open>]>([
  ['more than what is sent', 1, ['Ether', {}, paid]],
  ['less than what is sent', 0, ['Ether']],
  ['more than what a site takes', 1, ['Swap', taking('0.003'), paid]],
  // The ether only pays for the way to another network.
  ['less than the tokens that a site takes beside some ether', 0, ['Swap', taking('0.003', '900'), paid]],
  ['perhaps less than what a site takes', 0, ['Swap', { simulation: undefined }, paid]],
  ['more than the ether of a swap', 1, ['Swap', { simulation: undefined }, ordered]],
  [
    'perhaps less than the tokens of a swap',
    0,
    ['Swap', { simulation: undefined }, { ...ordered, coinType: CoinType.ETH_USDC }],
  ],
  ['many times the usual one, which is named', 0, ['Dear fee', dear]],
])(
  'a fee that is %s is called very high %s times before it can be confirmed',
  async (_what, times, request) => {
    const ask = storePriceOnly();
    const [name, answers, changes] = request;
    // A row's answers come after the common fee and may replace it. Where it isn't known what a
    // request takes, the fee is compared only if the payment is in ether itself: 0.004 against
    // 0.003 warns, while an amount of another token says nothing certain.
    open(name, { fee: async () => ({ ...FEE, amount: '0.004' }), ...answers }, changes);
    await waitFor(() => expect(isDisabled()).toBe(false));
    expect(screen.queryAllByText(/The network fee is very high/)).toHaveLength(times);
    ask.mockRestore();
  },
);

test('what is sent has its worth before the balance is known', async () => {
  const ask = storePriceOnly();
  open('Ether', {}, paid);
  // 0.003 ether at the stored rate of 3000 is 9.00, shown although no balance ever arrives.
  await screen.findByText('≈ $ 9.00');
  ask.mockRestore();
});
