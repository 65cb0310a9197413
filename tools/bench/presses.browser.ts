/**
 * For how long the script of a page goes on without a pause after a press or a letter, on a phone whose processor is
 * six times slower than this one, with many coins and payments. PROFILE=folder keeps a processor profile of each one's
 * longest piece (with the names of the sources).
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import type { Locator, Page } from 'playwright-core';
import { routes } from 'simulators/services/routes';
import { startServices } from 'simulators/services/server';
import { CoinType } from '@/coins/coinType.table';
import { addCoins } from '../../e2e/support/fullWallet';
import { addCoinsByHand } from '../../e2e/support/manageCoins';
import { closeBrowser, goBack, openPhone, openTab } from '../../e2e/support/phone';
import { becomeKnownPhone } from '../../e2e/support/setUpCard';
import { changeDatabase } from '../../e2e/support/storage';
import { buildWeb } from '../webBuild';
import { serveFolder } from '../webServer';
import { addPrices, fillPhone } from './fullPhone';
import { median, print } from './measure';
import { isTask, openTrace, silence, type TraceEvent } from './trace';

/**
 * The browser itself isn't slowed down. `measure` multiplies the processor time instead, so 10 ms
 * on this machine count as 60 ms.
 */
const SLOWNESS = 6;
const ROUNDS = 3;
/**
 * Both limits apply after the multiplication: 100 ms leave a press about 16.7 ms of this machine's
 * time, and 50 ms leave a letter about 8.3 ms.
 */
const PRESS_MS = 100;
const LETTER_MS = 50;
/** By then everything that a press has started is done, including responses of services. */
const SETTLED_MS = 2000;

/** A card without coins, to change to and back from. */
const CARD_ID = 'QDUe2e';
const SOFTWARE_WALLET = 'Quendalion Hot';

/**
 * If set, it is the folder for the profiles, and the application is also built with `isReadable`.
 */
const profiles = process.env.PROFILE;
const services = await startServices(routes, 0, addPrices);
const application = await serveFolder(buildWeb({ simulators: true, isReadable: !!profiles }));
const phone = await openPhone(application.url, { servicesUrl: services.url });
const { page, context } = phone;
const devTools = await context.newCDPSession(page);
type Profile = Awaited<ReturnType<typeof devTools.send<'Profiler.stop'>>>['profile'];

await becomeKnownPhone(page);
await fillPhone(phone, { tokens: 300, transactions: 20_000 });
await addCoinsByHand(page, { search: 'solana', coinType: CoinType.SOL });
await changeDatabase(page, database => addCoins(database, [], { cardId: CARD_ID }));

// An init script takes effect in documents that are loaded later, hence the reload below. It has
// to be registered before that, like `silence`.
await context.addInitScript(() => {
  // The whole database is written after each change, which only a browser does: first as a blob, then to its store.
  globalThis.Blob = new Proxy(Blob, {
    // A blob of more than a million bytes is taken for the database. The mark falls into the task
    // that creates it, which is how `findStandstill` recognizes that task.
    construct(OwnBlob, args: ConstructorParameters<typeof Blob>) {
      const blob = new OwnBlob(...args);
      if (blob.size > 1_000_000) performance.mark('saving');
      return blob;
    },
  });
  const put = IDBObjectStore.prototype.put;
  // A regular function, because `put` needs the store that it was called on as `this`.
  IDBObjectStore.prototype.put = function (...entry) {
    if (entry[0] instanceof Blob) performance.mark('saving');
    return put.apply(this, entry);
  };
});
await silence(page);
await page.reload();
await page.getByTestId('wallet_send_btn').waitFor();
await page.waitForTimeout(SETTLED_MS * 2);

const trace = await openTrace(context.browser());

/** Work that a phone does in parallel to the script: layout, drawing, and garbage collection. */
const BESIDE = [
  ...['UpdateLayoutTree', 'Layout', 'PrePaint', 'Paint', 'Layerize', 'Commit'],
  ...['MinorGC', 'MajorGC'],
];

/**
 * Both ends count as inside: an event from 120 to 150 is within one from 100 to 150. A missing
 * duration counts as zero.
 */
const isWithin = (inner: TraceEvent, { ts, dur = 0 }: TraceEvent) =>
  inner.ts >= ts && inner.ts + (inner.dur ?? 0) <= ts + dur;

