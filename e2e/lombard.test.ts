/** Bitcoin that is staked with a partner, becomes LBTC on the real Ethereum node, and comes back. */
import { HDKey } from '@scure/bip32';
import { generateMnemonic, mnemonicToSeed } from '@scure/bip39';
import { wordlist } from '@scure/bip39/wordlists/english.js';
import { p2tr } from '@scure/btc-signer';
import { computeAddress } from 'ethers';
import type { LombardStep } from 'simulators/services/lombard/state';
import { afterAll, expect, inject, test } from 'vitest';
import { sign } from './support/owner';
import { closeBrowser, openPhone, openTab, pressButton, pressUntil, pullToRefresh } from './support/phone';
import { picture } from './support/picture';
import { confirm, confirmButton, restoreWallet, touchSensor } from './support/softwareWallet';

afterAll(closeBrowser);

test('Bitcoin is paid in once, listed until LBTC has arrived, and withdrawn', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page, services } = phone;
  const phrase = generateMnemonic(wordlist);
  const root = HDKey.fromMasterSeed(await mnemonicToSeed(phrase));
  // Both addresses are derived here from the phrase, independently of the application. They can
  // thus be funded before the wallet exists, and the balances only show if the application derives
  // the same ones.
  const keyAt = (path: string) => root.derive(path).publicKey ?? new Uint8Array();
  // A compressed public key has 33 bytes. Taproot takes only the 32 bytes of the x coordinate, so
  // the leading byte is cut off.
  const bitcoin = p2tr(keyAt("m/86'/0'/0'/0/0").slice(1)).address ?? '';
  const owner = computeAddress(`0x${Buffer.from(keyAt("m/44'/60'/0'/0/0")).toString('hex')}`);
  const receive = (amount: string) => services.fund({ chain: 'BTC', address: bitcoin, amount });
  await receive('0.1');
  await services.fund({ chain: 'ETH', address: owner, amount: '1' });

  // Installed before the wallet is restored, so that the timers the page starts from then on can
  // be moved forward.
  await page.clock.install();
  await restoreWallet(page, phrase);
  await openTab(page, 'Earn');
  await page.getByTestId('earn_product_BTC').click();
  await page.getByTestId('staking_add').last().click();
  await page.getByText(/^0\.000212\d*\sBTC$/).waitFor();
  await picture(page, 'btc-intro', true);
  await page.getByTestId('staking_intro_start').click();
  await page.getByTestId('staking_terms').click();
  // Bitcoin arrives while the forms are open.
  const receiveNow = async (amount: string, balance: RegExp) => {
    await receive(amount);
    await page.clock.fastForward(31_000);
    await page.getByText(balance).last().waitFor();
  };
  await receiveNow('0.2', /^0\.3\sBTC$/);
  await picture(page, 'btc-address', true);
  await page.getByTestId('staking_address_next').click();
  // What can't come back isn't taken, and what the way back costs is told before.
  await page.getByTestId('amount_text_input').last().fill('0.0002');
  // 0.0002 is below the minimum of 0.000212, so the form names the limit.
  await page.getByText(/The minimum is 0\.000212/).waitFor();
  await page.getByText('− 0.0001 LBTC').waitFor();
  await page.getByTestId('amount_text_input').last().fill('0.1');
  // The balance changes under an amount that has already been typed, and the form must carry on
  // with that amount.
  await receiveNow('0.2', /^0\.5\sBTC$/);
  await picture(page, 'btc-amount', true);
  await page.getByTestId('staking_confirm').click();
  await confirmButton(page).waitFor();
  await picture(page, 'btc-fee');
  await confirmButton(page).click();
  await touchSensor(page);
  // While the page is open, the partner takes the address out of use that Bitcoin would be sent to.
  await page.getByTestId('staking_confirm').filter({ hasText: 'Stake' }).waitFor();
  const addresses = '/lombard/api/v1/address/destination';
  // The answer counts as a success but has no address in it. It is set up only once the button
  // says "Stake" again, or requests of the step before could use up the two failures. After two of
  // them the address is answered normally.
  await services.fail({ path: addresses, status: 200, body: {}, times: 2 });
  await page.getByTestId('staking_confirm').filter({ hasText: 'Stake' }).click();
  const confirmation = confirmButton(page);
  // Without an address the button changes from "Stake" to "Authorise", and a second signature is
  // needed before Bitcoin can be paid.
  await pressUntil(page.getByTestId('staking_confirm').filter({ hasText: 'Authorise' }), confirmation);
  await picture(page, 'btc-destination');
  await confirmButton(page).click();
  await touchSensor(page);
  await page.getByTestId('staking_confirm').filter({ hasText: 'Stake' }).click();
  // Where LBTC arrives, by its name. The signature's sheet may still be closing.
  const payment = page.getByRole('dialog', { name: 'Confirm transaction' });
  await payment.getByText('Ethereum 1', { exact: true }).waitFor();
  await picture(page, 'btc-pay');
  await sign(page);
  await page.getByRole('dialog', { name: 'Staked' }).waitFor({ state: 'hidden' });
  await page.getByText('Sent', { exact: true }).waitFor();
  await picture(page, 'btc-sent');

  // Takes the partner's side through the given steps in order and refreshes once at the end, so
  // the page sees only the state after the last step.
  const pass = async (...steps: LombardStep['step'][]) => {
    for (const step of steps) await services.passLombardStep({ address: owner, step });
    await pullToRefresh(page);
  };
  await pass('see', 'notarise');
  await page.getByText('Waiting for LBTC').waitFor();
  await picture(page, 'btc-see', true);
  await pass('report');
  await page.getByTestId('btc_claim').waitFor();
  await picture(page, 'btc-report', true);
  // LBTC doesn't arrive by itself after the report: it is claimed with a transaction of its own,
  // which the owner signs.
  await page.getByTestId('btc_claim').click();
  await pressButton(page, 'Claim LBTC');
  await picture(page, 'btc-mint');
  await sign(page);
  await page.getByText('Earning', { exact: true }).waitFor();
  await picture(page, 'btc-staked', true);

  // The way back costs more than there is.
  const toNode = `${services.url}/proxy/web3/1/submission`;
  // Replaces only the gas estimate; other calls go on to the node. 0x77359400 is 2,000,000,000
  // gas, which costs 2 ETH even at 1 gwei, and the owner was given 1 ETH. The id is repeated
  // because JSON-RPC matches answers to requests by it.
  await page.route(toNode, route => {
    const { id, method } = route.request().postDataJSON();
    if (method !== 'eth_estimateGas') return route.fallback();
    return route.fulfill({ json: { jsonrpc: '2.0', id, result: '0x77359400' } });
  });
  // 0.1 BTC was paid in, so 0.00019961 went on the way. Taking back 0.05 leaves the rest staked.
  await page.getByText('0.09980039 LBTC').click();
  await page.getByTestId('btc_unstake').click();
  await page.getByTestId('amount_text_input').last().fill('0.05');
  await page.getByText('Receive ETH').click();
  await page.getByTestId('receive_copy').click();
  await services.fund({ chain: 'ETH', address: owner, amount: '1000' });
  // The real estimate has to be back before the clock moves, so that the next refresh sees both
  // the new ETH and a normal fee. Only then does the request for ETH disappear.
  await page.unroute(toNode);
  await page.getByTestId('done').click();
  await page.clock.fastForward(31_000);
  await page.getByText('Receive ETH').waitFor({ state: 'detached' });
  await picture(page, 'btc-unstake', true);
  await page.getByTestId('unstake_next').click();
  await confirmButton(page).waitFor();
  await picture(page, 'btc-redeem');
  await sign(page);
  await page.getByText('On its way back').waitFor();
  await picture(page, 'btc-leaving');
  await pass('payOut');
  await page.getByText('On its way back').waitFor({ state: 'detached' });

  // The payment is sent, but the response is lost. The amount is still displayed as pending.
  await page.getByTestId('staking_add').last().click();
  await page.getByTestId('staking_intro_start').click();
  await page.getByTestId('staking_terms').click();
  await page.getByTestId('staking_address_next').click();
  await page.getByTestId('amount_text_input').last().fill('0.2');
  // The first rule loses the answer to the payment itself, once. The second drops the queries for
  // transactions, so the wallet can't find out that way either and has to say that it doesn't
  // know.
  await services.fail({ path: '/', contains: 'mutation sendTx', dropAnswer: true, times: 1 });
  await services.fail({ path: '/', contains: 'txs {', drop: true });
  await page.getByTestId('staking_confirm').filter({ hasText: 'Stake' }).click();
  await confirm(page);
  await page.getByText('We can’t tell if it was sent').waitFor();
  await pressButton(page, 'Close');
  await pressButton(page, 'Back');
  await pressButton(page, 'Back');
  await page.getByText('Sent', { exact: true }).waitFor();
  await picture(page, 'btc-unclear');
  // The partner does see the payment, which proves that it was sent, and then refuses it. The
  // entry must change from "Sent" to the refusal.
  await pass('see', 'refuse');
  await page.getByText('The partner couldn’t process this payment.').waitFor();
  await picture(page, 'btc-refused', true);
  // The lost answers and the refusal are situations that the application handles, so they must not
  // show up as errors.
  expect(phone.errors).toEqual([]);
  await phone.close();
});
