/** Requests of web applications: signed as displayed, rejected if the user says so, and never mixed up. */
import { Interface, parseUnits, verifyMessage, verifyTypedData } from 'ethers';
import type { Page } from 'playwright-core';
import { afterAll, expect, test } from 'vitest';
import { toAddressLines } from '@/ui/names/addressGroups';
import { askNode, etherOf, type FundedPhone, newAddress, openFundedWallet, USDT } from './support/ethereum';
import { awaitedLater, closeBrowser, pressButton, shownText } from './support/phone';
import { confirmButton, touchSensor } from './support/softwareWallet';

// The browser is shared by these tests and closed once. Wallets aren't shared: each test opens a
// funded one and closes it at its end, so the transaction counts and balances that it checks start
// afresh.
afterAll(closeBrowser);

const erc20 = new Interface(['function approve(address spender, uint256 value)']);

/** Sends a request. The result is read later. */
const ask = (page: Page, method: string, ...params: unknown[]) =>
  awaitedLater(
    page.evaluate(
      ([name, values]) =>
        (globalThis.askWallet as NonNullable<typeof globalThis.askWallet>)(name, values).catch(
          error => `refused: ${error.name}`,
        ),
      [method, params] as const,
    ),
  );

/**
 * The wallet shows addresses in groups, so a search for the unbroken address wouldn't find them.
 */
const inGroups = (address: string) => toAddressLines(address).join(' ');

/**
 * Returns after the touch, without waiting for a result. The caller awaits the promise from `ask`
 * or a text on the page.
 */
async function confirm(page: Page): Promise<void> {
  await confirmButton(page).click();
  await touchSensor(page);
}

/**
 * This is the nonce of the address. With `pending`, a transaction that was broadcast but not mined
 * yet counts too, so a second payment can't hide by being slow.
 */
const transactionsOf = async (phone: FundedPhone) =>
  Number(await askNode<string>(phone, 'eth_getTransactionCount', phone.address, 'pending'));

test('a message and typed data are signed as they were shown', async () => {
  const phone = await openFundedWallet('1');
  const { page, address } = phone;
  const message = 'I am the owner of this address.';
  // `personal_sign` takes the message first, as hex of its UTF-8 bytes, and then the address.
  // `eth_signTypedData_v4` below takes them the other way round.
  const signature = ask(page, 'personal_sign', `0x${Buffer.from(message).toString('hex')}`, address);
  await page.getByText(message).waitFor();
  await confirm(page);
  // The signer is recovered from the signature and the original text, so a signature of anything
  // other than what was shown gives another address.
  expect(verifyMessage(message, await signature)).toBe(address);
  await page.getByTestId('tx_send_done_btn').click();

  const domain = { name: 'Dexter', version: '1', chainId: 1, verifyingContract: USDT };
  const types = { Order: [{ name: 'price', type: 'uint256' }] };
  const order = { price: '1234567' };
  // The request has to describe `EIP712Domain` itself. ethers derives that type from the domain
  // and wouldn't accept it among `types`, which is why it is added here and left out of the check
  // below.
  const typedSignature = ask(page, 'eth_signTypedData_v4', address, {
    domain,
    types: {
      EIP712Domain: [
        { name: 'name', type: 'string' },
        { name: 'version', type: 'string' },
        { name: 'chainId', type: 'uint256' },
        { name: 'verifyingContract', type: 'address' },
      ],
      ...types,
    },
    primaryType: 'Order',
    message: order,
  });
  await page.getByText('1234567').first().waitFor();
  await confirm(page);
  expect(verifyTypedData(domain, types, order, await typedSignature)).toBe(address);
  // Signatures alone use no nonce. A count of 1 would mean that something was broadcast.
  expect(await transactionsOf(phone)).toBe(0);
  await phone.close();
});