/** The longest time for which the script runs without a pause during `act`. */
async function findStandstill(act: () => Promise<void>): Promise<TraceEvent> {
  // The mark does two things: it tells `trace` which thread is the page's, and it separates
  // earlier work from what `act` causes.
  const { mark, own: all } = await trace('measured', async () => {
    await page.evaluate(() => performance.mark('measured'));
    await act();
  });
  // Strictly later, so the mark itself and the task that set it, which began before it, are left
  // out.
  const own = all.filter(({ ts }) => ts > mark.ts);
  const saves = own.filter(({ name }) => name === 'saving');
  // A task is a save if a mark lies anywhere between its start and its end. The whole task is then
  // dropped, not just the part that saves.
  const isSave = ({ ts, dur = 0 }: TraceEvent) => saves.some(save => save.ts >= ts && save.ts <= ts + dur);
  const beside = own.filter(({ name }) => BESIDE.includes(name));
  // Events can be nested. If a layout of 3 ms lies inside another listed event of 5 ms, those 5 ms
  // already contain it, and subtracting both would take off 8.
  const outermost = beside.filter(event => !beside.some(other => other !== event && isWithin(event, other)));
  const tasks = own
    .filter(event => isTask(event) && !isSave(event))
    .map(task => {
      const parts = outermost.filter(event => isWithin(event, task));
      // What remains is the script's share: a task of 30 ms with 8 ms of layout and 2 ms of
      // garbage collection counts as 20. The spread keeps `ts` and `dur`, which `cutProfile` needs
      // to find the task's place in the profile.
      return { ...task, tdur: parts.reduce((rest, { tdur = 0 }) => rest - tdur, task.tdur ?? 0) };
    });
  // There is no initial value, so this throws if no task is left. Of two equally long tasks the
  // earlier one wins.
  return tasks.reduce((longest, task) => (task.tdur > longest.tdur ? task : longest));
}

/** The part of the profile during `task`. */
function cutProfile(profile: Profile, { ts, dur = 0 }: TraceEvent): Profile {
  // Samples carry no time of their own, just the distance to the one before. From a start of 1000,
  // distances of 50 and 200 give 1050 and 1250. The sum has to run over all samples before the
  // filter, or the later ones would be placed too early. The result is compared with `ts`
  // directly, so profile and trace must share a clock in microseconds.
  let time = profile.startTime;
  const seen = (profile.samples ?? [])
    .map((sample, index) => {
      const delta = profile.timeDeltas?.[index] ?? 0;
      time += delta;
      return { sample, delta, time };
    })
    .filter(({ time }) => time >= ts && time <= ts + dur);
  // The nodes stay complete, because the samples refer to them by id and they refer to their
  // children.
  return {
    nodes: profile.nodes,
    startTime: ts,
    endTime: ts + dur,
    samples: seen.map(({ sample }) => sample),
    timeDeltas: seen.map(({ delta }) => delta),
  };
}

/**
 * The key is the label. Steps with the same label share one list, even from different roads, such
 * as "Add coins" in `add` and `manage`. The order of first insertion is the order of the printed
 * lines.
 */
const times = new Map<string, { aim: number; found: number[] }>();

async function measure(what: string, aim: number, settled: number, press: () => Promise<unknown>) {
  // Just the first measurement of a label is profiled. Later ones run without the profiler, and a
  // typed text has a profile of its first letter.
  const isProfiled = profiles && !times.has(what);
  if (isProfiled) {
    await devTools.send('Profiler.enable');
    await devTools.send('Profiler.setSamplingInterval', { interval: 200 });
    await devTools.send('Profiler.start');
  }
  // The wait belongs to the traced action, so that work which starts late, such as after a
  // response, is counted too.
  const standstill = await findStandstill(async () => {
    await press();
    await page.waitForTimeout(settled);
  });
  if (isProfiled) {
    const { profile } = await devTools.send('Profiler.stop');
    mkdirSync(profiles, { recursive: true });
    // Each run of other characters becomes one hyphen, so "Tab Earn" is written to
    // Tab-Earn.cpuprofile.
    const file = path.join(profiles, `${what.replaceAll(/\W+/g, '-')}.cpuprofile`);
    writeFileSync(file, JSON.stringify(cutProfile(profile, standstill)));
  }
  const { found } = times.get(what) ?? { found: [] };
  // From microseconds to milliseconds, then to the slower phone: 12,000 µs are 12 ms here and 72
  // ms there.
  times.set(what, { aim, found: [...found, ((standstill.tdur ?? 0) / 1000) * SLOWNESS] });
}

/** Clicks at the element's position. Finding the element and checking the hit would count as the application's work. */
async function press(what: string, target: Locator) {
  // A trial does the waiting and scrolling of a click without clicking. The position is read
  // afterwards, because scrolling would change it.
  await target.click({ trial: true });
  const box = await target.boundingBox();
  if (!box) throw new Error(`${what}: nothing to press`);
  await measure(what, PRESS_MS, SETTLED_MS, () =>
    page.mouse.click(box.x + box.width / 2, box.y + box.height / 2),
  );
}

async function type(what: string, field: Locator, text: string) {
  await field.click();
  // Each letter is a measurement of its own under the same label: "ether" adds five values per
  // round. The click that focuses the field isn't measured.
  for (const letter of text) await measure(what, LETTER_MS, 250, () => page.keyboard.type(letter));
}

const last = (testId: string) => page.getByTestId(testId).last();
const tap = (testId: string) => last(testId).click();
const text = (words: string) => page.getByText(words, { exact: true }).first();
const back = () => page.getByRole('button', { name: 'Back', exact: true }).filter({ visible: true }).last();

