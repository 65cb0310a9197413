/**
 * WalletConnect: connections to applications on other devices, using the real client, and payments by a shop's link.
 */
import { randomUUID } from 'node:crypto';
import { SignClient } from '@walletconnect/sign-client';
import type { SessionTypes } from '@walletconnect/types';
import { formatEther, Interface, verifyMessage } from 'ethers';
import type { Page } from 'playwright-core';
import { afterAll, expect, inject, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { MINUTE } from '@/utils/time';
import {
  askNode,
  delayBlock,
  etherOf,
  type FundedPhone,
  newAddress,
  openFundedWallet,
  USDT,
  usdtOf,
} from './support/ethereum';
import {
  closeAlert,
  closeBrowser,
  goBack,
  openPhone,
  openTab,
  pressButton,
  pressInSheet,
  pressTwice,
  putAway,
  takeUp,
} from './support/phone';
import { picture } from './support/picture';
import { addSetUpCard, pressCard, readQuestion } from './support/setUpCard';
import { confirm, confirmButton, lockWithPassword, unlockWithPassword } from './support/softwareWallet';
import { queryDatabase, readKeychain } from './support/storage';

afterAll(closeBrowser);

/**
 * Only what is needed to encode an allowance. The test uses it to give one without the wallet.
 */
const erc20 = new Interface(['function approve(address spender, uint256 value)']);
/**
 * In lower case, because the node returns addresses that way and a test compares them as text.
 */
const SHOP = newAddress().toLowerCase();
/**
 * The shop's account for the payment links. It may already hold money from other tests, so these
 * compare its balance before and after.
 */
const CAFE = '0x000000000000000000000000000000000000c0fe';

/** The real clients send statistics and look up websites, which fails here. */
async function openWallet(ether: string): Promise<FundedPhone> {
  const phone = await openFundedWallet(ether);
  await phone.context.route(/walletconnect\.(org|com)/, route => route.abort());
  return phone;
}

/**
 * The site's side of a connection. It runs in the test's own process and meets the wallet at the
 * test services' relay, so requests and answers take the same way as between two devices.
 */
async function openDapp() {
  const client = await SignClient.init({
    projectId: 'dexter',
    // Otherwise, all clients in a process share one connection to the relay, and get each other's responses.
    customStoragePrefix: randomUUID(),
    relayUrl: `${inject('servicesUrl').replace('http', 'ws')}/relay`,
    telemetryEnabled: false,
    logger: 'silent',
    metadata: { name: 'Dexter Swap', description: '', url: 'https://dexter.example', icons: [] },
  });
  // The networks are optional in the proposal, so the wallet may approve it with fewer of them
  // than the site has asked for.
  const propose = async (chains = ['eip155:1', 'eip155:56']) => {
    const { uri = '', approval } = await client.connect({
      optionalNamespaces: {
        eip155: {
          chains,
          methods: ['personal_sign', 'eth_sendTransaction', 'wallet_switchEthereumChain'],
          events: ['chainChanged'],
        },
      },
    });
    // The client drops an approval if nobody waits for it yet.
    const approved = approval();
    // Some proposals are rejected before the test looks at the result, which Node.js would report
    // as an unhandled rejection. Whoever awaits `approved` still gets the error.
    approved.catch(() => {});
    return { uri, approved };
  };
  // A refusal becomes a text instead of an error, so tests compare it like any other result, and a
  // request that nobody awaits can't fail the run. Most tests start a request without awaiting it,
  // since it ends only after somebody has confirmed or rejected it in the wallet.
  const ask = (topic: string, method: string, params: unknown[], chainId = 'eip155:1') =>
    client.request<string>({ topic, chainId, request: { method, params } }).then(
      result => result,
      error => `refused: ${error.message}`,
    );
  /**
   * Common libraries begin on a site's first network. Where the session begins with another one, they ask for it, and never
   * notice that it was allowed. After “User rejected”, they give up. Resolves to the network on which the site begins.
   */
  const begin = async ({ topic, namespaces }: SessionTypes.Struct, wanted: string): Promise<string> => {
    // An account is written as network and address: "eip155:1:0xab…" gives "eip155:1". The first
    // account decides where the session begins.
    const current = namespaces.eip155?.accounts[0]?.split(':', 2).join(':') ?? '';
    if (current === wanted) return current;
    // The request takes the number in hexadecimal: "eip155:8453" becomes "0x2105".
    const chainId = `0x${Number(wanted.split(':')[1]).toString(16)}`;
    const answer = await ask(topic, 'wallet_switchEthereumChain', [{ chainId }], current);
    // Never resolves, like the site that doesn't notice the change. A test in which the wallet
    // allows the switch thus runs into its time limit.
    if (!answer.startsWith('refused')) await new Promise(() => {});
    // Any other refusal lets the site go on with the network it has.
    if (/user rejected/i.test(answer)) throw new Error(answer);
    return current;
  };
  return { client, propose, ask, begin };
}

async function scan(page: Page, text: string): Promise<void> {
  // Codes are entered as text, which replaces the camera in these tests.
  const field = page.getByTestId('scan_text').last();
  await field.fill(text);
  // Buttons ignore a second press within a moment, but codes are read faster than that.
  await field.press('Enter');
}

/** Logs, events and unencrypted storage must not contain the keys. */
async function expectNoKey({ page, services, console: lines }: FundedPhone, uri: string): Promise<void> {
  const kept = await page.evaluate(() => JSON.stringify(localStorage));
  const told = JSON.stringify([kept, lines, await services.requests()]);
  // The link carries the key that encrypts the pairing's messages as `symKey`. Only its value is
  // searched for, so a log may still mention the rest of the link.
  expect(told).not.toContain(/symKey=(\w+)/.exec(uri)?.[1]);
}

const openScanner = (page: Page) => page.getByTestId('marketplace_walletconnect').click();

// One session is used from beginning to end, so the steps depend on each other: the networks added
// on the way stay, and the disconnection has to come last.
test('a dApp connects, gets a signature and a payment, changes the chain, cancels a request, and is disconnected', async () => {
  const phone = await openWallet('1');
  const { page, address } = phone;
  const dapp = await openDapp();
  await openTab(page, 'Explore');
  await openScanner(page);
  // A usual web address is no connection code. The scanner stays open after the message, as the
  // next code is entered without opening it again.
  await scan(page, 'https://dexter.example');
  await page.getByText(/This isn’t a WalletConnect code/).waitFor();
  await picture(page, 'wc-scan');

  const first = await dapp.propose();
  await scan(page, first.uri);
  await page.getByText('This site wants to connect to your wallet.').waitFor();
  // Anybody can write this into a client.
  await page.getByText('Says it’s dexter.example').waitFor();
  await picture(page, 'wc-main');
  // Opens the choice of addresses and confirms it unchanged, so both proposed networks are
  // expected in the session below.
  await page.getByTestId('walletConnect_edit').click();
  await picture(page, 'wc-addresses');
  await page.getByTestId('walletConnect_confirm_addresses').click();
  await page.getByTestId('walletConnect_connect').click();
  // Settles only after "Connect" was pressed, so it can't be awaited any earlier.
  const { topic, namespaces } = await first.approved;
  // Compared in lower case, since capitals in an Ethereum address are only a checksum and don't
  // change the account.
  expect(namespaces.eip155?.accounts.map(account => account.toLowerCase())).toEqual([
    `eip155:1:${address.toLowerCase()}`,
    `eip155:56:${address.toLowerCase()}`,
  ]);
  await page.getByText('Connected', { exact: true }).waitFor();
  await picture(page, 'wc-session');

  // While a phone sleeps, the relay drops its connection, and nobody tells it.
  const connection = page.waitForEvent('websocket').then(socket => socket.waitForEvent('framereceived'));
  // The listener above is set up before the phone is put away, because the new connection may open
  // before `takeUp` has returned.
  await putAway(page);
  await takeUp(page);
  // Waits for a received message, not just an open socket: the wallet must really be talking to
  // the relay before the site asks for something.
  await connection;

  // The message is "hello" in hexadecimal. The wallet has to show it as text, so that the person
  // can read what is signed.
  const signature = dapp.ask(topic, 'personal_sign', ['0x68656c6c6f', address]);
  await page.getByText('hello').waitFor();
  await picture(page, 'wc-sign');
  await confirm(page);
  // Recovers the signer's address from the signature. A signature of another text or by another
  // key would give a different address.
  expect(verifyMessage('hello', await signature)).toBe(address);
  await page.getByTestId('tx_send_done_btn').click();

  // The wallet can't tell what this call data does, so it has to warn instead of showing a usual
  // payment.
  const opaque = dapp.ask(topic, 'eth_sendTransaction', [{ from: address, to: SHOP, data: '0x12345678' }]);
  await page.getByText(/Confirm only if you trust whoever is asking/).waitFor();
  // Collects every text that mentions the site. As a set, repeated ones count once, and a single
  // mention without "Says it's" would make the sets differ.
  const named = await page.getByText('dexter.example').allTextContents();
  expect(new Set(named)).toEqual(new Set(['Says it’s dexter.example']));
  await picture(page, 'wc-opaque');
  await pressButton(page, 'Reject');
  expect(await opaque).toMatch(/refused/);

  // The value is 10^16 wei in hexadecimal, which is 0.01 ether.
  const payment = dapp.ask(topic, 'eth_sendTransaction', [
    { from: address, to: SHOP, value: '0x2386f26fc10000' },
  ]);
  await confirm(page);
  // The site gets the transaction's hash. The node is asked for it, to see what was really sent
  // and not only what the wallet showed.
  const { value, to } = await askNode<{ value: string; to: string }>(
    phone,
    'eth_getTransactionByHash',
    await payment,
  );
  expect([BigInt(value), to]).toEqual([10n ** 16n, SHOP]);
  await page.getByTestId('tx_send_done_btn').click();

  // The address isn't the wallet's. The request is refused although nobody presses anything on the
  // page.
  expect(await dapp.ask(topic, 'personal_sign', ['0x68', SHOP])).toMatch(/refused: .*not been authorized/);

  // 0x89 is 137, the number of Polygon, which wasn't among the networks of the proposal.
  const switched = dapp.ask(topic, 'wallet_switchEthereumChain', [{ chainId: '0x89' }]);
  await page.getByText('Use Polygon too?').waitFor();
  await picture(page, 'wc-switch');
  await pressButton(page, 'Allow');
  expect(await switched).toBe('');
  const chains = ['eip155:1', 'eip155:56', 'eip155:137'];
  // Read from the site's copy of the session: the new network must have reached it, and come after
  // the two it already had.
  expect(dapp.client.session.get(topic).namespaces.eip155?.chains).toEqual(chains);

  // The person isn't kept busy with what the wallet can't do.
  for (let turn = 0; turn < 5; turn += 1) {
    // A transaction without a recipient creates a contract. The wallet refuses it by itself and
    // only tells the person.
    const contract = dapp.ask(topic, 'eth_sendTransaction', [{ from: address, data: '0x60' }]);
    await page.getByText(/wants to create a contract/).waitFor();
    if (!turn) await picture(page, 'wc-contract');
    expect(await contract).toMatch(/refused/);
    // Closed in each turn, so that the next turn waits for a new alert and doesn't find the last
    // one.
    await closeAlert(page, /wants to create a contract/);
  }
  // The sixth in a row. After five such alerts, the site is refused without another one.
  expect(await dapp.ask(topic, 'eth_sendTransaction', [{ from: address, data: '0x60' }])).toMatch(/Too many/);

  // Requests expire after a quarter of an hour.
  void dapp.ask(topic, 'eth_sendTransaction', [{ from: address, to: SHOP, value: '0x1' }]);
  // The limit above doesn't block what the wallet can do: a usual payment from the same site is
  // still shown.
  await confirmButton(page).waitFor();
  // Replaces the page's clock by the time since it was loaded, plus an offset. Only `Date.now`
  // jumps, while timers go on at their usual speed.
  const setClock = (late: number) =>
    page.evaluate(late => {
      Date.now = () => performance.timeOrigin + performance.now() + late;
    }, late);
  // 901 seconds are one more than a quarter of an hour, so the open request is just over its time.
  await setClock(901_000);
  await confirmButton(page).waitFor({ state: 'detached' });
  await setClock(0);

  await page.getByTestId('walletConnect_disconnect').click();
  // The site must be told of the end. It drops the session once the wallet's message has come
  // through the relay, hence the polling.
  await expect.poll(() => dapp.client.session.keys).toEqual([]);

  await expectNoKey(phone, first.uri);
  expect(phone.errors).toEqual([]);
  await phone.close();
});

test('after a restart, the dApp is told that its connection has ended, also while the wallet is locked and the network comes later', async () => {
  const phone = await openWallet('1');
  const { page, address } = phone;
  const dapp = await openDapp();
  // Sets a password, so that the wallet is locked after the reload further down.
  await lockWithPassword(page);
  await goBack(page);
  await openTab(page, 'Explore');
  await openScanner(page);
  const first = await dapp.propose();
  await scan(page, first.uri);
  await page.getByTestId('walletConnect_connect').click();
  const { topic } = await first.approved;
  await page.getByText('Connected', { exact: true }).waitFor();
  // Waits until the session is stored. If the page were reloaded before, the restarted wallet
  // wouldn't know which connection to end.
  await expect.poll(() => readKeychain(page, 'walletConnect')).toContain(topic);
  let isOnline = false;
  // Decides anew for each connection the wallet tries: closed at first, passed on to the relay
  // once `isOnline` is set. It must be in place before the reload, when the first attempt is made.
  await phone.context.routeWebSocket(/\/relay/, socket => {
    if (isOnline) socket.connectToServer();
    else void socket.close();
  });
  await page.reload();
  // Asked while the wallet starts. The request has to wait at the relay, as the wallet can't
  // connect yet.
  const late = dapp.ask(topic, 'personal_sign', ['0x68', address]);
  await page.getByTestId('unlock_title').waitFor();
  // Leaves time for attempts to fail, so that the wallet must try again by itself later.
  await page.waitForTimeout(1000);
  isOnline = true;
  // The password is entered only further down, so this answer comes from a wallet that is still
  // locked.
  expect(await late).toMatch(/refused: User disconnected/);
  await expect.poll(() => dapp.client.session.keys).toEqual([]);
  await unlockWithPassword(page);
  await openTab(page, 'Explore');
  await openScanner(page);
  const second = await dapp.propose();
  await scan(page, second.uri);
  await page.getByText('This site wants to connect to your wallet.').waitFor();
  // Whoever doesn't wait for the dApp can leave, which rejects its request.
  await phone.context.setOffline(true);
  await page.getByTestId('walletConnect_connect').click();
  // The approval can't get out without a network, so the page is still waiting for the site when
  // it is left.
  await pressButton(page, 'Cancel');
  await phone.context.setOffline(false);
  // The rejection may only get through after the network is back. The site must get it, and not
  // the approval that was pressed before.
  await expect(second.approved).rejects.toThrow(/reject/i);

  // A site that begins on a chain whose key isn't in the wallet yet.
  await openScanner(page);
  // The first network is one for which this wallet has no coin, while the second is Ethereum,
  // which it has.
  const third = await dapp.propose(['eip155:14', 'eip155:1']);
  await scan(page, third.uri);
  await page.getByText(/isn’t in your wallet/).waitFor();
  await picture(page, 'wc-new-chains');
  await page.getByTestId('walletConnect_reject').click();
  await expect(third.approved).rejects.toThrow(/reject/i);

  await expectNoKey(phone, second.uri);
  expect(phone.errors).toEqual([]);
  await phone.close();
});

test('a site gets all of its networks, begins on its first one, and signs there, though only ether is in the wallet', async () => {
  const phone = await openWallet('1');
  const { page, address } = phone;
  const dapp = await openDapp();
  // Does everything from the proposal to the approved session. The order of the networks is kept,
  // because a site wants to begin on its first one.
  const connect = async (...chains: string[]) => {
    const { uri, approved } = await dapp.propose(chains);
    await openTab(page, 'Explore');
    await openScanner(page);
    await scan(page, uri);
    await page.getByTestId('walletConnect_connect').click();
    return await approved;
  };
  const chains = [8453, 1, 42161, 10, 137, 56, 59144].map(chainId => `eip155:${chainId}`);
  const session = await connect(...chains);
  // The same address on each network, and in the order of the proposal: `begin` looks at the first
  // account only.
  expect(session.namespaces.eip155?.accounts).toEqual(chains.map(chain => `${chain}:${address}`));
  // Returns at once if the session begins on Base. If it began elsewhere, the site would have to
  // ask for a switch.
  const first = await dapp.begin(session, 'eip155:8453');
  expect(first).toBe('eip155:8453');
  const hint = page.getByText(/^Keep this page open/);
  await hint.waitFor();
  await picture(page, 'wc-networks');
  // In sight, however many networks there are.
  expect((await hint.boundingBox())?.y).toBeLessThan(200);

  // Each row is an array with one column, so `flat` turns the result into a plain list of coin
  // types.
  const readCoins = async () =>
    (await queryDatabase(page, 'SELECT coinType FROM Wallet WHERE enabled ORDER BY coinType')).flat();
  const before = await readCoins();
  expect(await dapp.ask(session.topic, 'personal_sign', ['0x68', SHOP], first)).toMatch(
    /not been authorized/,
  );
  // Base is a network of the session, but a refused request must not add its coin to the wallet.
  expect(await readCoins()).toEqual(before);
  // The wallet's first ether is on Ethereum and can't be spent on Base, so the payment needs money
  // there too.
  await phone.services.fund({ chain: 'BASE', address, amount: '1' });
  const payment = dapp.ask(
    session.topic,
    'eth_sendTransaction',
    [{ from: address, to: SHOP, value: '0x2386f26fc10000' }],
    first,
  );
  await confirm(page);
  expect(await payment).toMatch(/^0x/);
  await page.getByTestId('tx_send_done_btn').click();
  // Paying on the network adds its coin. The expected list is sorted as text, to fit the order in
  // which the database returns the coin types.
  await expect.poll(readCoins).toEqual([...before, CoinType.BASE].sort());
  await page.getByTestId('walletConnect_disconnect').click();

  // The wallet doesn't know its first network.
  const other = await connect('eip155:7777777', 'eip155:1');
  // The session has only Ethereum, so the site asks for its own network. The wallet must refuse in
  // other words than "User rejected": with those, `begin` would throw and the site would give up.
  expect(await dapp.begin(other, 'eip155:7777777')).toBe('eip155:1');
  await closeAlert(page, /network 7777777, which isn’t in this wallet yet/);
  expect(phone.errors).toEqual([]);
  await phone.close();
});

/**
 * Creates a bill at the test's payment service and returns its link. The amount is in dollar
 * cents, so 1250 is $12.50. The minutes until the price ends may be a fraction: 0.3 are 18
 * seconds.
 */
async function createPayment(cents: number, minutes = 15): Promise<string> {
  const reply = await fetch(`${inject('servicesUrl')}/payments/v1/merchant/payment`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ cents, minutes }),
  });
  return ((await reply.json()) as { gatewayUrl: string }).gatewayUrl;
}

