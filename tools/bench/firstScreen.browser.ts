/** The time until the first screen, compared to a page with a single word in the same framework. */
import { routes } from 'simulators/services/routes';
import { startServices } from 'simulators/services/server';
import { closeBrowser, openPhone, type Phone } from '../../e2e/support/phone';
import { buildWeb } from '../webBuild';
import { serveFolder } from '../webServer';
import { fillPhone } from './fullPhone';
import { median, print } from './measure';

const RUNS = 25;
const WARM_UP = 3;
const WALLETS = 300;
const TRANSACTIONS = 20_000;

const services = await startServices(routes);
const bare = await serveFolder(buildWeb({ simulators: true, bare: true }));
const application = await serveFolder(buildWeb({ simulators: true }));

/** Milliseconds from the navigation to a text on the page. */
async function timeTo({ page }: Phone, url: string, text: string): Promise<number> {
  // The other pages, and this one's last visit, still have work that would count here.
  await page.waitForTimeout(1000);
  await page.goto(url, { waitUntil: 'commit' });
  // The page reads the clock itself: a second question would wait behind whatever it does next.
  const time = await page.waitForFunction(
    wanted => document.getElementById('root')?.textContent?.includes(wanted) && performance.now(),
    text,
    { polling: 'raf' },
  );
  return (await time.jsonValue()) as number;
}

const phones = await Promise.all(
  [bare, application, application].map(({ url }) => openPhone(url, { servicesUrl: services.url })),
);
const [barePhone, emptyPhone, fullPhone] = phones as [Phone, Phone, Phone];
// Console messages are sent to the tool that drives the browser. Real users don't wait for that.
for (const { context } of phones) {
  await context.addInitScript(
    'for (const level in console) if (/debug|log|info|warn/.test(level)) console[level] = () => {}',
  );
}
await fillPhone(fullPhone, { tokens: WALLETS, transactions: TRANSACTIONS });

const times: number[][] = [[], [], []];
// The browser caches a script's compiled code from the second or third visit on.
for (let run = -WARM_UP; run < RUNS; run++) {
  if (run === 0) for (const list of times) list.length = 0;
  times[0]?.push(await timeTo(barePhone, bare.url, 'Ready'));
  times[1]?.push(await timeTo(emptyPhone, application.url, 'Your keys.'));
  times[2]?.push(await timeTo(fullPhone, application.url, 'Total assets'));
}
const [bareTime = 0, emptyTime = 0, fullTime = 0] = times.map(median);
print('First screen', [
  { what: 'With nothing stored, against a bare page', measured: emptyTime, against: bareTime, aim: 1.6 },
  {
    what: `With ${WALLETS} wallets of 10 addresses and ${TRANSACTIONS} transactions`,
    measured: fullTime,
    against: bareTime,
    aim: 3.5,
  },
]);
await closeBrowser();
process.exit(0);