/** Each one starts and ends on the home screen. */
const roads: Record<string, (page: Page) => Promise<void>> = {
  home: async () => {
    await press('Hide the amounts', text('Total assets'));
    await press('Show the amounts', text('Total assets'));
    await press('Open a coin on the home', text('Ethereum'));
    await press('Close it', text('Ethereum'));
  },
  chart: async () => {
    await press('Details of the total', text('Details'));
    const chart = await page.getByTestId('wallet_trend_chart').boundingBox();
    if (!chart) throw new Error('no chart');
    await page.mouse.move(chart.x + chart.width / 2, chart.y + 20);
    await page.mouse.down();
    // The finger is already down, and it is lifted after the measurement, so this covers just the
    // twenty moves between the two points.
    await measure('A finger over the chart', LETTER_MS, 500, () =>
      page.mouse.move(chart.x + 40, chart.y + 20, { steps: 20 }),
    );
    await page.mouse.up();
    await press('No details', text('Details'));
  },
  history: async () => {
    await press('History', last('wallet_history'));
    await measure('Scroll the history', PRESS_MS, SETTLED_MS, async () => {
      // The wheel acts on whatever is under the pointer, so the pointer has to be over the list
      // first.
      await page.mouse.move(195, 500);
      for (let turn = 0; turn < 10; turn++) await page.mouse.wheel(0, 600);
    });
    await press('A payment', last('history_item'));
    await goBack(page);
    // Sooner, it would be the second half of a double press.
    await page.waitForTimeout(600);
    await press('Back to the home', back());
  },
  send: async () => {
    await press('Send', last('wallet_send_btn'));
    await type('A letter in the search', page.getByLabel('Search by name or symbol'), 'ether');
    await press('The form', last(`select_coin_${CoinType.ETH}`));
    await type('A letter in an address', page.getByTestId('address_text_input').last(), '0x9858EfFD23');
    await type('A digit in an amount', page.getByTestId('amount_text_input').last(), '0.125');
    await goBack(page);
    await goBack(page);
  },
  swap: async () => {
    await press('Swap', text('Swap'));
    await type('A digit in the amount of Swap', page.getByTestId('amount_text_input').last(), '0.125');
    await press('The coins of Swap', last('swap_coin_pay'));
    await type('A letter in their search', page.getByPlaceholder('Name or symbol'), 'ether');
    await page.keyboard.press('Escape');
    await goBack(page);
  },
  stake: async () => {
    await openTab(page, 'Earn');
    await tap('earn_product_SOL');
    await press('Stake', last('staking_stake'));
    await type('A digit in an amount to stake', page.getByTestId('amount_text_input').last(), '0.125');
    await goBack(page);
    await goBack(page);
    await openTab(page, 'Crypto');
  },
  add: async () => {
    // Unmeasured here, because `manage` measures this press.
    await tap('wallet_button_manage');
    await press('Add coins', last('add_coin_btn'));
    await type('A letter in the search of "Add coins"', page.getByTestId('search_input').last(), 'ether');
    await press('Choose a coin', page.getByTestId(/^add_coin_checkbox_/).last());
    await goBack(page);
    await goBack(page);
  },
  explore: async () => {
    await openTab(page, 'Explore');
    await press('The search of Explore', last('explore_search'));
    await type('A letter in the search of Explore', page.getByTestId('browser_search_input'), 'dexter');
    await page.getByText('Cancel', { exact: true }).last().click();
    await openTab(page, 'Wallet');
  },
  tabs: async () => {
    // "Wallet" comes last, which brings the road back to where it started.
    for (const tab of ['Earn', 'NFT', 'Crypto', 'Market', 'Explore', 'Settings', 'Wallet'])
      await press(`Tab ${tab}`, page.getByRole('tab', { name: tab }));
  },
  manage: async () => {
    await press('Manage', last('wallet_button_manage'));
    await press('Add coins', last('add_coin_btn'));
    await goBack(page);
    await goBack(page);
  },
  wallets: async () => {
    // The software wallet comes second, so that the next road finds the full wallet again.
    for (const name of [CARD_ID, SOFTWARE_WALLET]) {
      await press('The wallets', page.getByRole('button', { name: /Switch wallet$/ }));
      await press(`To ${name}`, page.getByRole('radio', { name }));
    }
  },
};

/**
 * ROADS=home,send walks just these two, in that order. A name that isn't in `roads` is skipped.
 */
const asked = process.env.ROADS?.split(',') ?? Object.keys(roads);
for (let round = 0; round < ROUNDS; round++) {
  for (const road of asked) await roads[road]?.(page);
}

// The limit is the value to compare with, so the ratio may be at most 1: a median of 80 ms against
// 100 gives 0.80 and is met.
print(
  `Longest standstill after a press, ${SLOWNESS} times slower`,
  [...times].map(([what, { aim, found }]) => ({ what, measured: median(found), against: aim, aim: 1 })),
);
await closeBrowser();
process.exit(0);