/** Resolves to what the shop wants in ether: its smallest unit, and as the payment service tells it. */
async function scanBill(page: Page, link: string): Promise<bigint> {
  // Starts to listen before the link is entered, or a quick answer could be missed.
  const answer = page.waitForResponse(
    response => /\/options\b/.test(response.url()) && response.request().method() === 'POST',
  );
  await scan(page, link);
  const { options } = (await (await answer).json()) as {
    options: { amount: { unit: string; value: string } }[];
  };
  // The unit stands for ether on Ethereum: network 1, and coin 60 in the SLIP-44 list. The value
  // stays a `bigint`, as amounts in wei are too large for exact numbers. Without such an option,
  // the price is 0.
  return BigInt(options.find(({ amount }) => amount.unit === 'caip19/eip155:1/slip44:60')?.amount.value ?? 0);
}

test('a payment link is paid once, also after double presses and lost replies', async () => {
  const phone = await openWallet('1');
  const { page, services, address } = phone;
  // The shop's account is the same in every run, so only the difference afterwards tells what was
  // paid.
  const before = await etherOf(phone, CAFE);
  await openTab(page, 'Explore');
  await openScanner(page);
  const link = await createPayment(1250);
  const price = await scanBill(page, link);
  await page.getByText('Corner Café').waitFor();
  await page.getByTestId(`pay_option_${CoinType.ETH}`).click();
  await picture(page, 'pay-options');
  // The price may have moved since the wallet has asked for it.
  await page.getByText(/ETH\s\(≈\s\$\s12\D(49|50|51)\)/).waitFor();
  // The payment can't be reported to the shop's service at first.
  await services.fail({ path: '/payments/v1/gateway', contains: 'results', status: 500 });
  // Two quick presses must open one confirmation and lead to one payment, which the transaction
  // count below proves.
  await pressTwice(page.getByTestId('pay_next'));
  await picture(page, 'pay-sign');
  await confirm(page);
  // The transaction is already sent at this point. Only the report to the payment service fails,
  // so the page mustn't offer to pay again.
  await page.getByTestId('tx_send_done_btn').click();
  await page.getByText(/hasn’t heard about your payment yet/).waitFor();
  await picture(page, 'pay-unconfirmed');
  await pressButton(page, 'Got it');
  await services.reset();
  // The same button now only repeats the report. No confirmation is asked for before "Paid"
  // appears.
  await page.getByTestId('pay_next').click();
  await page.getByText('Paid', { exact: true }).waitFor();
  await picture(page, 'pay-paid');
  expect((await etherOf(phone, CAFE)) - before).toBe(price);
  // The count of transactions sent from this address. One means that neither the second press nor
  // the repeated report has paid again.
  expect(await askNode<string>(phone, 'eth_getTransactionCount', address, 'latest')).toBe('0x1');
  await page.getByTestId('pay_done').click();

  // If the link is opened again, the user is told that it was paid, even if the service no longer says so.
  await services.fail({ path: '/payments/v1/gateway', status: 409 });
  // The service refuses everything now, so "Paid" can only come from what the wallet has stored
  // itself.
  await openScanner(page);
  await scan(page, link);
  await page.getByText('Paid', { exact: true }).waitFor();
  await page.getByTestId('pay_done').click();
  await services.reset();

  // With a coin that must be added first. It is signed, but not sent by the wallet.
  await openScanner(page);
  await scan(page, await createPayment(300));
  await page.getByTestId(`pay_add_${CoinType.SOL}`).click();
  await page.getByTestId(`pay_option_${CoinType.SOL}`).click();
  // The test doesn't know the address of the coin just added. The wallet has told it to the
  // payment service, so it is taken from the recorded requests: the last part of the latest
  // account that begins with "solana:".
  const asked = await services.requests('/payments');
  const accounts = asked.flatMap(({ body }) => (body as { accounts?: string[] }).accounts ?? []);
  const payer =
    accounts
      .findLast(account => account.startsWith('solana:'))
      ?.split(':')
      .at(-1) ?? '';
  await services.fund({ chain: 'SOL', address: payer, amount: '1' });
  await page.getByTestId('pay_next').click();
  await picture(page, 'pay-solana');
  await confirm(page);
  await page.getByText('Paid', { exact: true }).waitFor();
  await page.getByTestId('pay_done').click();

  // For this amount, the payer's details are required by law.
  await openScanner(page);
  await scan(page, await createPayment(60_000));
  await page.getByTestId(`pay_option_${CoinType.ETH}`).click();
  await page.getByTestId('pay_next').click();
  const form = page.frameLocator('iframe');
  // The form is still empty, so sending it must fail and leave it open for the name.
  await pressInSheet(page, 'Send');
  await closeAlert(page, /Check what it says/);
  await form.getByLabel('Name').fill('Ada');
  await picture(page, 'pay-information');
  // Fails once only. The wallet must show the same alert and keep the form, so that the second
  // press sends it without filling it in again.
  await page.route(/\/collected/, route => route.fulfill({ status: 500 }), { times: 1 });
  await pressInSheet(page, 'Send');
  await closeAlert(page, /Check what it says/);
  await pressInSheet(page, 'Send');
  await confirm(page);
  await page.getByTestId('tx_send_done_btn').click();
  await page.getByText('Paid', { exact: true }).waitFor();
  expect(phone.errors).toEqual([]);
  await phone.close();
});

