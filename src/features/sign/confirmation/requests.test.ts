/*
 * Checks what a person sees before confirming a request: its title, detail rows, moved amounts,
 * warnings, errors and whether the button is enabled. Sample requests go through the same helpers
 * and `use…` functions, which are called here as plain functions, without rendering a component.
 * Tests that need a variation spread a sample into a new object, because the samples are shared by
 * the whole run. Later tests feed small hand-made asset changes into the funds, fee and merging
 * rules. Many expected texts are literal English, so they depend on the language that is active
 * during the run.
 */
import { Interface } from 'ethers';
import { beforeAll, expect, test } from 'vitest';
import { SignTypedDataRawDataMapper } from '@/chains/ethereum/dappRequests';
import { ERC20DecodeUtils, ERC20EncodeUtils } from '@/chains/ethereum/erc20';
import { EthTokenStandard } from '@/chains/ethereum/evmRawData';
import { type AssetChange, AssetChangeType, TokenType } from '@/chains/wallet/assetChange';
import { getTokenType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { TransactionWouldFailError, UtxoPendingError } from '@/coins/transactionErrors';
import { prepareDatabase } from '@/platform/database';
import { LoadingStatus } from '@/state/wallet';
import { i18n } from '@/ui/i18n/i18n';
import { isSafeImageUrl } from '@/ui/image/safeImageUrl';
import { EvmApproveRawDataModifier } from './approval/evmApproveRawDataModifier';
import { getAssetChangeTotalFiatAmount, mapAssetChangeItem } from './changes/assetChangeItems';
import { mergeChanges, mergeOrder } from './changes/mergeChanges';
import { useErrorPopContent, useIsConfirmButtonEnabled } from './confirmRules';
import { getDetailItems } from './details/detailItems';
import { checkFunds } from './funds/funds';
import { RECIPIENT, SAMPLE_REQUESTS, type SampleRequest, SENDER, SPENDER } from './gallery/requests';
import { createSampleWallet } from './gallery/sampleWallet';
import { useHeaderItems } from './headerTitle';
import { findOtherSite, useSignatureInfo } from './request/requestTexts';
import { isLargeFee } from './risk/largeFee';
import { UiTxRiskInfoMapper } from './risk/txRiskInfo';

// Runs once, ahead of every test here. If it returns a promise, Vitest waits for that before the
// first test starts.
beforeAll(prepareDatabase);

/**
 * Rows are compared as exact strings, so the upper and lower case letters in these addresses
 * matter.
 */
const USDC = '0xA0b86991c6218b36c1d19D4a2e9Eb0cE3606eB48';
const COLLECTION = '0xBC4CA0EdA7647A8aB7C2061c2E118A18a936f13D';
const Spender = '0x000000000022D473030F116dDEE9F6B43aC78BA3';

/** The title, rows and amounts of each type of request. What is folded stands in brackets. */
test.each<[keyof typeof SAMPLE_REQUESTS, string, [string, string][], string[]]>([
  [
    'Ether',
    'Confirm transaction',
    [
      ['(From)', SENDER],
      ['To', RECIPIENT],
    ],
    ['0.25 ETH'],
  ],
  [
    'Token',
    'Confirm transaction',
    [
      ['(From)', SENDER],
      ['(Contract)', USDC],
      ['To', RECIPIENT],
    ],
    ['124.3 USDC'],
  ],
  [
    'Approval',
    'Approval request',
    [
      ['(From)', SENDER],
      ['(Contract)', USDC],
      ['Spender', Spender],
    ],
    [],
  ],
  [
    'One NFT',
    'Confirm transaction',
    [
      ['(From)', SENDER],
      ['Contract', COLLECTION],
      ['Spender', Spender],
    ],
    [],
  ],
  [
    'All NFTs',
    'Confirm transaction',
    [
      ['(From)', SENDER],
      ['Contract', COLLECTION],
      ['Spender', Spender],
    ],
    [],
  ],
  [
    'Swap',
    'Confirm transaction',
    [
      ['(Type)', 'Smart contract'],
      ['(From)', SENDER],
      ['Contract', Spender],
    ],
    ['0.4 ETH'],
  ],
  ['Message', 'Signature request', [['(From)', SENDER]], []],
  [
    'Typed data',
    'Signature request',
    [
      ['(From)', SENDER],
      ['Spender', Spender],
    ],
    [],
  ],
])('the confirmation of %s', async (name, title, rows, moved) => {
  // The annotation makes `coinType` optional for each sample, so that the default applies to those
  // that name none.
  const { rawData, coinType = CoinType.ETH }: SampleRequest = SAMPLE_REQUESTS[name];
  const wallet = createSampleWallet();
  // The title is found from both display types together with the request itself.
  expect(useHeaderItems(wallet.getCardDisplayType(rawData), wallet.getUiDisplayType(rawData), rawData)).toBe(
    title,
  );
  const items = getDetailItems({ coinType, wallet, rawData, from: { address: rawData.fromAddress } });
  // A row whose place is 'known' gets brackets around its title, which is how the table above
  // tells folded rows from open ones.
  const titled = items.map(item => [item.place === 'known' ? `(${item.title})` : item.title, item.content]);
  expect(titled).toEqual(rows);
  // Expected amounts are the complete list in order. The empty lists for approvals and signatures
  // therefore also prove that nothing is reported as moved.
  const { assetChanges } = await wallet.readMovedAssets({ coinType, rawData });
  expect(assetChanges.map(({ amount, symbol }) => `${amount} ${symbol}`)).toEqual(moved);
});

test('the contract of a token that isn’t in use stands open: anybody can call another one “USDC”', () => {
  // Only the called contract changes; the call data stay those of the sample. In the table above,
  // the same row is folded for the USDC contract, but here it has to be 'named'.
  const stranger = '0x1111111111111111111111111111111111111111';
  for (const name of ['Token', 'Approval'] as const) {
    const rawData = { ...SAMPLE_REQUESTS[name].rawData, toAddress: stranger };
    // The coin type is derived from the unfamiliar address too, so that request and coin agree.
    const request = { coinType: getTokenType(CoinType.ETH, stranger), wallet: createSampleWallet(), rawData };
    const rows = getDetailItems({ ...request, from: { address: SENDER } });
    expect(rows.find(({ title }) => title === 'Contract')).toMatchObject({
      content: stranger,
      place: 'named',
    });
  }
});

test.each(['Token', 'Approval', 'All NFTs'] as const)('%s: coins sent along are shown', async name => {
  const { rawData, coinType = CoinType.ETH }: SampleRequest = SAMPLE_REQUESTS[name];
  const wallet = createSampleWallet();
  // A call can carry the chain's own coin besides its data. With an amount of 5, that coin has to
  // come first in the list, before whatever the call itself moves.
  const { assetChanges } = await wallet.readMovedAssets({ coinType, rawData: { ...rawData, amount: '5' } });
  expect(assetChanges[0]).toMatchObject({ coinType: CoinType.ETH, amount: '5', symbol: 'ETH' });
});

/**
 * Encodes real call data, function selector included, for calls that the samples don't contain.
 */
const calls = new Interface([
  'function transfer(address to, uint256 value)',
  'function transferFrom(address from, address to, uint256 value)',
  'function increaseAllowance(address spender, uint256 value)',
]);

/** A malicious contract only needs a name to look like a token. */
test.each([
  ['a transfer of what is no token', calls.encodeFunctionData('transfer', [SPENDER, 1])],
  ['everything, by an older allowance', calls.encodeFunctionData('transferFrom', [SENDER, SPENDER, 1])],
])('%s: the Ether sent along is shown, and a warning that the rest can’t be read', async (_name, data) => {
  // The swap's target is a contract that the wallet doesn't take for a token, so the number in the
  // data can't be shown as an amount of anything. Only the 0.9 ETH is certain.
  const rawData = { ...SAMPLE_REQUESTS.Swap.rawData, data, amount: '0.9' };
  const wallet = createSampleWallet();
  const moved = await wallet.readMovedAssets({ coinType: CoinType.ETH, rawData });
  // `toMatchObject` compares the length of arrays, so an invented token amount next to the Ether
  // would fail here. `isOpaque` is what reports the unread rest.
  expect(moved).toMatchObject({ assetChanges: [{ symbol: 'ETH', amount: '0.9' }], isOpaque: true });
});

test('typed data show what is signed, and have to be for this network', () => {
  const { rawData } = SAMPLE_REQUESTS['Typed data'];
  const typedData = JSON.parse(rawData.data ?? '');
  // Replaces whole top-level fields of the typed data, such as `message` or `domain`, and keeps
  // the others.
  const ask = (changes: object) => ({ ...rawData, data: JSON.stringify({ ...typedData, ...changes }) });
  const wallet = createSampleWallet();
  // The extra field isn't declared in `types`. By EIP-712 it is then no part of the hash that is
  // signed, so showing it would promise something the signature doesn't cover.
  const message = { ...typedData.message, youReceive: '1000 ETH' };
  const shown = JSON.stringify(useSignatureInfo(wallet, ask({ message })));
  expect(shown).toContain(SPENDER);
  expect(shown).not.toContain('1000 ETH');

  // The domain type has to declare `chainId`, or the value in the domain wouldn't be part of what
  // is signed.
  const types = { ...typedData.types, EIP712Domain: [{ name: 'chainId', type: 'uint256' }] };
  // 1 and '0x1' are the same network in two notations, and both pass. 137 is another one, and
  // gives an obstacle.
  const obstacles = [1, '0x1', 137].map(
    chainId => wallet.findObstacle(ask({ types, domain: { chainId } }))?.name,
  );
  expect(obstacles).toEqual([undefined, undefined, 'OtherNetworkError']);
});

test('a text in typed data draws no fields of its own', () => {
  // Spreading the string gives seven separate line-breaking characters, and `join` puts “to: Maya”
  // between them. Printed raw, each break would start a line that looks like a field of the
  // message.
  const typedData = {
    types: { EIP712Domain: [], Order: [{ name: 'note', type: 'string' }] },
    primaryType: 'Order',
    domain: {},
    message: { note: ['Thanks', ...'\r\n\v\f\u0085\u2028\u2029'].join('to: Maya') },
  };
  const rawData = { ...SAMPLE_REQUESTS['Typed data'].rawData, data: JSON.stringify(typedData) };
  const shown = useSignatureInfo(createSampleWallet(), rawData)?.Eip712TypeData?.prettifyMessage;
  // Splitting at the same seven characters must leave three lines: the braces and a single field.
  // JSON escapes control characters such as \n itself, but leaves U+0085, U+2028 and U+2029 as
  // they are, so those have to appear as bracketed codes.
  expect(shown?.split(/[\r\n\v\f\u0085\u2028\u2029]/)).toEqual([
    '{',
    expect.stringContaining('[U+0085]to: Maya[U+2028]to: Maya[U+2029]'),
    '}',
  ]);
});

// The scheme and port are dropped before comparing, and the chain's name may have several words. A
// subdomain of the asking site passes, but “evildexter.example” doesn't, as no dot precedes the
// shared ending. The last text gives no match because the phrase must open the message.
test.each([
  ['bank.example wants you to sign in with your Ethereum account:\n0x', 'bank.example'],
  ['https://bank.example:8443 wants you to sign in with your Solana account:\nHAg', 'bank.example'],
  ['bank.example wants you to sign in with your BNB Smart Chain account:\n0x', 'bank.example'],
  ['dexter.example wants you to sign in with your Ethereum account:\n0x', undefined],
  ['app.dexter.example wants you to sign in with your Ethereum account:\n0x', undefined],
  ['evildexter.example wants you to sign in with your Ethereum account:\n0x', 'evildexter.example'],
  ['Hello, bank.example wants you to sign in with your Ethereum account:', undefined],
])('on dexter.example, %j is a sign-in to another site: %s', (message, site) => {
  expect(findOtherSite(message, 'dexter.example')).toBe(site);
});

/**
 * Has no sign-in phrase, so the site is taken from the `onlySignOn` line instead.
 */
const KEY_TEXT = 'name: edgeX\nversion: 1.0\naction: L2 Key\nonlySignOn: https://pro.edgex.exchange';

// For such a text the first label is dropped before comparing: “pro.edgex.exchange” becomes
// “edgex.exchange”, so that name and its subdomains may ask. The result still names the full host
// from the text.
test.each([
  ['pro.edgex.exchange', undefined],
  ['omni.edgex.exchange', undefined],
  ['edgex.exchange', undefined],
  ['pro.edgexchange.example', 'pro.edgex.exchange'],
  ['other.exchange', 'pro.edgex.exchange'],
])('a text that only one site may have signed, on %s: the other site is %s', (asker, site) => {
  expect(findOtherSite(KEY_TEXT, asker)).toBe(site);
});

test('typed data without the type of their domain get an empty one', () => {
  const typedData = { types: { Order: [] }, primaryType: 'Order', domain: {}, message: {} };
  // Apps send typed data either as an object or as a JSON string, and both have to give the same
  // result.
  for (const sent of [typedData, JSON.stringify(typedData)]) {
    const data = SignTypedDataRawDataMapper.mapTypedData({ method: '', params: [SENDER, sent] });
    expect(JSON.parse(data).types).toEqual({ EIP712Domain: [], Order: [] });
  }
});

test('typed data that name a key twice reach the scanning service as they are signed', () => {
  // Parsing JSON keeps the last of two equal keys, so “Maya” is lost and “thief” stays. Writing
  // the parsed value out again leaves one reading for whoever gets it next. As there are no
  // `types` here, no domain type is added.
  const sent = '{"message": {"to": "Maya"}, "message": {"to": "thief"}}';
  const data = SignTypedDataRawDataMapper.mapTypedData({ method: '', params: [SENDER, sent] });
  expect(data).toBe('{"message":{"to":"thief"}}');
});

test('an address from a dApp opens only the explorer', () => {
  const { rawData } = SAMPLE_REQUESTS.Ether;
  // The first row is the sender, the second the recipient.
  const [, to] = getDetailItems({
    coinType: CoinType.ETH,
    wallet: createSampleWallet(),
    rawData: { ...rawData, toAddress: '../../login?next=//evil.example' },
    from: { address: SENDER },
  });
  // The slashes, question mark and equals sign must arrive encoded, which keeps the whole text in
  // one path segment. Left as they are, “../” would climb to another page and “?” would begin a
  // query.
  expect(to?.url).toMatch(/^https:\/\/[^?]+\/\.\.%2F\.\.%2Flogin%3Fnext%3D%2F%2Fevil\.example$/);
});

test.each([
  ['https://dapp.example/icon.svg', true],
  ['data:image/svg+xml;utf8,<svg/>', true],
  ['http://dapp.example/icon.png', false],
  ['javascript:alert(1)//.svg', false],
  ['file:///data/wallet.db', false],
  ['data:text/html,<script>1</script>', false],
])('an image from outside at %s is loaded: %s', (url, isLoaded) => {
  // An ending such as “.svg” doesn't help a `javascript:` URL, and `data:` is accepted for images
  // but not for HTML.
  expect(isSafeImageUrl(url)).toBe(isLoaded);
});

/**
 * The plainest change, a coin that leaves. Other kinds are made by spreading it and overriding
 * fields.
 */
const send = (amount: string, coinType: CoinType = CoinType.ETH) => ({
  coinType,
  symbol: '',
  amount,
  logoUrl: null,
  changeType: AssetChangeType.Send,
  tokenType: TokenType.Coin,
});

/**
 * A rate of 2 makes each amount worth twice its number in dollars, which the fee and value tests
 * below rely on.
 */
const known = (coinType: CoinType, balance?: string) => ({
  coinType,
  balance,
  usdRate: '2',
  loadingStatus: LoadingStatus.Finished,
});

test.each([
  ['what is there to the last unit', '0.9', '1', [false, false]],
  ['an amount that leaves too little for the fee', '0.95', '1', [false, true]],
  ['an amount above the balance', '2', '1', [true, false]],
  ['a balance below the fee', '0', '0.05', [false, true]],
  ['both too little', '2', '0.05', [true, true]],
  ['a balance that nobody knows', '2', undefined, [false, false]],
])(
  'funds are checked for %s',
  (_name, amount, balance, [isAmountInsufficientForUi, isFeeFundInsufficientForUi]) => {
    // The fee is 0.1 and paid in the coin that is sent. 0.9 + 0.1 equals the balance of 1 and
    // passes; 0.95 + 0.1 = 1.05 doesn't, and the fee is blamed. For an amount of 2, only the
    // amount is blamed, since 1 would still cover the fee. An unknown balance blocks nothing.
    const check = checkFunds({
      changes: [send(amount)],
      fee: { amount: '0.1', symbol: 'ETH' },
      feeCoinType: CoinType.ETH,
      walletInfoMap: { [CoinType.ETH]: known(CoinType.ETH, balance) },
    });
    expect(check).toMatchObject({ isAmountInsufficientForUi, isFeeFundInsufficientForUi });
  },
);

/**
 * Takes a worth in dollars and halves it to get the amount, as the rate is 2: `gone('9')` sends
 * 4.5 units.
 */
const gone = (worth: string, change: Partial<AssetChange> = {}) => ({
  ...send(String(Number(worth) / 2), CoinType.ETH_USDC),
  ...change,
});

// From $ 100, a fee is large whatever is sent. From $ 10, it is large only if it exceeds the worth
// of a single coin that leaves. Received assets and rewards are left out before counting, while a
// stake counts as sent. Two sent assets, a collectible or a missing price leave nothing to compare
// with.
test.each<[string, string, AssetChange[], boolean]>([
  ['$ 9.99 for $ 1', '9.99', [gone('1')], false],
  ['$ 10 for $ 9', '10', [gone('9')], true],
  ['$ 99 for $ 100', '99', [gone('100')], false],
  ['$ 100 for $ 10,000', '100', [gone('10000')], true],
  ['$ 99 for a stake of $ 5', '99', [gone('5', { changeType: AssetChangeType.Stake })], true],
  ['$ 99 for a reward', '99', [gone('5', { changeType: AssetChangeType.ClaimReward })], false],
  ['$ 99 for an allowance', '99', [], false],
  ['$ 100 for an allowance', '100', [], true],
  ['$ 99 for a collectible', '99', [gone('2', { tokenType: TokenType.NFT })], false],
  ['$ 99 for a token without a price', '99', [gone('2', { coinType: 'ETH_0xab' })], false],
  ['$ 99 for two tokens', '99', [gone('5'), gone('5')], false],
  [
    '$ 10 for a payment of $ 9 that also brings something',
    '10',
    [gone('9'), gone('1', { changeType: AssetChangeType.Receive })],
    true,
  ],
])('a fee of %s is called very high: %s', (_name, fee, changes, isLarge) => {
  // Only these two coins have a price, so 'ETH_0xab' is worth 0 and its row can't be compared.
  const walletInfoMap = {
    [CoinType.ETH]: known(CoinType.ETH),
    [CoinType.ETH_USDC]: known(CoinType.ETH_USDC),
  };
  const payment = { feeCoinType: CoinType.ETH, changes, walletInfoMap };
  // Fees are given in ETH at the same rate of 2, so $ 9.99 is 4.995 ETH.
  const half = String(Number(fee) / 2);
  // Without an expected amount, the amount itself counts. The second check sets it to 900 ETH, or
  // $ 1,800, which would turn the false rows true if the expected amount didn't take precedence.
  expect(isLargeFee({ ...payment, fee: { symbol: 'ETH', amount: half } })).toBe(isLarge);
  // A limit is never reached.
  expect(isLargeFee({ ...payment, fee: { symbol: 'ETH', amount: '900', expectedAmount: half } })).toBe(
    isLarge,
  );
});

test.each([
  ['Ether', false],
  ['Typed data', true],
] as const)('%s with too high an amount can be confirmed: %s', (name, isEnabled) => {
  const { rawData } = SAMPLE_REQUESTS[name];
  const confirmation = {
    isAmountInsufficientForUi: true,
    isFeeFundInsufficientForUi: false,
    wallet: createSampleWallet(),
    rawData,
  };
  // Too high an amount stops a transaction but not a signature, whereas a missing fee stops both,
  // as the next check shows.
  expect(useIsConfirmButtonEnabled(confirmation)).toBe(isEnabled);
  expect(useIsConfirmButtonEnabled({ ...confirmation, isFeeFundInsufficientForUi: true })).toBe(false);
});

test('amounts are shown with their value, and refused if the balance is too low', () => {
  const context = {
    walletInfoMap: { [CoinType.ETH]: known(CoinType.ETH, '1.5') },
    fiatSymbol: '€',
    fiatRate: '0.5',
    shouldCheckBalance: true,
  };
  // 2 units × rate 2 × fiat rate 0.5 gives € 2. The balance of 1.5 is below 2, hence the error.
  const item = mapAssetChangeItem(send('2'), context);
  expect(item).toMatchObject({
    fiatAmountInfo: { amount: '2', symbol: '€' },
    errorMessage: i18n.t('cmm_insufficientBalance'),
  });
  expect(
    mapAssetChangeItem(send('2'), { ...context, shouldCheckBalance: false }).errorMessage,
  ).toBeUndefined();
  // 5 is above the balance too, but incoming assets aren't checked against it.
  const received = mapAssetChangeItem({ ...send('5'), changeType: AssetChangeType.Receive }, context);
  expect(received.errorMessage).toBeUndefined();
  // Incoming counts as plus and outgoing as minus: 5 − 2 = 3.
  expect(getAssetChangeTotalFiatAmount([item, received]).toFixed()).toBe('3');
  // An NFT gets neither a value nor a balance error, even though its coin type has both a rate and
  // too low a balance here.
  const nft = mapAssetChangeItem({ ...send('2'), tokenType: TokenType.NFT }, context);
  expect([nft.fiatAmountInfo, nft.errorMessage]).toEqual([undefined, undefined]);
});

test.each([
  ['a failure hides no theft', { hasMaliciousAddress: true }, 'expired', [2, 2]],
  ['a failure hides a bad trade', { isLosingTrade: true }, 'expired', [2, 1]],
  [
    'the worst first',
    { hasPhishingAttack: true, hasMaliciousAddress: true, isLosingTrade: true },
    undefined,
    [2, 2],
  ],
  ['a bad trade', { isLosingTrade: true }, undefined, [1, 1]],
])('%s', (_name, flags, reverted, [level, count]) => {
  // A bad trade gets a message only when nothing worse is found: next to a failure, one message
  // remains, and next to phishing and a malicious address, two. A malicious address keeps its own
  // message beside the failure.
  const verdict = UiTxRiskInfoMapper.fromTokenRiskInfo(flags, reverted);
  expect([verdict?.riskLevel, verdict?.messages.length]).toEqual([level, count]);
});

test('a simulation adds to the amounts in a request, and removes none', () => {
  const received = { ...send('5', CoinType.ETH_USDC), changeType: AssetChangeType.Receive };
  // The request comes first and the simulation second. For the same coin the request's 1 wins over
  // the simulated 0.1, and only the received token is added.
  expect(mergeChanges([send('1')], [send('0.1'), received])).toEqual([send('1'), received]);
  expect(mergeChanges([send('1')], [received])).toEqual([send('1'), received]);
  // The simulation sees a deposit as an ordinary send. It must be matched by its coin, or the same
  // payment would be listed twice.
  const deposit = { ...send('1'), changeType: AssetChangeType.GauntletDeposit };
  expect(mergeChanges([deposit], [send('1')])).toEqual([deposit]);
  const fuji = {
    ...send('1', 'ETH_0xab' as CoinType),
    tokenType: TokenType.NFT,
    symbol: 'Fuji #7',
    nftId: '7',
  };
  // A simulation may not know which piece of a collection moves. Without an ID it counts as the
  // piece already listed; with the different ID 8 it is a second one.
  const unnumbered = { ...fuji, symbol: 'NFT', nftId: undefined };
  expect(mergeChanges([fuji], [unnumbered])).toEqual([fuji]);
  expect(mergeChanges([fuji], [{ ...unnumbered, nftId: '8' }])).toHaveLength(2);
});

test('a simulation neither changes an order nor removes any of it, and adds pictures and other tokens', () => {
  const gain = (amount: string) => ({ ...send(amount), changeType: AssetChangeType.Receive });
  const piece = { ...send('1', 'ETH_0xab' as CoinType), tokenType: TokenType.NFT, nftId: '7' };
  // The simulated piece has a symbol and a picture, but only the picture is taken over. The
  // simulated gain of 9 doesn't replace the 1 that the order states.
  const tried = [{ ...piece, symbol: 'Fuji', logoUrl: 'https://fuji.example/7.png' }, gain('9')];
  const pictured = { ...piece, logoUrl: 'https://fuji.example/7.png' };
  expect(mergeOrder([piece, gain('1')], tried)).toEqual([pictured, gain('1')]);
  // The price falls to nothing, or is set later.
  expect(mergeOrder([piece], tried)).toEqual([pictured]);
  const bid = { ...send('1', CoinType.ETH_USDC), inReturn: [gain('0.1')] };
  const other = send('5', CoinType.ETH_USDT);
  // Two equal bids stay two entries, and the simulated total of 2 is recognised as theirs. The
  // gain of 9 is left out, while the token that no bid mentions is added.
  expect(mergeOrder([bid, bid], [send('2', CoinType.ETH_USDC), gain('9'), other])).toEqual([bid, bid, other]);
});

test('what comes for one of several orders isn’t part of its amount, which becomes smaller until it fits', () => {
  const gain = { ...send('0.99'), symbol: 'ETH', changeType: AssetChangeType.Receive };
  const context = { walletInfoMap: {}, fiatSymbol: '$', shouldCheckBalance: false };
  // What comes in return gets a text of its own, so the amount has to equal that of the same
  // change without it.
  const item = mapAssetChangeItem({ ...send('1', CoinType.ETH_USDC), inReturn: [gain] }, context);
  expect(item.amountInfo).toEqual(mapAssetChangeItem(send('1', CoinType.ETH_USDC), context).amountInfo);
  // The unescaped dot after the plus sign accepts any one character there, such as a special
  // space.
  expect(item.inReturn).toMatch(/^\(\+.0.99 ETH\)$/);
});

test('a simulation without a result is no verdict', () => {
  // Without flags or a failure the result is undefined, so missing data can't appear as a low
  // risk.
  expect(UiTxRiskInfoMapper.fromTokenRiskInfo({})).toBeUndefined();
});

test('changing an allowance keeps the spender, and an NFT’s ID isn’t an allowance', () => {
  const { rawData } = SAMPLE_REQUESTS.Approval;
  // With 6 decimals, 1.5 becomes 1,500,000 units, which is 0x16e360.
  const { data = '' } = EvmApproveRawDataModifier.modifyApproveRawData(rawData, '1.5', 6);
  expect(ERC20DecodeUtils.decodeErc20Approve(data)).toEqual({ spender: SPENDER, value: '0x16e360' });
  const displayInfo = { approval: { spender: SPENDER, amount: '9' } };
  // If the request carries display information, its amount has to change along with the data, in
  // the unit that people read. Otherwise the screen and the call would disagree.
  expect(EvmApproveRawDataModifier.modifyApproveRawData({ ...rawData, displayInfo }, '1.5', 6)).toMatchObject(
    {
      displayInfo: { approval: { spender: SPENDER, amount: '1.5' } },
    },
  );
  const none = EvmApproveRawDataModifier.modifyApproveRawData(rawData, '0', 6);
  expect(none.data).toBe(ERC20EncodeUtils.encodeApprove(SPENDER, '0'));
  // Seven decimal places don't fit into six. Rounding would silently turn the allowance into 0, so
  // it throws.
  expect(() => EvmApproveRawDataModifier.modifyApproveRawData(rawData, '0.0000001', 6)).toThrow();
  // In an ERC-721 approval the number is the token's ID, and changing it would approve another
  // piece. `toBe` demands the very same object back.
  const nft = { ...rawData, tokenDetails: { standard: EthTokenStandard.ERC721 } };
  expect(EvmApproveRawDataModifier.modifyApproveRawData(nft, '1.5', 6)).toBe(nft);
});

test('with an earlier payment unconfirmed, the amount that can be spent now is shown', () => {
  // The error's second argument is the amount still available. The title is expected as a
  // translation key, but the content as finished text.
  expect(useErrorPopContent(new UtxoPendingError('', '0.5'), CoinType.BTC)).toMatchObject({
    title: 'sendError_pending_title',
    messageContent: `${i18n.t('tx_btc_double_spend_str')}\n\n${i18n.t('tx_des_available_balance', { amount: '0.5' })}`,
  });
});

test('a contract’s reason to fail can’t pass for words of the wallet', () => {
  // The closing quotation mark tries to end the quotation early, and the blank line to start a
  // paragraph of its own. The mark has to become an apostrophe and the line breaks one space, so
  // all of it stays inside the quotation.
  const reason = 'paused”\n\nYour wallet has to be repaired.';
  expect(useErrorPopContent(new TransactionWouldFailError(reason), CoinType.ETH).messageContent).toBe(
    "This transaction would fail: “paused' Your wallet has to be repaired.”",
  );
});

test('amounts in a call are read from the call itself, whatever the simulation says', async () => {
  const wallet = createSampleWallet();
  const ask = (data: string) => ({ ...SAMPLE_REQUESTS.Approval.rawData, data });
  // Raising an allowance has to be treated as an approval, with the spender and the number taken
  // from the call. 1500000 is in the token's smallest units, not yet divided by its decimals.
  const higher = ask(calls.encodeFunctionData('increaseAllowance', [SPENDER, 1_500_000]));
  expect(wallet.getUiDisplayType(higher)).toBe('Approve');
  expect(wallet.getTokenApproveSpenderAddress(higher)).toBe(SPENDER);
  expect(wallet.getDisplayApproveAmount(higher)).toBe('1500000');

  // The same kind of call stays opaque when sent to the swap's contract above. Here the target is
  // the USDC token, whose 6 decimals are known, so 2,000,000 units read as 2 USDC.
  const taken = ask(calls.encodeFunctionData('transferFrom', [SENDER, SPENDER, 2_000_000]));
  const moved = await wallet.readMovedAssets({ coinType: CoinType.ETH, rawData: taken });
  expect(moved).toMatchObject({ assetChanges: [{ symbol: 'USDC', amount: '2' }], isOpaque: false });
});
