/**
 * The wallet's home screen with 300 coins in a browser: what a single new price redraws, and how well the list scrolls.
 */
import { chromium, type Page, type Route } from 'playwright-core';
import { addCoins } from '../../e2e/support/fullWallet';
import { becomeKnownPhone } from '../../e2e/support/setUpCard';
import { changeDatabase } from '../../e2e/support/storage';
import { findBrowser } from '../install.mjs';
import { buildWeb } from '../webBuild';
import { serveFolder } from '../webServer';
import { print } from './measure';

/**
 * The scale of every fake value: balances count down from this number, and it also stands in the
 * title of the printed table.
 */
const COINS = 300;
const BACKEND = 'http://backend.test';

/**
 * Index 0 gives an address ending in 1 and index 299 one ending in 12c. The digits are lower case,
 * which the comparison in answer relies on.
 */
const contractOf = (index: number) => `0x${(index + 1).toString(16).padStart(40, '0')}`;
/** The first is worth most, so that a small change leaves the order as it is. */
const balanceOf = (contract: string) => String(COINS + 1 - Number(contract));
/**
 * Number() reads the contract as hexadecimal, so balances run from 300 for the first coin down to
 * 1 for the last. At prices of 100 and 10, the first is worth 30000 and the second 2990.
 */
const coins = Array.from({ length: COINS }, (_, index) => ({
  coinType: `C2:${contractOf(index)}`,
  name: `Token ${index}`,
  symbol: `T${index}`,
  balance: balanceOf(contractOf(index)),
}));

/** Market prices that never change, except that of the first coin. */
let firstPrice = '100';
/**
 * Rises by a thousandth of the price per point: 48 points at 100 go from 100 to 104.7. A new price
 * therefore changes the whole history of its coin too.
 */
const historyOf = (length: number, price: number) =>
  Array.from({ length }, (_, index) => price * (1 + index / 1000));

async function answer(route: Route): Promise<void> {
  // The page comes from another origin than the backend, so without these headers the browser
  // would keep the answers from it.
  const headers = { 'access-control-allow-origin': '*', 'access-control-allow-headers': '*' };
  // A request without a body has null here. It becomes an empty query and ends in the 404 below.
  const { query = '', variables } = (route.request().postDataJSON() ?? {}) as {
    query?: string;
    variables?: { arg: { cryptoCurrency: string; tokenId: string; addresses?: string[] }[] };
  };
  if (query.includes('getFiatExchangeRate')) {
    const getFiatExchangeRate = { base: 'USD', rates: [{ fiatCurrency: 'USD', rate: '1' }] };
    return route.fulfill({ headers, json: { data: { getFiatExchangeRate } } });
  }
  if (!query.includes('getWallets')) return route.fulfill({ headers, status: 404, json: {} });
  // One entry for each coin asked for, in the same order, with one balance per address. Without
  // addresses, only the market data is filled.
  const getWallets = variables?.arg.map(({ cryptoCurrency, tokenId, addresses = [] }) => {
    // The price is read anew for each request, so an assignment to firstPrice shows with the next
    // refresh. Tokens may be asked for with capitals in their address.
    const priceUsd = tokenId?.toLowerCase() === contractOf(0) ? firstPrice : '10';
    return {
      cryptoCurrency,
      tokenId,
      infoList: addresses.map(address => ({ address, balance: balanceOf(tokenId) })),
      marketData: {
        priceUsd,
        priceHistory1D: historyOf(48, Number(priceUsd)),
        priceHistory1W: historyOf(56, Number(priceUsd)),
        priceHistory1M: historyOf(60, Number(priceUsd)),
      },
      priceChangeIn24Hours: '1.5',
      assetTags: [],
    };
  });
  return route.fulfill({ headers, json: { data: { getWallets } } });
}

/** Counts the components that React redraws. Like its developer tools, it uses the flag that React sets on them. */
function countDrawn(): void {
  // This function is sent to the page as text, so it can use nothing from the module around it;
  // its constants and types have to stay inside.
  const PERFORMED_WORK = 1;
  const COMPONENTS = [0, 1, 11, 14, 15];
  interface Fiber {
    tag: number;
    flags: number;
    child: Fiber | null;
    sibling: Fiber | null;
    alternate: Fiber | null;
  }
  let root: Fiber | undefined;
  // The set keeps a row once, however often it changes. The standing count is worked out only when
  // asked for, from the tree of the latest commit.
  const drawn = { count: 0, rows: new Set<Element>(), standing: () => (root ? countAll(root.child) : 0) };
  const isComponent = ({ tag }: Fiber) => COMPONENTS.includes(tag);
  // Goes along the siblings in a loop and down by recursion. A component with two components below
  // it gives 3; elements and texts add nothing themselves, but their children are visited.
  const countAll = (first: Fiber | null): number => {
    let count = 0;
    for (let fiber = first; fiber; fiber = fiber.sibling) {
      count += Number(isComponent(fiber)) + countAll(fiber.child);
    }
    return count;
  };
  const countChanged = (first: Fiber | null): number => {
    let count = 0;
    for (let fiber = first; fiber; fiber = fiber.sibling) {
      const { alternate: before, child } = fiber;
      // Without an alternate, the fiber has just been mounted, so everything below it was drawn as
      // well.
      if (!before) count += Number(isComponent(fiber)) + countAll(child);
      else {
        count += Number(isComponent(fiber) && (fiber.flags & PERFORMED_WORK) > 0);
        // React keeps the same child when it skips a subtree. Going down there would count flags
        // left from earlier commits.
        if (child !== before.child) count += countChanged(child);
      }
    }
    return count;
  };
  // React looks for this hook while it loads, so it has to exist before the page's own scripts
  // run.
  Object.assign(globalThis, {
    drawn,
    __REACT_DEVTOOLS_GLOBAL_HOOK__: {
      supportsFiber: true,
      renderers: new Map(),
      inject: () => 1,
      onCommitFiberUnmount() {},
      onCommitFiberRoot(_id: number, { current }: { current: Fiber }) {
        // React calls this after each commit, when current is already the new tree. The counts of
        // several commits add up until refreshWith clears them.
        root = current;
        drawn.count += countChanged(current.child);
      },
    },
  });
  const observer = new MutationObserver(changes => {
    for (const { target } of changes) {
      // A changed text is a node without closest(), so the search begins at its parent. Changes
      // outside of the rows, such as the total, find no row and are left out.
      const row = (target instanceof Element ? target : target.parentElement)?.closest(
        '[data-testid^=wallet_prefix_]',
      );
      if (row) drawn.rows.add(row);
    }
  });
  observer.observe(document, { subtree: true, childList: true, characterData: true });
}