test('an approval is sent with the allowance that the user has set', async () => {
  const phone = await openFundedWallet('1');
  const { page, address } = phone;
  const spender = newAddress();
  // The largest uint256, which the wallet shows as "Unlimited" and not as a number.
  const unlimited = erc20.encodeFunctionData('approve', [spender, 2n ** 256n - 1n]);
  const sent = ask(page, 'eth_sendTransaction', { from: address, to: USDT, data: unlimited, value: '0x0' });
  await page.getByText('Unlimited').first().waitFor();
  const allow = async (amount: string) => {
    await page.getByRole('button', { name: 'May spend: Edit' }).click();
    await page.getByRole('textbox').last().fill(amount);
    await page.getByTestId('apply_allowance').click();
  };
  // A 1 with 30 zeros has 31 digits. It tests the layout and is replaced by 25 before anything is
  // signed.
  await allow(`1${'0'.repeat(30)}`);
  const huge = page.getByText('000,000,000 USDT').last();
  await huge.waitFor();
  // Compares the right edge of the amount with that of the element around it. Without a parent,
  // the edge counts as 0 and the check fails.
  const [end, edge] = await huge.evaluate(text =>
    [text, text.parentElement].map(each => each?.getBoundingClientRect().right),
  );
  expect(end).toBeLessThanOrEqual(edge ?? 0);
  await allow('25');
  await page.getByText('25 USDT').first().waitFor();
  await page.getByText('I understand that these tokens can be spent').click();
  await confirm(page);
  // `ask` turns a refusal into a text, so this line passes even then. The allowance read from the
  // contract below is what proves the approval.
  await sent;
  const data = new Interface([
    'function allowance(address owner, address spender) view returns (uint256)',
  ]).encodeFunctionData('allowance', [address, spender]);
  // USDT has 6 decimals, so 25 is 25000000 on the chain. The unlimited value of the request must
  // not arrive there.
  expect(BigInt(await askNode<string>(phone, 'eth_call', { to: USDT, data }, 'latest'))).toBe(
    parseUnits('25', 6),
  );
  await phone.close();
});

test('a request cancelled at any step sends nothing, and a second one isn’t confirmed in place of the first', async () => {
  const phone = await openFundedWallet('1');
  const { page, address } = phone;
  const send = (to: string, value: string) =>
    ask(page, 'eth_sendTransaction', { from: address, to, value, data: '0x' });

  // The value is 10^17 wei, or 0.1 ETH, which the wallet could afford. So the user's choice is
  // what stops it.
  const rejected = send(newAddress(), '0x16345785d8a0000');
  await pressButton(page, 'Reject');
  expect(await rejected).toBe('refused: DappRequestRejectedError');

  const canceled = send(newAddress(), '0x16345785d8a0000');
  await pressButton(page, 'Confirm');
  // Cancelling the confirmation leads back to the request, which is still open and needs its own
  // rejection before the page gets an answer.
  await page.getByRole('dialog').getByRole('button', { name: 'Cancel' }).last().click();
  await pressButton(page, 'Reject');
  expect(await canceled).toBe('refused: DappRequestRejectedError');
  expect(await transactionsOf(phone)).toBe(0);

  // The second request waits until the user has decided about the first.
  const [first, second] = [newAddress(), newAddress()];
  const refused = send(first, '0x16345785d8a0000');
  // The first request must be on display before the second is sent, or their order wouldn't be
  // certain.
  await page.getByText(inGroups(first)).first().waitFor();
  const answered = send(second, '0x2386f26fc10000');
  await pressButton(page, 'Reject');
  expect(await refused).toBe('refused: DappRequestRejectedError');
  await page.getByText(inGroups(second)).first().waitFor();
  // A press that was meant for the first request has no effect.
  await page.waitForTimeout(600);
  await confirm(page);
  await answered;
  // The second request carries 10^16 wei, a tenth of the first, so the amounts also tell which of
  // the two was paid.
  expect([await etherOf(phone, first), await etherOf(phone, second)]).toEqual([0n, 10n ** 16n]);
  expect(await transactionsOf(phone)).toBe(1);
  await phone.close();
});

test('a service’s transactions are signed one after the other, until the user leaves', async () => {
  const phone = await openFundedWallet('1');
  const { page, address } = phone;
  const recipients = [newAddress(), newAddress()];
  const payInTurn = () =>
    awaitedLater(
      page.evaluate(
        transactions => (globalThis.payInTurn as NonNullable<typeof globalThis.payInTurn>)(transactions),
        recipients.map(to => ({ from: address, to, value: '0x2386f26fc10000' })),
      ),
    );
  const balances = () => Promise.all(recipients.map(recipient => etherOf(phone, recipient)));

  // Leaving at the first transaction resolves with an empty list instead of an error, and neither
  // recipient gets anything.
  const left = payInTurn();
  await pressButton(page, 'Cancel');
  expect(await left).toEqual([]);
  expect(await balances()).toEqual([0n, 0n]);

  const sent = payInTurn();
  for (const recipient of recipients) {
    // Waiting for the recipient checks the order too: the second address may appear only after the
    // first payment is confirmed and its result closed.
    await page.getByText(inGroups(recipient)).first().waitFor();
    await confirm(page);
    await page.getByTestId('tx_send_done_btn').click();
  }
  expect(await sent).toHaveLength(2);
  expect(await balances()).toEqual([10n ** 16n, 10n ** 16n]);
  await phone.close();
});

