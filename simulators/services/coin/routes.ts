/*
 * Puts the coin backend together for the server: its GraphQL schema, its API route and the control
 * routes that change or read the simulation's state. The schema is the text of a file plus enums
 * and fields generated from the application's tables, and coinRoot answers its queries. The
 * control routes act on the same state that those queries read.
 */
import { readFileSync } from 'node:fs';
import path from 'node:path';
import { TxType } from '@/services/backend/txType.table';
import { simulatedSettings } from '../../settings';
import { bitcoinFamily } from '../chains/bitcoin';
import { fillOrders } from '../chains/evmStakes';
import { graphqlRoute } from '../graphql';
import type { Holding } from '../nodes/accounts.table';
import type { Route } from '../server';
import { fund } from './accounts';
import { chainSymbols } from './assets';
import { parcels } from './parcels';
import { coinRoot } from './root';
import { type PassingDays, passDays } from './staking';

/** Crypto.org's coin has a second name here. */
const CURRENCIES = [...chainSymbols, 'CRO'];

/**
 * Starts on a new line, as the pieces are joined without separators. GraphQL refuses an enum that
 * has no values or repeats one.
 */
const list = (name: string, values: readonly string[]) => `\nenum ${name} { ${values.join(' ')} }`;

/** Only Bitcoin's own field has an argument, and stands in the file. */
const bitcoinLike = Object.keys(bitcoinFamily).filter(chain => chain !== 'BTC');

export const coinSchema =
  readFileSync(path.join(import.meta.dirname, 'schema.graphql'), 'utf8') +
  list('SupportCurrency', CURRENCIES) +
  list('TxType', Object.values(TxType)) +
  `\nextend type TxParamInfo { ${bitcoinLike.map(chain => `${chain}: [UtxoParams!]`).join(' ')} }`;

export const coinRoutes: Route[] = [
  {
    method: 'POST',
    path: '/control/fund',
    // The answer waits for the change, so a query sent after it already sees the new holding.
    async answer({ body }) {
      await fund(body as Holding);
      return { status: 204 };
    },
  },
  {
    method: 'POST',
    path: '/control/staking',
    async answer({ body }) {
      await passDays(body as PassingDays);
      return { status: 204 };
    },
  },
  {
    method: 'POST',
    path: '/control/vaultOrders',
    async answer({ body }) {
      await fillOrders(body as { chain: string; address: string });
      return { status: 204 };
    },
  },
  { method: 'GET', path: '/control/parcels', answer: async () => ({ body: parcels }) },
  graphqlRoute({
    path: '/api',
    schema: coinSchema,
    root: coinRoot,
    requiredHeaders: { 'x-token': simulatedSettings.mrvApiToken, 'x-app-version': undefined },
  }),
];
