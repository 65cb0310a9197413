/** The work until the first screen, compared to a page with a single word in the same framework. */
import { routes } from 'simulators/services/routes';
import { startServices } from 'simulators/services/server';
import { closeBrowser, openPhone, type Phone } from '../../e2e/support/phone';
import { buildWeb } from '../webBuild';
import { serveFolder } from '../webServer';
import { fillPhone } from './fullPhone';
import { median, print } from './measure';
import { isTask, openTrace, silence } from './trace';

const RUNS = 25;
const WARM_UP = 3;
const WALLETS = 300;
const TRANSACTIONS = 20_000;

const services = await startServices(routes);
const bare = await serveFolder(buildWeb({ simulators: true, bare: true }));
const application = await serveFolder(buildWeb({ simulators: true }));

const phones = await Promise.all(
  [bare, application, application].map(({ url }) => openPhone(url, { servicesUrl: services.url })),
);
const [barePhone, emptyPhone, fullPhone] = phones as [Phone, Phone, Phone];
const trace = await openTrace(barePhone.context.browser());

/** The milliseconds that the page's thread works until a text stands there. */
async function workUntil({ page }: Phone, url: string): Promise<number> {
  // The other pages, and this one's last visit, still have work that would count here.
  await page.waitForTimeout(1000);
  const { mark, own } = await trace('shown', async () => {
    await page.goto(url, { waitUntil: 'commit' });
    await page.waitForFunction(() => performance.getEntriesByName('shown').length);
  });
  const tasks = own.filter(event => isTask(event) && event.ts <= mark.ts);
  return tasks.reduce((sum, { tdur = 0 }) => sum + tdur, 0) / 1000;
}

/** The page notes by itself when the text is there: a question from outside would wait behind whatever it does next. */
const noteText = ({ page }: Phone, text: string) =>
  page.addInitScript(wanted => {
    const observer = new MutationObserver(() => {
      if (!document.getElementById('root')?.textContent?.includes(wanted)) return;
      observer.disconnect();
      performance.mark('shown');
    });
    observer.observe(document, { childList: true, subtree: true, characterData: true });
  }, text);

await fillPhone(fullPhone, { tokens: WALLETS, transactions: TRANSACTIONS });

await noteText(barePhone, 'Ready');
await noteText(emptyPhone, 'Your keys.');
await noteText(fullPhone, 'Total assets');
for (const { page } of phones) await silence(page);

const times: number[][] = [[], [], []];
// The browser caches a script's compiled code from the second or third visit on.
for (let run = -WARM_UP; run < RUNS; run++) {
  if (run === 0) for (const list of times) list.length = 0;
  times[0]?.push(await workUntil(barePhone, bare.url));
  times[1]?.push(await workUntil(emptyPhone, application.url));
  times[2]?.push(await workUntil(fullPhone, application.url));
}
const [bareTime = 0, emptyTime = 0, fullTime = 0] = times.map(median);
print('First screen', [
  { what: 'With nothing stored, against a bare page', measured: emptyTime, against: bareTime, aim: 3.5 },
  {
    what: `With ${WALLETS} wallets of 10 addresses and ${TRANSACTIONS} transactions`,
    measured: fullTime,
    against: bareTime,
    aim: 7.5,
  },
]);
await closeBrowser();
process.exit(0);