test.each([
  ['the node is back at once', false],
  ['the node stays away for a while', true],
])('a reply that is lost after the broadcast causes no second payment: %s', async (_name, staysAway) => {
  const phone = await openFundedWallet('1');
  const { page, address } = phone;
  const recipient = newAddress();
  const sent = ask(page, 'eth_sendTransaction', {
    from: address,
    to: recipient,
    value: '0x16345785d8a0000',
    data: '0x',
  });
  await page.getByText(inGroups(recipient)).first().waitFor();
  const path = '/proxy/';
  // The node gets the transaction, but its reply is dropped. This happens once, so a second
  // broadcast would be answered and would show up in the count.
  await phone.services.fail({ path, contains: 'eth_sendRawTransaction', dropAnswer: true, times: 1 });
  // When the node stays away, looking up the transaction by hash or receipt fails as well, so the
  // wallet can't find out what became of it.
  for (const contains of staysAway ? ['eth_getTransactionByHash', 'eth_getTransactionReceipt'] : [])
    await phone.services.fail({ path, contains, status: 404, times: 99 });
  await confirm(page);
  if (staysAway) {
    await page.getByText('We can’t tell if it was sent').waitFor();
    // The payment has already reached the node while the wallet is in doubt. "Try again" must
    // therefore find it and not make another.
    expect(await transactionsOf(phone)).toBe(1);
    await phone.services.reset();
    await pressButton(page, 'Try again');
  }
  await page.getByTestId('tx_send_done_btn').waitFor();
  expect(await sent).toMatch(/^0x[\da-f]{64}$/);
  expect(await transactionsOf(phone)).toBe(1);
  // 10^17 wei is the requested 0.1 ETH, paid once. A second payment would make it 2 × 10^17.
  expect(await etherOf(phone, recipient)).toBe(10n ** 17n);
  await phone.close();
});

test.each([
  ['more than there is', 'insufficient funds for transfer', 'This moves more than the address has'],
  [
    'what its contract refuses',
    'execution reverted: paused',
    'This transaction would fail: “execution reverted: paused”',
  ],
])(
  'a request for %s explains why it can’t be confirmed, without blaming the network',
  async (_name, message, words) => {
    const phone = await openFundedWallet('1');
    const { page, address } = phone;
    // Status 200 with a JSON-RPC error means that the node was reached and has said no. That is
    // why the wallet must show the reason and not a network problem.
    await phone.services.fail({
      path: '/proxy/',
      contains: 'eth_estimateGas',
      status: 200,
      body: { jsonrpc: '2.0', id: 1, error: { code: 3, message } },
    });
    // The value is 5 ETH and the wallet holds 1. In both rows, the prepared error decides which
    // words appear.
    const asked = ask(page, 'eth_sendTransaction', {
      from: address,
      to: newAddress(),
      value: '0x4563918244f40000',
    });
    await page.getByText(words).waitFor();
    await pressButton(page, 'Got it');
    // Closing the explanation must not make the request confirmable.
    expect(await page.getByRole('button', { name: 'Confirm', exact: true }).last().isDisabled()).toBe(true);
    await pressButton(page, 'Reject');
    expect(await asked).toContain('refused');
    await phone.close();
  },
);

test('while the node is down, a request can’t be confirmed, and the reason is shown', async () => {
  const phone = await openFundedWallet('1');
  const { page, address } = phone;
  // Unlike the prepared errors above, this fails whatever is asked of the node, whichever method
  // it is.
  await phone.services.fail({ path: '/proxy/', status: 503 });
  const asked = ask(page, 'eth_sendTransaction', {
    from: address,
    to: newAddress(),
    value: '0x1',
    data: '0x',
  });
  await shownText(page, 'Got it').click();
  expect(await page.getByRole('button', { name: 'Confirm', exact: true }).last().isDisabled()).toBe(true);
  await pressButton(page, 'Reject');
  expect(await asked).toContain('refused');
  await phone.close();
});
