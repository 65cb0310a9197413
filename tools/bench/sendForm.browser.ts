/**
 * The time from "Next" in the send form until the transfer can be confirmed, compared to the time that the node needs
 * for the same requests.
 */
import { HDNodeWallet } from 'ethers';
import { routes } from 'simulators/services/routes';
import { startServices } from 'simulators/services/server';
import { getTokenAddress } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { addCoins } from '../../e2e/support/fullWallet';
import { closeBrowser, openPhone } from '../../e2e/support/phone';
import { restoreWallet } from '../../e2e/support/softwareWallet';
import { changeDatabase } from '../../e2e/support/storage';
import { buildWeb } from '../webBuild';
import { serveFolder } from '../webServer';
import { median, print } from './measure';

const RUNS = 7;
/** Response time of a phone's network, added to every request. It makes requests visible that wait for each other. */
const LATENCY_MS = 300;
const NODE = '/proxy/';

const services = await startServices(routes);
const application = await serveFolder(buildWeb({ simulators: true }));
const phone = await openPhone(application.url, { servicesUrl: services.url });
const { page } = phone;

const { address, mnemonic } = HDNodeWallet.createRandom();
const usdt = getTokenAddress(CoinType.ETH_USDT);
await phone.services.fund({ chain: 'ETH', address, amount: '5' });
await phone.services.fund({ chain: 'ETH', tokenId: usdt, address, amount: '500' });
await restoreWallet(page, mnemonic?.phrase);
await page.getByTestId('wallet_send_btn').waitFor();
await changeDatabase(page, database =>
  addCoins(database, [
    { coinType: CoinType.ETH_USDT, name: 'Tether', symbol: 'USDT', decimals: 6, balance: '500', address },
  ]),
);

/**
 * First measures the time from the press until the confirm button is enabled. Then, from the same page, the time until
 * the node has answered the same requests, sent all at once.
 */
const pressNext = () =>
  page.evaluate(async node => {
    const find = (testId: string) => [...document.querySelectorAll(`[data-testid="${testId}"]`)].at(-1);
    const isReady = () => {
      const button = find('cmm_btn_confirm_transaction');
      return !!button && button.getAttribute('aria-disabled') !== 'true';
    };
    const ask = window.fetch;
    const answered: Parameters<typeof fetch>[] = [];
    window.fetch = async (...question) => {
      const reply = await ask(...question);
      if (String(question[0]).includes(node)) answered.push(question);
      return reply;
    };
    const pressed = performance.now();
    (find('cmm_btn_next_step') as HTMLElement).click();
    while (!isReady()) await new Promise(resolve => requestAnimationFrame(resolve));
    const measured = performance.now() - pressed;
    window.fetch = ask;

    const questions = [...answered];
    // Waits until the requests of the confirmation screen itself are done.
    await new Promise(resolve => setTimeout(resolve, 1000));
    const asked = performance.now();
    await Promise.all(questions.map(async question => (await ask(...question)).text()));
    return { measured, against: performance.now() - asked, questions: questions.length };
  }, NODE);

async function measure(name: string, coinType: CoinType) {
  await page.goto(application.url);
  await page.getByTestId('wallet_send_btn').click();
  await page.getByTestId(`select_coin_${coinType}`).click();
  await page.getByTestId('address_text_input').last().fill(HDNodeWallet.createRandom().address);
  await page.getByTestId('amount_text_input').last().fill('1.25');
  await phone.services.fail({ path: NODE, delay: LATENCY_MS });
  const runs: Awaited<ReturnType<typeof pressNext>>[] = [];
  for (let run = 0; run < RUNS; run++) {
    // The form's own questions are answered by then, and no button drops the press as a second one.
    await page.waitForTimeout(1000);
    runs.push(await pressNext());
    await page.getByRole('button', { name: 'Cancel', exact: true }).last().click();
  }
  await phone.services.reset();
  const middle = (figure: 'measured' | 'against' | 'questions') => median(runs.map(run => run[figure]));
  return {
    what: `${name}, ${middle('questions')} questions`,
    measured: middle('measured'),
    against: middle('against'),
    aim: 1.3,
  };
}

const ether = await measure('Ether', CoinType.ETH);
const token = await measure('A token', CoinType.ETH_USDT);
print(`From "Next" to a transfer that can be confirmed, ${LATENCY_MS} ms away from the node`, [ether, token]);
await closeBrowser();
process.exit(0);
