/** The preview of a request before a card signs it: its effects, and who benefits. */
import { Interface, parseUnits } from 'ethers';
import { THIEVES } from 'simulators/services/scan/known.table';
import { STRANGER_CODE } from 'simulators/services/scan/strangerCode';
import { afterAll, expect, inject, test } from 'vitest';
import { getTokenAddress } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { askNode, newAddress, openFundedWallet, USDT } from './support/ethereum';
import { closeBrowser, openPhone, pressButton } from './support/phone';
import { picture } from './support/picture';
import { addSetUpCard } from './support/setUpCard';

afterAll(closeBrowser);

/**
 * Both functions take a token address, so the two calls look alike except for the selector in
 * their first four bytes. What they do differs in the contract's code.
 */
const stranger = new Interface(['function trade(address token)', 'function claim(address token)']);
const erc20 = new Interface([
  'function approve(address spender, uint256 value)',
  'function increaseAllowance(address spender, uint256 value)',
]);

/** Opens a wallet on a card, with a balance and an allowance for an unknown contract. */
async function openRiskyWallet() {
  const phone = await openPhone(inject('appUrl'));
  const { page } = phone;
  const { address } = await addSetUpCard(page, [
    { coinType: CoinType.ETH, name: 'Ethereum', symbol: 'ETH', decimals: 18 },
    { coinType: CoinType.ETH_USDT, name: 'Tether USD', symbol: 'USDT', decimals: 6 },
  ]);
  await phone.services.fund({ chain: 'ETH', address, amount: '2' });
  await phone.services.fund({ chain: 'ETH', tokenId: USDT, address, amount: '900' });
  // A new address has no code, and a call to it would succeed without any effect. The contract's
  // code is therefore put there next.
  const contract = newAddress();
  await askNode(phone, 'anvil_setCode', contract, STRANGER_CODE);
  // Lets the node send from this address without its key. So the allowance can be set up without
  // asking the card.
  await askNode(phone, 'anvil_impersonateAccount', address);
  // 900 USDT are 900000000 units, the entire balance. That is what lets the contract take all of
  // it later.
  const data = erc20.encodeFunctionData('approve', [contract, parseUnits('900', 6)]);
  await askNode(phone, 'eth_sendTransaction', { from: address, to: USDT, data });
  await page.reload();
  await page.getByTestId('wallet_send_btn').waitFor();
  // Needed because the calls below use optional chaining: without askWallet they would do nothing,
  // and the tests would wait for a sheet that never comes.
  await page.waitForFunction(() => !!globalThis.askWallet);
  // Returns as soon as the request is made. The function in the page doesn't return the promise,
  // which settles only after the user has decided, so the test can go on to look at the sheet. The
  // request is passed as an argument, because code in the page can't see the test's variables.
  const ask = (to: string, callData: string, value = '0x0') =>
    page.evaluate(
      request => {
        // A rejected request is an expected end here, so the error is logged instead of staying
        // unhandled.
        globalThis
          .askWallet?.('eth_sendTransaction', [request])
          ?.catch((e: Error) => console.log('ASK error', String(e)));
      },
      { from: address, to, data: callData, value },
    );
  return { ...phone, address, contract, ask };
}

