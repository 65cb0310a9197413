/*
 * Answers the requests for the interest vaults: their data, their pages, payouts, and the passing
 * of days. The routes keep nothing themselves. They turn a token and a chain into a vault with
 * `findVault`, then leave the calculation and the payout to the functions of the state module. The
 * vault pages post to the claim route, which hands a failure back as a message that the page can
 * show.
 */
import { messageOf } from '@/utils/texts';
import { pageOf } from '../pages/page';
import type { Route } from '../server';
import { claim, describe, findVault, passDays } from './state';

/**
 * The address is optional: "/token/XRP/chain/xrpl" asks about the vault itself, and a further
 * "/address/..." asks about one owner's deposits.
 */
const STAKING_INFO = /\/token\/(\w+)\/chain\/(\w+)(?:\/address\/(\w+))?$/;

const vaultPage = (slug: string, symbol: string) =>
  pageOf('doppler', `/vaults/${slug}`, {
    title: `${symbol} vault`,
    body: `<h1>${symbol} vault</h1>
<p><label>Amount <input id="amount" inputmode="decimal" value="25" size="8"></label></p>
<p id="actions">
  <button id="deposit">Deposit</button>
  <button id="withdraw">Withdraw</button>
  <button id="claim">Take what is ready</button>
</p>
<output></output>`,
    script: new URL('./vault.page.ts', import.meta.url),
  });

export const dopplerRoutes: Route[] = [
  {
    method: 'GET',
    path: '/doppler/v2/staking-info/*',
    async answer({ path }) {
      // A path that doesn't match leaves token and chain empty. No vault has such a key, so the
      // reply is that of an unknown vault.
      const [, token = '', chain = '', address] = STAKING_INFO.exec(path) ?? [];
      const vault = findVault(token, chain);
      if (address) return { body: vault ? await describe(address, vault) : {} };
      return { body: { apr: { enabled: !!vault, min: vault?.apr ?? 0 }, tokenInfo: {} } };
    },
  },
  pageOf('doppler', '/', { title: 'Doppler', body: '<h1>Doppler</h1><p>Interest on XRP and RLUSD.</p>' }),
  vaultPage('xrp', 'XRP'),
  vaultPage('rlusd', 'RLUSD'),
  {
    method: 'POST',
    path: '/pages/doppler/claim',
    async answer({ body }) {
      const { address, token, chain } = body as { address: string; token: string; chain: string };
      const vault = findVault(token, chain);
      // `claim` throws when nothing is ready or the payout fails. Caught here, that becomes a 400
      // with its message.
      try {
        return vault ? { body: { amount: await claim(address, vault) } } : { status: 404 };
      } catch (error) {
        return { status: 400, body: { message: messageOf(error) } };
      }
    },
  },
  {
    method: 'POST',
    path: '/control/doppler',
    answer({ body }) {
      passDays(body as { address: string; days: number });
      return { status: 204 };
    },
  },
];
