import { readFileSync } from 'node:fs';
import path from 'node:path';
import { TxType } from '@/services/backend/txType.table';
import { simulatedSettings } from '../../settings';
import { graphqlRoute } from '../graphql';
import type { Route } from '../server';
import { chainSymbols } from './assets';
import { coinRoot } from './root';

/** Crypto.org's coin has a second name here. */
const CURRENCIES = [...chainSymbols, 'CRO'];

const list = (name: string, values: readonly string[]) => `\nenum ${name} { ${values.join(' ')} }`;

export const coinSchema =
  readFileSync(path.join(import.meta.dirname, 'schema.graphql'), 'utf8') +
  list('SupportCurrency', CURRENCIES) +
  list('TxType', Object.values(TxType));

export const coinRoutes: Route[] = [
  graphqlRoute({
    path: '/api',
    schema: coinSchema,
    root: coinRoot,
    requiredHeaders: { 'x-token': simulatedSettings.mrvApiToken, 'x-app-version': undefined },
  }),
];
