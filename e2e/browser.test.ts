/**
 * Web applications in the built-in browser. They find the wallet by public standards, and only get what the user
 * allows.
 */
import { Keypair, PublicKey, SystemProgram, Transaction, type TransactionInstruction } from '@solana/web3.js';
import { findAssociatedTokenAddress, TOKEN_PROGRAM_ID } from 'coin-packages/solana/keys';
import type { Frame, Page } from 'playwright-core';
import { knownPhrase } from 'simulators/card/prepared';
import { startAnvil } from 'simulators/services/nodes/anvil';
import { afterAll, expect, inject, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { etherOf, openFundedWallet, USDT } from './support/ethereum';
import { awaitedLater, closeBrowser, openPhone, openTab, pressButton, pressTwice } from './support/phone';
import { picture } from './support/picture';
import { confirm, confirmButton, restoreWallet } from './support/softwareWallet';

afterAll(closeBrowser);

/**
 * The address that is paid. Its balance is compared before and after, and it also stands in for an
 * account that isn't the user's.
 */
const SHOP = '0x00000000000000000000000000000000005409ee';

/**
 * The frame is looked up at each use, so this still works after the site was reloaded or left for
 * another one.
 */
const site = (page: Page) => page.frameLocator('iframe');
/**
 * The test sites write what the wallet told them into an `output` element, so waiting for a text
 * there is waiting for the wallet's answer to the page.
 */
const said = (page: Page, text: string | RegExp) => site(page).locator('output').getByText(text).waitFor();

/** The page's own frame. Any page could do what the tests do in it. */
async function frameOf(page: Page, host: string): Promise<Frame> {
  // The frame only shows up once the site has begun to load. The host is matched at its beginning,
  // up to the dot, because the page isn't really served from the address that was typed. The frame
  // object stays valid when the site moves to another page.
  await expect.poll(() => page.frames().some(frame => frame.url().includes(`//${host}.`))).toBe(true);
  return page.frames().find(frame => frame.url().includes(`//${host}.`)) as Frame;
}

/**
 * The inner address has its own `?` and `&`. It is encoded as a whole, so that it stays a single
 * parameter of the link.
 */
const PAIRING = `quendalion://wc?uri=${encodeURIComponent('wc:7f6e@2?relay-protocol=irn&symKey=58')}`;
/**
 * The note with which the wallet answers such a link. Some tests wait for it, others check that it
 * stays away.
 */
const noPairing = (page: Page) => page.getByText(/^WalletConnect isn’t needed here/);
/** What those do who miss this wallet in a kit's first list. */
const chooseWalletConnect = (frame: Frame) =>
  frame.evaluate(link => {
    // The link is followed inside the site's frame, just as a button on the page would do it.
    location.href = link;
  }, PAIRING);

/**
 * The Explore tab has to be open before this is called. It doesn't wait for the site, so callers
 * wait for a text on it.
 */
async function openSite(page: Page, address: string): Promise<void> {
  await page.getByTestId('explore_search').click();
  await page.getByTestId('browser_search_input').fill(address);
  await picture(page, 'browser-search');
  await page.keyboard.press('Enter');
}

/**
 * Sends a request as the page would, and turns a refusal into a text such as "refused: 4100". The
 * code is read within the page, because an error that leaves `evaluate` keeps its message but not
 * its own fields. If the page is left meanwhile, the promise itself fails. A caller can keep the
 * promise, press the wallet's buttons and await the answer afterwards.
 */
const ask = (frame: Frame, method: string, params: unknown = []): Promise<unknown> =>
  awaitedLater(
    frame.evaluate(
      request =>
        window.ethereum?.request(request).then(
          result => result,
          error => `refused: ${error.code}`,
        ),
      { method, params },
    ),
  );

test('a site on Ethereum connects, signs, is paid and changes the network; tabs outlive a restart', async () => {
  // The wallet starts with 1 ether, which the site reads as "has 1.0 on chain 1" once it is
  // connected.
  const phone = await openFundedWallet('1');
  const { page, address } = phone;
  await openTab(page, 'Explore');
  await page.getByTestId('explore_search').waitFor();
  await picture(page, 'explore');
  // Whoever knows such an address can sign in as this person.
  await openSite(page, 'dexter.example/?ticket=of-this-person');
  await site(page).getByText('Found Quendalion').waitFor();
  await picture(page, 'browser');

  const dexter = await frameOf(page, 'dexter');
  // Before the user has agreed, a question for the accounts gives an empty list and no error.
  // Signing is refused with 4100, although the page names the right address.
  expect(await ask(dexter, 'eth_accounts')).toEqual([]);
  expect(await ask(dexter, 'personal_sign', ['0x68', address])).toBe('refused: 4100');
  await site(page).getByText('Connect a wallet').click();
  await picture(page, 'browser-connect');
  // Its second half falls on nothing that lies below.
  await pressTwice(page.getByTestId('browser_connect'));
  // The comparison ignores case, since the site may write the address without the capitals of its
  // checksum.
  await said(page, new RegExp(`#connect: ${address}`, 'i'));
  await site(page).getByText(`${address} has 1.0 on chain 1`).waitFor();

  await site(page).getByText('Sign a message').click();
  // The question must be open before the pairing link is followed, because the test wants to see
  // that the note doesn't appear on top of it.
  await confirmButton(page).waitFor();
  await picture(page, 'browser-sign');
  await chooseWalletConnect(dexter);
  await confirm(page);
  // It would have covered the site's name.
  expect(await noPairing(page).count()).toBe(0);
  // A signature has 65 bytes, so 130 hexadecimal digits.
  await said(page, /#sign: 0x[\da-f]{130}/);
  await page.getByTestId('tx_send_done_btn').click();
  await site(page).getByText('Sign an order').click();
  await confirm(page);
  await said(page, /#order: 0x[\da-f]{130}/);
  await page.getByTestId('tx_send_done_btn').click();
  // The balance is read before the payment and only the difference is checked, so coins the shop
  // already had don't matter.
  const before = await etherOf(phone, SHOP);
  await site(page).getByText('Pay 0.01').click();
  await confirm(page);
  await page.getByTestId('tx_send_done_btn').click();
  // The site says this once the payment is in a block. Only then can the shop's balance be read.
  await said(page, /#pay: 0x[\da-f]{64} is in block/);
  // 0.01 ether is 10^16 wei. The fee is paid by the sender, so the shop gets exactly this.
  expect((await etherOf(phone, SHOP)) - before).toBe(10n ** 16n);

  // What older sites ask: several things at once, and whether the wallet is open.
  const replies = await dexter.evaluate(async () => {
    const { ethereum } = window;
    // A wallet that says it is locked gives `undefined`, which makes the comparison below fail.
    if (!(await ethereum?._metamask.isUnlocked())) return undefined;
    const requests = ['eth_accounts', 'eth_sign'].map((method, id) => ({ id, method }));
    // The old interface takes a list and a callback. The callback's error is ignored, because each
    // reply carries its own result or error.
    const all = await new Promise(resolve => ethereum?.sendAsync(requests, (_error, told) => resolve(told)));
    return (all as { id: number; result?: unknown; error?: { code: number } }[]).map(
      ({ id, result, error }) => [id, result ?? error?.code],
    );
  });
  // The replies belong to the requests by their id. The refused `eth_sign` doesn't spoil the
  // answer to the other one.
  expect(replies).toEqual([
    [0, [address.toLowerCase()]],
    [1, -32004],
  ]);

  // Requests for another account, chain or method are refused.
  const other = { from: SHOP, to: SHOP, value: '0x1' };
  expect(await ask(dexter, 'eth_sendTransaction', [other])).toBe('refused: 4100');
  // The sender is right this time, but 0x89 is chain 137 while the site is on chain 1, hence
  // another code.
  expect(await ask(dexter, 'eth_sendTransaction', [{ ...other, from: address, chainId: '0x89' }])).toBe(
    'refused: 4901',
  );
  expect(await ask(dexter, 'eth_sign', [address, '0x68'])).toBe('refused: -32004');
  // 0x1e240 is 123456, a chain the wallet doesn't know, so there is nothing it could offer to add.
  expect(await ask(dexter, 'wallet_switchEthereumChain', [{ chainId: '0x1e240' }])).toBe('refused: 4902');

  // A chain that isn't in the wallet is offered first.
  await site(page).getByText('Go to Polygon').click();
  await page.getByText('Add Polygon to your wallet to use it here.').waitFor();
  await picture(page, 'browser-add-coin');
  await pressButton(page, 'Add');
  // 0x89 is 137 in hexadecimal, the chain that the site names in its own text next.
  await said(page, 'chainChanged: "0x89"');
  await site(page)
    .getByText(/has 0.0 on chain 137/)
    .waitFor();

  // Going to another page of the site and back must not lose the connection or the chosen chain.
  await site(page).getByText('How it works').click();
  await site(page).getByText('You sign, the chain does the rest.').waitFor();
  await pressButton(page, 'Previous page');
  await site(page)
    .getByText(/has 0.0 on chain 137/)
    .waitFor();
  // The whole app is restarted. The tab must come back with its site, the connection and chain
  // 137.
  await page.reload();
  await openTab(page, 'Explore');
  await page.getByTestId('explore_tabs').click();
  await picture(page, 'browser-tabs');
  await page.getByTestId('browser_tab_0').click();
  await site(page)
    .getByText(/has 0.0 on chain 137/)
    .waitFor();
  // The way forward was open before the restart, so the tab's history has to be kept too, not just
  // its current address.
  await pressButton(page, 'Next page');
  await site(page).getByText('You sign, the chain does the rest.').waitFor();

  // Searches the bodies of the requests that reached the simulated services. A request without a
  // body counts as empty.
  const isTold = async (text: string) =>
    (await phone.services.requests()).some(({ body }) => JSON.stringify(body ?? '').includes(text));
  // The report about the connected site has to arrive first. Checking for the ticket earlier would
  // prove nothing, as the report might still be on its way.
  await expect.poll(() => isTold('web3_browser_dapp_connected'), { timeout: 30_000 }).toBe(true);
  // The ticket was part of the address that was opened. It must not be in anything that was sent
  // to the services.
  expect(await isTold('of-this-person')).toBe(false);
  expect(phone.errors).toEqual([]);
  await phone.close();
});

test('a site made with a kit connects on a phone, and is told once when it gives up the account', async () => {
  // To a site that reads the user agent, this is the browser within a wallet app on an iPhone.
  const userAgent =
    'Mozilla/5.0 (iPhone; CPU iPhone OS 18_7 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Mobile/15E148 MetaMaskMobile';
  const phone = await openPhone(inject('appUrl'), { userAgent });
  const { page } = phone;
  await restoreWallet(page);
  await openTab(page, 'Explore');
  await openSite(page, 'dexter.example');
  await site(page).getByText('Found Quendalion').waitFor();
  const dexter = await frameOf(page, 'dexter');
  // No question is open here, so the note does appear, unlike in the test before.
  await chooseWalletConnect(dexter);
  await noPairing(page).waitFor();
  await picture(page, 'browser-no-pairing');
  // The note must not stand in the way: the site can still connect by itself afterwards.
  await site(page).getByText('Connect a wallet').click();
  await page.getByTestId('browser_connect').click();
  await said(page, /#connect: 0x/);

  // Some do so again when they hear of it.
  for (let count = 0; count < 2; count += 1)
    expect(await ask(dexter, 'wallet_revokePermissions', [{ eth_accounts: {} }])).toBe(null);
  // The permission was given up twice and both calls were answered, but the site may hear of it
  // just once. Without any match the result is null, which fails the check too.
  expect((await dexter.locator('output').textContent())?.match(/disconnect: .*"code":1000/g)).toHaveLength(1);
  expect(phone.errors).toEqual([]);
  await phone.close();
});

test('a site on Solana signs in, signs and is paid, through both of its interfaces', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page } = phone;
  await restoreWallet(page, knownPhrase);
  await openTab(page, 'Explore');
  await page.getByText('Jetstream').waitFor();
  await openSite(page, 'jetstream.example');
  await site(page).getByText('Found Quendalion').waitFor();

  await site(page).getByText('Sign in').click();
  // Solana isn't in this wallet yet, so it has to be added before the site can be connected.
  await pressButton(page, 'Add');
  await page.getByTestId('browser_connect').click();
  // The text names the host from which the page was really loaded, not the address that was typed.
  await page.getByText(/jetstream\.localhost:\d+ wants you to sign in/).waitFor();
  await picture(page, 'browser-sign-in');
  await confirm(page);
  // Solana signatures have 64 bytes, so 128 hexadecimal digits. The site also prints the text that
  // was signed.
  await said(page, /#sign-in: [\da-f]{128} .* wants you to sign in with your Solana account/);
  await page.getByTestId('tx_send_done_btn').click();
  await site(page).getByText('Sign a message').click();
  await confirm(page);
  await said(page, /#sign: [\da-f]{128}/);
  await page.getByTestId('tx_send_done_btn').click();
  await site(page).getByText('Pay 0.01 SOL').click();
  await picture(page, 'browser-sol-pay');
  await confirm(page);
  await page.getByTestId('tx_send_done_btn').click();
  await said(page, /#pay: [\da-f]{128}/);
  await site(page).getByText('Pay the old way').click();
  await picture(page, 'browser-sol-old');
  await confirm(page);
  // The site checks the signatures from the older interface itself and reports the result.
  await said(page, '#old: signatures hold: true');

  // The page may want another chain, or have an older account in mind.
  const jetstream = await frameOf(page, 'jetstream');
  // Asks the wallet through the standard interface, as a page would that has its own idea of chain
  // or account. It gives the text of the error. The transaction is a single byte and can't be read
  // as one, so the texts expected below show that the wallet checks chain and account first.
  const askWallet = (input: { chain?: string; address?: string }) =>
    jetstream.evaluate(async ({ chain, address }) => {
      type Run = (input: object) => Promise<unknown>;
      interface Found {
        accounts: { address: string }[];
        features: { 'solana:signTransaction': { signTransaction: Run } };
      }
      const wallets: Found[] = [];
      const register = (found: Found) => wallets.push(found);
      // The wallet answers this event by calling `register` at once, so `wallets` is filled by the
      // next line.
      dispatchEvent(new CustomEvent('wallet-standard:app-ready', { detail: { register } }));
      const [wallet] = wallets;
      // A given address replaces the wallet's own account with an object that merely looks like
      // one.
      const account = address ? { address } : wallet?.accounts[0];
      return wallet?.features['solana:signTransaction']
        .signTransaction({ account, chain, transaction: new Uint8Array([1]) })
        .catch((error: Error) => error.message);
    }, input);
  expect(await askWallet({ chain: 'solana:devnet' })).toMatch(/doesn't support solana:devnet/);
  // The chain is right in this second try, so only the account can be the reason for the refusal.
  const mainNetwork = 'solana:5eykt4UsFv8P8NJdTREpY1vzqKqZKvdp';
  // A valid address that certainly isn't the user's: that of the system program.
  const address = SystemProgram.programId.toBase58();
  expect(await askWallet({ chain: mainNetwork, address })).toMatch(/not been authorized/);
  await site(page).getByText('Sign a message').click();
  await confirmButton(page).waitFor();
  // The site has to learn of the refusal, or it would wait for an answer forever.
  await pressButton(page, 'Reject');
  await said(page, '#sign failed: User rejected');

  // It pays a friend, but would also let a stranger use the account later, so it can't be confirmed.
  const payer = new PublicKey((await jetstream.evaluate(() => String(window.solana?.publicKey))) ?? '');
  const pay = (fromPubkey: PublicKey, toPubkey: PublicKey, lamports: number) =>
    SystemProgram.transfer({ fromPubkey, toPubkey, lamports });
  // Each list of instructions becomes one transaction, and all of them are put to the user in one
  // question. The fee payer is the first key of the first instruction, so each list must begin
  // with an instruction whose first key pays, such as a transfer.
  const askAll = (...transactions: TransactionInstruction[][]) =>
    jetstream.evaluate(
      all => {
        // The call isn't awaited, so `evaluate` returns while the question is still open. The
        // tests reject these questions, and the refusal is swallowed here so that it doesn't end
        // up as an unhandled error.
        window.solana?.signBytes(all.map(bytes => new Uint8Array(bytes))).catch(() => {});
      },
      transactions.map(instructions => {
        const [first] = instructions[0]?.keys ?? [];
        const options = { feePayer: first?.pubkey, recentBlockhash: PublicKey.default.toBase58() };
        const transaction = new Transaction(options).add(...instructions);
        // Nobody has signed yet, so the check for signatures is turned off. The bytes go into the
        // page as plain numbers and become a `Uint8Array` again there.
        return [...transaction.serialize({ requireAllSignatures: false })];
      }),
    );
  const button = confirmButton(page);
  const [stranger, rich] = [Keypair.generate().publicKey, Keypair.generate().publicKey];
  // This hands the account over to another program, which could then dispose of what is in it.
  const giveAway = SystemProgram.assign({ accountPubkey: payer, programId: stranger });
  await askAll([pay(payer, stranger, 1_000_000), giveAway]);
  await page.getByText(/let someone else use your account/).waitFor();
  await picture(page, 'browser-sol-rights');
  // The harmless transfer in the same transaction must not hide the other instruction. The user
  // can only reject.
  expect(await button.isDisabled()).toBe(true);
  await pressButton(page, 'Reject');

  // The address that may take tokens later is displayed, and the user decides.
  const usdc = 'EPjFWdd5AufqSSqeM2qN1xzybapC8G4wEGGkZwyTDt1v';
  await phone.services.fund({ chain: 'SOL', tokenId: usdc, address: payer.toBase58(), amount: '50' });
  const tokens = findAssociatedTokenAddress(payer.toBase58(), usdc, TOKEN_PROGRAM_ID);
  // The order is the one the token program expects: the token account that changes, the address
  // that may take from it, and the owner, who signs.
  const keys = [tokens, stranger, payer].map((key, index) => ({
    pubkey: new PublicKey(key),
    isSigner: index === 2,
    isWritable: index === 0,
  }));
  const programId = new PublicKey(TOKEN_PROGRAM_ID);
  // The amount is written with its lowest byte first: 0x0f4240 is 1,000,000. With the 6 decimals
  // of USDC that is the 1 USDC named in the warning.
  const approve = { programId, keys, data: Buffer.from([4, 0x40, 0x42, 0x0f, 0, 0, 0, 0, 0]) };
  // The transfer of nothing to oneself comes first because `askAll` takes the fee payer from the
  // first key. With `approve` in front that would be the token account, which can't pay or sign.
  await askAll([pay(payer, payer, 0), approve]);
  await page.getByText(/could then take up to\s1\sUSDC\sat any time/).waitFor();
  await picture(page, 'browser-sol-allowance');
  // Unlike the handover above, this can be confirmed. The warning is there, but the button must
  // become usable.
  await expect.poll(() => button.isEnabled()).toBe(true);
  await pressButton(page, 'Reject');

  // Each of these can be sent alone. Receiving something in one doesn't hide what another one sends.
  await phone.services.fund({ chain: 'SOL', address: rich.toBase58(), amount: '2' });
  // One transaction pays 1 SOL to a stranger, the other brings 1 SOL from `rich`. Added up, they
  // would look as if they cost next to nothing.
  await askAll([pay(payer, stranger, 1_000_000_000)], [pay(rich, payer, 1_000_000_000)]);
  // 1 SOL and the fee of 5,000 lamports, 0.000005 SOL, for the one signature. A narrow space that
  // doesn't break stands after the minus.
  await page.getByText('−\u202f1.000005 SOL').waitFor();
  await page.getByText(/You could pay and get nothing for it/).waitFor();
  // A total would suggest that both transactions will go through together, so none may be
  // displayed.
  expect(await page.getByText('In total').count()).toBe(0);
  await picture(page, 'browser-sol-two');
  await pressButton(page, 'Reject');
  expect(phone.errors).toEqual([]);
  await phone.close();
});

test('a site on the XRP Ledger has a payment signed and submitted', async () => {
  const phone = await openFundedWallet('1');
  const { page, services } = phone;
  await openTab(page, 'Explore');
  await openSite(page, 'dexter.example');
  await page.getByTestId('browser_network').click();
  await picture(page, 'browser-networks');
  await page.getByRole('radio', { name: 'XRP' }).click();
  await pressButton(page, 'Add');
  await page.getByText('Added to your wallet').waitFor();
  const dexter = await frameOf(page, 'dexter');
  // The page's XRP interface may not be there right after the network was added, so it is polled.
  await expect.poll(() => dexter.evaluate(() => !!window.xrpl?.isQuendalion)).toBe(true);

  // The promise is kept and not awaited here: it is only fulfilled once the button on the next
  // line has been pressed.
  const connected = awaitedLater(dexter.evaluate(() => window.xrpl?.connect()));
  await page.getByTestId('browser_connect').click();
  const { address } = (await connected) ?? { address: '' };
  const shop = 'rN7n7otQDd6FczFgLdSqtcsAUxDkw6fzRH';
  // An account exists on the XRP Ledger only once it holds a reserve, so the shop needs coins just
  // as the payer does.
  for (const funded of [address, shop]) await services.fund({ chain: 'XRP', address: funded, amount: '50' });
  // The amount is in drops, a millionth of an XRP each, so 2.5 XRP are paid. A refusal becomes a
  // text, which would fail the comparison with the hash below.
  const paid = awaitedLater(
    dexter.evaluate(
      payment => window.xrpl?.signAndSubmit(payment).catch(error => `refused: ${error.message}`),
      {
        Destination: shop,
        Amount: '2500000',
        SourceTag: 20221212,
        DestinationTag: 7,
        Memos: [{ Memo: { MemoData: '6869' } }],
      },
    ),
  );
  await page.getByText('Confirm transaction').waitFor();
  await picture(page, 'browser-xrp-pay');
  await confirm(page);
  await page.getByTestId('tx_send_done_btn').click();
  expect(await paid).toEqual({ hash: expect.stringMatching(/^[\dA-F]{64}$/) });
  expect(phone.errors).toEqual([]);
  await phone.close();
});

test('a malicious site gets no signature, and a warning is shown', async () => {
  const phone = await openFundedWallet('1');
  const { page, address, services } = phone;
  await openTab(page, 'Explore');
  await openSite(page, 'free-coins.example');
  await page.getByRole('alert').getByText('Reported as a scam').waitFor();
  const thief = await frameOf(page, 'free-coins');
  // A granted request gives a list with one address, a refused one a number. As texts they can be
  // compared in a set, where two lists with the same address would count as different.
  const isAnswered = (answers: unknown[]) => answers.map(String);

  await chooseWalletConnect(thief);
  // A frame within the page asks on the page's behalf.
  await thief.evaluate(() => {
    // The message has the form of a request for the accounts, but it is sent from a frame within
    // the site and not by the site itself.
    const request = { kind: 'message', text: '{"messageId":1,"request":{"method":"eth_requestAccounts"}}' };
    const frame = document.createElement('iframe');
    frame.srcdoc = `<script>top.postMessage(${JSON.stringify(request)}, '*')</script>`;
    document.body.append(frame);
  });
  // Nothing visible happens when the message is ignored, so the test can only give the question a
  // second to appear.
  await page.waitForTimeout(1000);
  expect(await page.getByTestId('browser_connect').count()).toBe(0);
  // It would have covered the warning.
  expect(await noPairing(page).count()).toBe(0);

  // A hundred requests at once only open one question.
  const connections = awaitedLater(
    thief.evaluate(() =>
      Promise.all(
        Array.from({ length: 100 }, () =>
          window.ethereum?.request({ method: 'eth_requestAccounts' }).catch(error => error.code),
        ),
      ),
    ),
  );
  await page.getByTestId('browser_connect').waitFor();
  await picture(page, 'browser-phishing');
  await page.getByTestId('browser_connect').click();
  // One press answers all hundred requests, and each of them gets the same address.
  expect(new Set(isAnswered(await connections))).toEqual(new Set([address.toLowerCase()]));

  // If a page is left or reloaded while it asks, its question disappears. Until the next page has loaded, its name
  // isn't displayed above the old content.
  await services.fail({ path: '/pages/dexter', delay: 3000, times: 1 });
  // The site is first reloaded and then left for another one. The delay of three seconds belongs
  // to that other page, so there is time to look at the wallet while it loads.
  for (const leave of [
    'location.reload()',
    "location.href = location.href.replace('free-coins', 'dexter')",
  ]) {
    // The request ends in one of two ways: the wallet refuses it, or the page it was made in is
    // gone and `evaluate` itself fails. Both are accepted below.
    const asked = ask(thief, 'personal_sign', ['0x68', address]).catch(() => 'gone');
    await confirmButton(page).waitFor();
    await thief.evaluate(leave);
    await confirmButton(page).waitFor({ state: 'detached' });
    // The old content is still on display while the next page loads, so the address field must go
    // on naming the old site.
    expect(await page.getByTestId('browser_address').inputValue()).toContain('coins');
    expect(await asked).toMatch(/^(gone|refused: 4900)$/);
    // Waiting for the new content makes sure that the next round doesn't ask a page that is still
    // being replaced.
    await site(page).getByText('Found Quendalion').waitFor();
  }
  // The frame now holds the other site. It gets no accounts, although the one before it was
  // connected: the permission belongs to a site, not to the tab.
  expect(await ask(thief, 'eth_accounts')).toEqual([]);
  // Back on the first site, the connection given earlier still holds.
  await pressButton(page, 'Previous page');
  await site(page).getByText(`${address} has 1.0 on chain 1`).waitFor();

  const payment = { from: address, to: SHOP, value: '0x1' };
  const payments = awaitedLater(
    thief.evaluate(
      wanted =>
        Promise.all(
          Array.from({ length: 100 }, () =>
            window.ethereum
              ?.request({ method: 'eth_sendTransaction', params: [wanted] })
              .catch(error => error.code),
          ),
        ),
      payment,
    ),
  );
  // Of the hundred payments only five are put to the user, one after another. The others must be
  // refused without a press, or the requests below would never be settled.
  for (let count = 0; count < 5; count += 1) await pressButton(page, 'Reject');
  expect(new Set(await payments)).toEqual(new Set([4100, -32005]));
  // After so many requests, a further one is refused without a question.
  expect(await ask(thief, 'eth_sendTransaction', [payment])).toBe('refused: -32005');
  // The message has 2^20 bytes, about two million hexadecimal digits. It is refused with a code of
  // its own.
  expect(await ask(thief, 'personal_sign', [`0x${'61'.repeat(2 ** 20)}`, address])).toBe('refused: -32600');

  expect(phone.errors).toEqual([]);
  await phone.close();
});

test('a partner’s site opens after a note; it adds a network and a token, and is told when the account changes', async () => {
  const phone = await openFundedWallet('1');
  const { page, address } = phone;
  // The wallet gets a second Ethereum address here, so that the site can be switched to it later.
  await page.getByRole('button', { name: 'Receive' }).click();
  await page.getByTestId(`select_coin_${CoinType.ETH}`).last().click();
  await page.getByTestId('receive_address').last().click();
  await page.getByTestId('receive_add_address').click();
  await pressButton(page, 'Add');
  await page.getByRole('button', { name: 'Rename Ethereum 2' }).waitFor();
  await page.getByRole('radio').last().click();
  await page.getByTestId('done').last().click();
  await openTab(page, 'Explore');
  await page.getByTestId('marketplace_banner_view').waitFor();
  await picture(page, 'explore-banners');
  await page.getByTestId('explorer_evm_cross_bridge').click();
  await page.getByText('Another company runs this service').waitFor();
  await picture(page, 'explore-disclaimer');
  await page.getByRole('checkbox').click();
  // The tabs lie below this button.
  await pressTwice(page.getByTestId('explorer_go'));
  await site(page).getByText('Found Quendalion').waitFor();
  await picture(page, 'woofi');
  await site(page).getByText('Connect a wallet').click();
  await page.getByTestId('browser_connect').click();
  // The site is connected with the first address. The second one has to be chosen in the browser.
  await said(page, new RegExp(`#connect: ${address}`, 'i'));

  await page.getByTestId('browser_account').click();
  await picture(page, 'browser-accounts');
  // The radio buttons count from 0, so this is the second account.
  await page.getByRole('radio').nth(1).click();
  await said(page, /accountsChanged: \["0x[\da-f]{40}"\]/);
  const woofi = await frameOf(page, 'woofi');
  const [second] = (await ask(woofi, 'eth_accounts')) as string[];
  // After the change the site sees one account only, and it isn't the one it was connected with.
  expect(second).not.toBe(address.toLowerCase());
  // The earlier account was allowed before, but not any more once the user has switched.
  expect(await ask(woofi, 'personal_sign', ['0x68', address])).toBe('refused: 4100');

  // The promise is awaited only after the user has answered the question about the token.
  const token = ask(woofi, 'wallet_watchAsset', { type: 'ERC20', options: { address: USDT } });
  await page.getByText('Show USDT in your wallet?').waitFor();
  await picture(page, 'browser-token');
  await pressButton(page, 'Add');
  expect(await token).toBe(true);

  // 0x138a is 5002, the number with which the node below is started. The two have to be changed
  // together.
  const network = {
    chainId: '0x138a',
    chainName: 'Home',
    rpcUrls: [await startAnvil(5002, new Date())],
    nativeCurrency: { name: 'Home', symbol: 'HOM', decimals: 18 },
  };
  // The same network is requested twice. The user refuses it first, and that must not keep the
  // site from asking again.
  const refused = ask(woofi, 'wallet_addEthereumChain', [network]);
  await page.getByText('Add a network').last().waitFor();
  await picture(page, 'browser-network');
  await pressButton(page, 'Cancel');
  expect(await refused).toBe('refused: 4100');
  const added = ask(woofi, 'wallet_addEthereumChain', [network]);
  // Two steps follow each other: the network is allowed, and then its coin is added to the wallet.
  await pressButton(page, 'Allow');
  await page.getByText('Add Home to your wallet to use it here.').waitFor();
  await picture(page, 'browser-added');
  await pressButton(page, 'Add');
  // By the standard, `null` means that the network was added.
  expect(await added).toBe(null);
  // The site is on the new network right away, without a separate request to switch.
  expect(await ask(woofi, 'eth_chainId')).toBe('0x138a');
  // An answer here has to come from the site's own node, so the wallet really uses the address
  // that was given with the network.
  expect(await ask(woofi, 'eth_blockNumber')).toMatch(/^0x/);
  expect(phone.errors).toEqual([]);
  await phone.close();
});
