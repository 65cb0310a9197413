/*
 * Answers the swap service's requests. A GraphQL endpoint hands each query to the currency, quote,
 * order or contract module, a control route passes its body to lose, and a log route passes its
 * body to logOrder. The schema is read from disk once, when the module loads, and each resolver
 * takes its input under the single argument arg. Allowances and orders refer to a quote by its ID.
 */
import { readFileSync } from 'node:fs';
import path from 'node:path';
import { GraphQLError } from 'graphql';
import { simulatedSettings } from '../../settings';
import { graphqlRoute } from '../graphql';
import type { Route } from '../server';
import { getAllowance, lose } from './contracts';
import { type Currency, findSwapAsset, searchCurrencies } from './currencies';
import type { Loss } from './losses';
import { createOrder, findOrder, listOrders, logOrder } from './orders';
import { getQuotes, type QuoteRequest, requireQuote } from './quotes';

export const swapSchema = readFileSync(path.join(import.meta.dirname, 'schema.graphql'), 'utf8');

const MOST_CURRENCIES = 200;
const ROUTES = 2;

const swapRoot = {
  getCurrencies({ arg: { currencies } }: { arg: { currencies: Currency[] } }) {
    // The limit is inclusive: 200 currencies pass, and 201 fail the whole query.
    if (currencies.length > MOST_CURRENCIES) throw new GraphQLError('Too many currencies');
    // The spread comes after the name, so a name that the client sent wins over the symbol.
    return currencies.map(currency => ({
      currency: { name: currency.symbol, ...currency },
      isSupported: !!findSwapAsset(currency),
    }));
  },
  searchCurrencies: ({ arg }: { arg: string }) => searchCurrencies(arg),
  getQuotesV2: ({ arg }: { arg: QuoteRequest }) => getQuotes(arg),
  // The IDs depend on the provider alone: for a provider "a" they are "a-1" and "a-2".
  getRoutes: ({ arg }: { arg: QuoteRequest & { provider: string } }) =>
    Array.from({ length: ROUTES }, (_, index) => ({ routeId: `${arg.provider}-${index + 1}` })),
  getAllowanceInfoV2: ({ arg: { quoteIds } }: { arg: { quoteIds: string[] } }) =>
    Promise.all(quoteIds.map(id => getAllowance(requireQuote(id)))),
  getSwapV2: ({ arg: { quoteId } }: { arg: { quoteId: string } }) => createOrder(quoteId),
  getSwapOrderList: ({ arg }: { arg: string }) => listOrders(arg),
  getSwapOrder: ({ arg }: { arg: string }) => findOrder(arg),
};

export const swapRoutes: Route[] = [
  {
    method: 'POST',
    path: '/control/swap',
    async answer({ body }) {
      await lose(body as Loss);
      return { status: 204 };
    },
  },
  graphqlRoute({
    path: '/swap',
    schema: swapSchema,
    root: swapRoot,
    requiredHeaders: { 'x-api-key': simulatedSettings.mrvSwapToken, 'x-app-version': undefined },
  }),
  {
    method: 'POST',
    path: '/swap/log',
    answer({ headers, body }) {
      // This route isn't built by graphqlRoute, so it has to compare the key itself.
      if (headers['x-api-key'] !== simulatedSettings.mrvSwapToken) return { status: 401 };
      logOrder(body as Parameters<typeof logOrder>[0]);
      return { body: {} };
    },
  },
];