test('the simulation tells a trade from a theft that looks alike', async () => {
  const { page, address, contract, ask, close } = await openRiskyWallet();
  // The value is 10^17 wei, which is 0.1 Ether. The trade gives this away and gets 300 USDT for
  // it.
  await ask(contract, stranger.encodeFunctionData('trade', [USDT]), '0x16345785d8a0000');
  await page.getByText('+\u202f300 USDT').waitFor();
  await pressButton(page, 'Reject');

  // The same contract and the same argument, but nothing is paid, and the allowance set up before
  // lets it take the 900 USDT.
  await ask(contract, stranger.encodeFunctionData('claim', [USDT]));
  await page.getByText('This is a known scam').waitFor();
  // The sign is a real minus and not a hyphen.
  await page.getByText('−\u202f900 USDT').waitFor();
  await picture(page, 'trial-theft');
  await pressButton(page, 'Reject');

  // Adds 5 to whatever is allowed already, unlike approve, which replaces it. The sheet has to say
  // so, because 5 isn't the resulting total.
  const more = erc20.encodeFunctionData('increaseAllowance', [contract, parseUnits('5', 6)]);
  await ask(getTokenAddress(CoinType.ETH_USDC), more);
  await page.getByText('May spend, on top of its current approval').waitFor();
  await pressButton(page, 'Reject');

  // evaluate passes a single argument to the page, so owner and spender travel as a pair.
  await page.evaluate(
    ([owner, spender]) => {
      const field = (name: string, type: string) => ({ name, type });
      // A signed permit gives an allowance without a transaction by the owner. Here 5000000 units
      // are 5 USDT, and the spender is an address from the list of thieves.
      const permit = {
        domain: { name: 'Tether USD', chainId: 1 },
        primaryType: 'Permit',
        types: { Permit: [field('spender', 'address'), field('value', 'uint256')] },
        message: { spender, value: '5000000' },
      };
      // The typed data is passed as JSON text. The request is still open when the page closes, so
      // its failure is ignored.
      globalThis.askWallet?.('eth_signTypedData_v4', [owner, JSON.stringify(permit)]).catch(() => {});
    },
    [address, THIEVES[0]] as const,
  );
  await page.getByText('This address is known for theft').waitFor();
  await picture(page, 'trial-signature');
  await close();
});

// A simulation that fails must neither block the request nor let it pass without a word: there is
// a notice, and the button can be pressed.
test('without an answer from the simulation, the user decides', async () => {
  const { page, contract, ask, services, close } = await openRiskyWallet();
  // Slow, refusing, silent.
  for (const fault of [{ delay: 8000 }, { status: 403 }, { drop: true }]) {
    // Removes the fault of the previous round, which would otherwise still apply to the same path.
    await services.reset();
    await services.fail({ path: '/scan', ...fault });
    await ask(contract, stranger.encodeFunctionData('claim', [USDT]));
    const notice = page.getByText('We can’t tell what this would take');
    await notice.waitFor();
    // Named after the fault's first key: trial-delay, trial-status and trial-drop.
    await picture(page, `trial-${Object.keys(fault)[0]}`);
    const button = page.getByRole('button', { name: 'Confirm', exact: true }).last();
    // The button may be disabled while the simulation is awaited, so this polls until it is
    // released.
    await expect.poll(() => button.isDisabled()).toBe(false);
    await pressButton(page, 'Reject');
    // Otherwise the next round could find this notice and pass without one of its own.
    await notice.waitFor({ state: 'detached' });
  }
  await services.reset();
  // A single failure must not lead to the notice: the request is made once, so the warning can
  // appear only if the application asks the simulation again.
  await services.fail({ path: '/scan', status: 503, times: 1 });
  await ask(contract, stranger.encodeFunctionData('claim', [USDT]));
  await page.getByText('This is a known scam').waitFor();
  await close();
});

test('requests of a site known for theft are marked as dangerous', async () => {
  const { page, address, services, close } = await openFundedWallet('1');
  // Both lists are refused at first, and then slow.
  const blacklist = ['app.dexter.example'];
  // Used up after two requests. The slow answer set next then takes over, with the site on its
  // blacklist.
  await services.fail({ path: '/lists', status: 503, times: 2 });
  await services.fail({ path: '/lists', delay: 3000, status: 200, body: { blacklist } });
  await page.waitForFunction(() => !!globalThis.askWallet);
  // Signing a message moves no coins, so the warning has to come from the list and not from any
  // effect.
  await page.evaluate(signer => {
    globalThis.askWallet?.('personal_sign', ['0x68656c6c6f', signer]).catch(() => {});
  }, address);
  await page.getByText('Reported as a scam').waitFor();
  await close();
});
