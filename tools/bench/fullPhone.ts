/** The browser's storage of a busy user after years. */

import { marketOf } from 'simulators/services/coin/market';
import type { Messenger } from 'simulators/services/server';
import { addCoins } from '../../e2e/support/fullWallet';
import type { Phone } from '../../e2e/support/phone';
import { restoreWallet } from '../../e2e/support/softwareWallet';
import { changeDatabase } from '../../e2e/support/storage';

export interface Fullness {
  tokens: number;
  transactions: number;
}

/**
 * The part of the request's body that `addPrices` reads. The entries of `arg` stand in the same
 * order as the reply's `getWallets`, which is what ties an answer to its token.
 */
interface MarketQuestion {
  query?: string;
  variables?: { arg: { tokenId?: string }[]; charts: boolean };
}

/** The simulated backend only knows the tokens that it lists. This gives prices and charts to those of the full phone. */
export const addPrices: Messenger = (request, reply) => {
  const { query = '', variables } = (request.body ?? {}) as MarketQuestion;
  const { data } = (reply.body ?? {}) as { data?: { getWallets?: unknown[] } };
  // Replies to other questions, and those without a list of wallets, go out untouched.
  if (!variables || !data?.getWallets || !query.includes('priceUsd')) return reply;
  // An entry that is already answered stays as it is. An empty one is filled by its position: the
  // gap at index 2 gets the market of `arg[2]`.
  const getWallets = data.getWallets.map((known, index) => {
    if (known) return known;
    const { priceUsd, priceChangeIn24Hours, priceHistory } = marketOf(variables.arg[index]?.tokenId ?? '');
    // Points times hours give the span: 48 × 0.5 is a day, 56 × 3 a week and 60 × 12 thirty days.
    // If `charts` is false, spreading it below adds no field.
    const charts = variables.charts && {
      priceHistory1D: priceHistory({ limit: 48, unitHour: 0.5 }),
      priceHistory1W: priceHistory({ limit: 56, unitHour: 3 }),
      priceHistory1M: priceHistory({ limit: 60, unitHour: 12 }),
    };
    return { marketData: { priceUsd, ...charts }, priceChangeIn24Hours, assetTags: [] };
  });
  return { ...reply, body: { data: { getWallets } } };
};

/** Ends at the home of a restored wallet that has this much beside its own coins. */
export async function fillPhone({ page }: Phone, { tokens, transactions }: Fullness): Promise<void> {
  await restoreWallet(page);
  await page.getByText('Ethereum').first().waitFor();
  await changeDatabase(page, database => {
    // One transaction around everything, because SQLite would otherwise commit each of the
    // thousands of inserts by itself.
    database.run('BEGIN');
    addCoins(
      database,
      Array.from({ length: tokens }, (_, index) => ({
        coinType: `3C:0x${(index + 1).toString(16).padStart(40, '0')}`,
        name: `Token ${index}`,
        symbol: `T${index}`,
        balance: '1.25',
      })),
    );
    // Gives each token ten copies of its first address, numbered 0 to 9. The pattern asks for the
    // colon, so the main coin `3C` keeps its own addresses.
    database.run(
      `UPDATE Wallet SET addresses = (
         SELECT json_group_array(json_set(json_extract(addresses, '$[0]'), '$.index', value)) FROM json_each('[0,1,2,3,4,5,6,7,8,9]')
       ) WHERE coinType LIKE '3C:%'`,
    );
    const [own] = database.exec(
      `SELECT json_extract(addresses, '$[0].address') FROM Wallet WHERE coinType = '3C' AND addresses <> '[]'`,
    );
    const address = String(own?.values[0]?.[0] ?? '').toLowerCase();
    const insert = database.prepare(
      `INSERT INTO "Transaction" (compositeKey, coinType, userAddress, feeInfo, amountInfo, senders, receivers, txId,
         txType, explorerUrl, confirmations, updatedAt)
       VALUES (?, '3C', ?, '{"amount":"0.1","symbol":"ETH"}', '{"amount":"1","symbol":"ETH"}', '[]', '[]', ?, 'send', '', 9, ?)`,
    );
    // The counter makes each `txId`, and with it each key, unique: 255 becomes 0xff. The times
    // rise with it, one millisecond apart.
    for (let index = 0; index < transactions; index++) {
      const txId = `0x${index.toString(16)}`;
      insert.run([`3c-${address}-${txId}-send`, address, txId, 1_700_000_000_000 + index]);
    }
    insert.free();
    database.run('COMMIT');
  });
}