/**
 * The Permit2 contract. Once a token's owner has given it an allowance, it can move the token by a
 * signed message, without a transaction from the owner.
 */
const PERMIT2 = '0x000000000022d473030f116ddee9f6b43ac78ba3';

test('a shop gets its price in USDT, once the allowance for it is in a block, and the last one has ended', async () => {
  const phone = await openFundedWallet('1', '100');
  const { page, address } = phone;
  // For a cheaper bill, which wasn't paid in the end.
  await askNode(phone, 'anvil_impersonateAccount', address);
  // USDT has six decimals, so this is 5 USDT, less than the bill of 12.5. The USDT contract
  // refuses to change an allowance that isn't zero into another one, so the wallet has to end this
  // one first.
  const data = erc20.encodeFunctionData('approve', [PERMIT2, 5_000_000]);
  await askNode(phone, 'eth_sendTransaction', { from: address, to: USDT, data });
  await phone.context.route(/walletconnect\.(org|com)/, route => route.abort());
  const before = await usdtOf(phone, CAFE);
  await openTab(page, 'Explore');
  await openScanner(page);
  await scan(page, await createPayment(1250));
  await page.getByTestId(`pay_add_${CoinType.ETH_USDT}`).click();
  await page.getByTestId(`pay_option_${CoinType.ETH_USDT}`).click();
  await page.getByTestId('pay_next').click();
  await page.getByText(/^With USDT/).waitFor();
  await picture(page, 'pay-usdt-end');
  // This confirmation ends the old allowance. The one after the checkbox gives the new one.
  await confirm(page);
  await page.getByTestId('tx_send_done_btn').click();
  // Holds back new blocks until the returned function is called, so the new allowance stays
  // pending as long as the test needs.
  const mine = await delayBlock(phone);
  await page.getByRole('checkbox').click();
  await picture(page, 'pay-usdt-allow');
  await confirm(page);
  await page.getByText(/The next step follows/).waitFor();
  await picture(page, 'pay-usdt-wait');
  await pressButton(page, 'Close');
  // Gives the wallet time to go on too early. `count` doesn't wait, so without the pause it would
  // prove nothing.
  await page.waitForTimeout(2000);
  expect(await confirmButton(page).count()).toBe(0);
  await mine();
  await confirmButton(page).waitFor();
  await picture(page, 'pay-usdt-sign');
  await confirm(page);
  await page.getByText('Paid', { exact: true }).waitFor();
  // $12.50 as USDT with six decimals. The payer keeps 87.5 of the 100.
  expect((await usdtOf(phone, CAFE)) - before).toBe(12_500_000n);
  expect(await usdtOf(phone, address)).toBe(87_500_000n);
  await page.getByTestId('tx_send_done_btn').click();
  await page.getByTestId('pay_done').click();

  // The same price again. The page is left while the allowance is in no block: it is given once.
  const link = await createPayment(1250);
  // Opens the same link each time, so the second call comes back to a payment that was already
  // begun.
  const payInUsdt = async () => {
    await openScanner(page);
    await scan(page, link);
    await page.getByTestId(`pay_option_${CoinType.ETH_USDT}`).click();
    await page.getByTestId('pay_next').click();
  };
  // The first bill has used up its allowance, so there is none to end here, and the checkbox for
  // the new one comes at once.
  await payInUsdt();
  await page.getByRole('checkbox').click();
  // Has to come before the confirmation, or the allowance could be in a block before the page is
  // left.
  const mineSecond = await delayBlock(phone);
  await confirm(page);
  await pressButton(page, 'Close');
  await goBack(page);
  await payInUsdt();
  // The wallet finds the pending allowance again and waits for it. If it had forgotten it, it
  // would ask for the checkbox once more.
  await page.getByText(/The next step follows/).waitFor();
  await mineSecond();
  await confirm(page);
  await page.getByText('Paid', { exact: true }).waitFor();
  // 100 less two bills of 12.5. The bills themselves are signed and not sent by the payer, so the
  // count below contains allowances only.
  expect(await usdtOf(phone, address)).toBe(75_000_000n);
  // The old allowance, its end, and one for each bill.
  expect(await askNode<string>(phone, 'eth_getTransactionCount', address, 'latest')).toBe('0x4');
  expect(phone.errors).toEqual([]);
  await phone.close();
});