declare global {
  var drawn: { count: number; rows: Set<Element>; standing: () => number };
}

const totalOf = (page: Page) => page.getByTestId('wallet_total_amount').innerText();

/** A refresh that brings one new price. */
async function refreshWith(page: Page, price: string) {
  // Lets work that is still under way finish, so that it isn't counted for the new price.
  await page.waitForTimeout(1000);
  const before = await totalOf(page);
  await page.evaluate(() => {
    drawn.count = 0;
    drawn.rows.clear();
  });
  firstPrice = price;
  await page.getByRole('button', { name: 'Refresh' }).click();
  // The total is the sign that the new price has arrived. The price must differ enough to change
  // the text shown, or this loop never ends.
  while ((await totalOf(page)) === before) await page.waitForTimeout(50);
  await page.waitForTimeout(1000);
  // Counted inside the page, because neither a Set nor a function can be handed over from there.
  return page.evaluate(() => ({ count: drawn.count, rows: drawn.rows.size, standing: drawn.standing() }));
}

/** Milliseconds from frame to frame while a wheel turns for two seconds. */
async function scroll(page: Page): Promise<number[]> {
  // Not awaited here: the frames must be recorded while the wheel below turns. The promise is
  // awaited by the caller, through the return.
  const frames = page.evaluate(
    () =>
      new Promise<number[]>(resolve => {
        const times: number[] = [];
        const step = (time: number) => {
          times.push(time);
          // The slice drops the first time, so index points to the frame before: times of 0, 16
          // and 50 give 16 and 34.
          if (time - (times[0] ?? time) < 2000) requestAnimationFrame(step);
          else resolve(times.slice(1).map((now, index) => now - (times[index] ?? now)));
        };
        requestAnimationFrame(step);
      }),
  );
  // The wheel scrolls what lies under the pointer, so it has to be over the list first.
  await page.mouse.move(200, 600);
  for (let turn = 0; turn < 100; turn++) {
    await page.mouse.wheel(0, 120);
    await page.waitForTimeout(15);
  }
  return frames;
}

console.log('\nThe wallet home is being built …');
const server = await serveFolder(buildWeb({ simulators: true }));
const browser = await chromium.launch({ executablePath: findBrowser() });
const page = await browser.newPage({ viewport: { width: 390, height: 844 }, locale: 'en-US' });
// Everything from here to the routes has to be set before goto, as the first load already needs
// it. The address is passed as an argument because the function runs in the page.
await page.addInitScript(url => {
  globalThis.simulatedServices = url;
}, BACKEND);
await page.addInitScript(countDrawn);
await page.route(`${BACKEND}/**`, answer);
for (const testId of [
  'release-note-ok-button',
  'privacy-policy-confirm-button',
  'wallet_period_hint_got_it_btn',
]) {
  const button = page.getByTestId(testId);
  // These hints may cover the page at any time. Playwright clicks them away when they show up
  // before an action, so no step has to expect them.
  await page.addLocatorHandler(button, () => button.click());
}
await page.goto(server.url);
await page.getByText('I don’t have a card').waitFor();
await becomeKnownPhone(page);
await changeDatabase(page, database => addCoins(database, coins, { cardId: 'QDUbench' }));
await page.getByTestId('wallet_total_amount').waitFor();
// This text comes from the change of 1.5 in the fake answers, so prices have arrived before
// anything is measured.
await page.getByText('+1.50%').first().waitFor();

// Refresh once first, because the messages of a first start would count as well.
await refreshWith(page, '100.5');
const change = await refreshWith(page, '101');
/**
 * Sorted as numbers, since the default order compares texts and would put 100 before 16.
 */
const frames = (await scroll(page)).sort((a, b) => a - b);
await browser.close();
server.close();

// Of 100 sorted frame times, the one at index 95 is taken, so a few slow frames don't decide the
// result. It is set against 16.7 ms.
print(`Wallet home with ${COINS} coins`, [
  { what: 'Rows that one new price changes', measured: change.rows, against: 1, aim: 1, unit: 'rows' },
  {
    what: 'Components drawn for it, of those on the screen',
    measured: change.count,
    against: change.standing,
    aim: 0.15,
    unit: 'components',
  },
  {
    what: 'Scrolling: 95 of 100 frames, against a screen of 60 Hz',
    measured: frames[Math.floor(frames.length * 0.95)] ?? Number.NaN,
    against: 1000 / 60,
    aim: 1.5,
  },
]);
// Ends the process even if something still holds it open. The code is 0 whatever was measured.
process.exit(0);
