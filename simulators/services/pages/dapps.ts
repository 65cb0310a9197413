/** Applications of others that want a wallet. They find it with public libraries, and know nothing of this one. */
import { pageOf } from './page';

/**
 * One script serves every site made by ethereumSite, so the ids in that body must match the ones
 * it looks up. It sets a click handler on each button while loading, and a missing button would
 * stop it there.
 */
const ethereum = new URL('./ethereum.page.ts', import.meta.url);

/** A site that does something on Ethereum and its kin. */
const ethereumSite = (site: string, title: string, text: string) =>
  pageOf(site, '/', {
    title,
    body: `<h1>${title}</h1>
<p>${text}</p>
<p id="wallets">No wallet found</p>
<p><button id="connect">Connect a wallet</button></p>
<p id="account"></p>
<p>
  <button id="sign">Sign a message</button>
  <button id="order">Sign an order</button>
  <button id="pay">Pay 0.01</button>
  <button id="switch">Go to Polygon</button>
</p>
<output></output>
<p><a href="help">How it works</a></p>`,
    script: ethereum,
  });

/**
 * Links between pages are relative, because a path prefix may stand before them: "help" leads from
 * the start page to the help page, and "./" leads back. Jetstream has a script of its own, with
 * other buttons, so its body must keep the ids which that script expects.
 */
export const dappRoutes = [
  ethereumSite('dexter', 'Dexter Swap', 'Swap coins where you keep them.'),
  pageOf('dexter', '/help', {
    title: 'How Dexter works',
    body: '<h1>How Dexter works</h1><p>You sign, the chain does the rest.</p><p><a href="./">Back to the swap</a></p>',
  }),
  ethereumSite('woofi', 'WOOFi', 'Swap across chains.'),
  ethereumSite('orderly', 'Orderly', 'Perpetual contracts.'),
  ethereumSite('free-coins', 'Free coins', 'Only today: connect and get rich.'),
  pageOf('jetstream', '/', {
    title: 'Jetstream',
    body: `<h1>Jetstream</h1>
<p>Everything on Solana.</p>
<p id="wallets">No wallet found</p>
<p>
  <button id="connect">Connect a wallet</button>
  <button id="sign-in">Sign in</button>
  <button id="sign">Sign a message</button>
  <button id="pay">Pay 0.01 SOL</button>
  <button id="old">Pay the old way</button>
</p>
<output></output>`,
    script: new URL('./solana.page.ts', import.meta.url),
  }),
  pageOf('search', '/', {
    title: 'Search',
    body: '<h1>Search</h1><p id="words"></p><p id="results"></p>',
    script: new URL('./search.page.ts', import.meta.url),
  }),
];