test('a price that runs out while it is confirmed isn’t paid any more, and no new one is offered for an ended payment', async () => {
  const phone = await openWallet('1');
  const { page, address } = phone;
  await openTab(page, 'Explore');
  await openScanner(page);
  // The price lasts 18 seconds: enough to open the confirmation, which then stays open until the
  // time is over.
  await scan(page, await createPayment(1250, 0.3));
  await page.getByTestId(`pay_option_${CoinType.ETH}`).click();
  await page.getByTestId('pay_next').click();
  await page.getByText('Confirm transaction').waitFor();
  await page.getByText(/This price has expired/).waitFor();
  await picture(page, 'pay-expired');
  // The whole payment has ended together with its price, so asking for a new one must lead to an
  // explanation and not to another price.
  await pressButton(page, 'Get new price');
  await page.getByText(/The payment service ended this payment/).waitFor();
  await picture(page, 'pay-ended');
  await pressButton(page, 'Got it');
  await page.getByText('Corner Café').waitFor({ state: 'detached' });
  // No transaction has left this address, although the confirmation was already open.
  expect(await askNode<string>(phone, 'eth_getTransactionCount', address, 'latest')).toBe('0x0');
  expect(phone.errors).toEqual([]);
  await phone.close();
});

test('a payment that never left before its price ran out isn’t called sent, and nobody is told to tell the shop again', async () => {
  const phone = await openWallet('1');
  const { page, services, address } = phone;
  await openTab(page, 'Explore');
  await openScanner(page);
  // Taken next to the creation of a payment that lasts one minute, so that the test knows how long
  // to wait further down.
  const over = Date.now() + MINUTE;
  await scan(page, await createPayment(1250, 1));
  await page.getByTestId(`pay_option_${CoinType.ETH}`).click();
  // Only the sending of transactions fails. The wallet can still ask the node for anything else,
  // and so prepares and signs the payment as usual.
  await services.fail({ path: '/proxy', contains: 'eth_sendRawTransaction', status: 503 });
  await page.getByTestId('pay_next').click();
  await confirm(page);
  const retry = page.getByRole('button', { name: 'Try again', exact: true });
  await retry.waitFor();
  // Waits only for what is left of the minute, and not at all if the steps before took longer.
  await page.waitForTimeout(Math.max(0, over - Date.now()));
  await services.reset();
  // The network works again, but the price is over. Trying again must not send the signed payment
  // now, which the count of 0 at the end proves.
  await retry.click();
  await page.getByText(/The network doesn’t have this payment/).waitFor();
  await picture(page, 'pay-missing');
  await pressButton(page, 'Close');
  await page.getByText(/The payment service ended this payment/).waitFor();
  await picture(page, 'pay-unsent');
  // This text would make the person believe that the shop had money coming, while nothing was
  // sent.
  expect(await page.getByText(/has already sent/).count()).toBe(0);
  await pressButton(page, 'Got it');
  await page.getByText('Corner Café').waitFor({ state: 'detached' });
  expect(await askNode<string>(phone, 'eth_getTransactionCount', address, 'latest')).toBe('0x0');
  expect(phone.errors).toEqual([]);
  await phone.close();
});

test('a payment service that asks for too much gets no signature from a card; an honest one is paid', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page, services, context } = phone;
  await context.route(/walletconnect\.(org|com)/, route => route.abort());
  const { address } = await addSetUpCard(page, [
    { coinType: CoinType.ETH, name: 'Ethereum', symbol: 'ETH', decimals: 18 },
  ]);
  // Can only be funded now, because the address is known once the card is set up.
  await services.fund({ chain: 'ETH', address, amount: '2' });
  await page.reload();
  await openTab(page, 'Explore');
  /** Creates a new link each time, because the service's client caches its data. */
  const openLink = async (lie?: (price: string) => unknown[]) => {
    const link = await createPayment(1250);
    const path = `/payments/v1/gateway/payment/${new URL(link).searchParams.get('pid')}/fetch`;
    await openScanner(page);
    const price = await scanBill(page, link);
    // Replaces the service's answer for this one payment with the given actions. The path contains
    // the payment's ID, so the next link isn't affected. It is set after the scan, which still
    // needs the real price, and before the option is chosen.
    if (lie) await services.fail({ path, status: 200, body: { actions: lie(`0x${price.toString(16)}`) } });
    await page.getByTestId(`pay_option_${CoinType.ETH}`).click();
    await page.getByTestId('pay_next').click();
    return price;
  };

  const before = await etherOf(phone, CAFE);
  // Wraps a request the way the payment service sends it, so the lies differ from an honest answer
  // only in what they ask for.
  const ask = (method: string, ...params: unknown[]) => ({
    type: 'walletRpc',
    data: { chain_id: 'eip155:1', method, params },
  });
  const pay = (value: string, data = '0x') =>
    ask('eth_sendTransaction', { from: address, to: CAFE, value, data });
  // An allowance for USDT as typed data. It costs no transaction to sign, but has nothing to do
  // with the ether that was chosen.
  const permit = {
    types: { EIP712Domain: [], Permit: [{ name: 'value', type: 'uint256' }] },
    primaryType: 'Permit',
    domain: { chainId: 1, verifyingContract: USDT },
    message: { value: '1' },
  };
  // Each case differs from the chosen price in its own way: three payments instead of one, a fixed
  // 0.1 ether with call data, a call without any value, and a signature for USDT before the right
  // payment. The wallet must refuse each before the card is asked.
  for (const lie of [
    (price: string) => [pay(price), pay(price), pay(price)],
    () => [pay('0x16345785d8a0000', '0x00')],
    // Only the node can tell that it pays nothing.
    () => [pay('0x0', '0x69328dec')],
    (price: string) => [ask('eth_signTypedData_v4', address, JSON.stringify(permit)), pay(price)],
  ]) {
    await openLink(lie);
    await page.getByText(/asked for something other than what you chose/).waitFor();
    await picture(page, 'pay-lie');
    await pressButton(page, 'Got it');
    await goBack(page);
  }
  // Compared after all four cases, so not one of them may have paid anything.
  expect(await etherOf(phone, CAFE)).toBe(before);

  // Without a lie, the service's own answer is used, which shows that the wallet doesn't simply
  // refuse every payment.
  const price = await openLink();
  await confirm(page);
  // Read from the card's own question, before its button is pressed: it must name the exact price
  // in ether and the shop's address.
  expect(await readQuestion(page)).toEqual([`${formatEther(price)} ETH`, expect.stringMatching(/c0fe$/i)]);
  await pressCard(page, 'press');
  await page.getByTestId('tx_send_done_btn').click();
  await page.getByText('Paid', { exact: true }).waitFor();
  expect((await etherOf(phone, CAFE)) - before).toBe(price);
  expect(phone.errors).toEqual([]);
  await phone.close();
});
