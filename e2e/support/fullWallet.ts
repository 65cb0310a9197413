/** Adds coins and payments to a phone's wallet, as if it had been used for years. */
import type { Database } from 'sql.js';

export interface SeededCoin {
  coinType: string;
  name: string;
  symbol: string;
  /** 18 if absent. */
  decimals?: number;
  balance: string;
  address?: string;
  /** The account's public key, for deriving further addresses. */
  extendedKey?: string;
}

/** Adds coins to the software wallet, or to a card that is set up with them. */
export function addCoins(
  database: Database,
  coins: readonly SeededCoin[],
  card?: { cardId: string; accountDigest?: string },
): void {
  if (card) {
    database.run(
      `INSERT INTO Card (cardId, onboarded, onboardedAt, hasCardanoSeed, manuallySortedCoinTypes, accountDigest)
       VALUES (?, 1, 1, 1, ?, ?)`,
      [card.cardId, '[]', card.accountDigest ?? null],
    );
  }
  const cardId =
    card?.cardId ?? database.exec("SELECT cardId FROM Card WHERE cardId LIKE 'SW%'")[0]?.values[0]?.[0] ?? '';
  coins.forEach(({ coinType, name, symbol, decimals = 18, balance, address, extendedKey }, index) => {
    const addresses = [
      {
        index: 0,
        address: address ?? `0x${(index + 1).toString(16).padStart(40, '0')}`,
        label: '1',
        keyId: `${coinType}00000000`,
        balance,
        hidden: false,
        payload: null,
      },
    ];
    database.run(
      `INSERT INTO Wallet (_id, cardId, coinType, coinName, addresses, symbol, decimals, extendedKey, explorerUrl, enabled)
       VALUES (?, ?, ?, ?, ?, ?, ?, ?, '', 1)`,
      [
        (0xf000 + index).toString(16).padStart(24, '0'),
        cardId,
        coinType,
        name,
        JSON.stringify(addresses),
        symbol,
        decimals,
        extendedKey ?? null,
      ],
    );
  });
}

export interface ReceivedPayment {
  coinType: string;
  symbol: string;
  /** Of the wallet. */
  address: string;
  /** Must be different for each payment, to tell them apart. */
  amount: number;
  minutesAgo: number;
  isPending?: boolean;
}

/** Adds payments to the history, spread over years. */
export function addReceivedPayments(database: Database, payments: readonly ReceivedPayment[]): void {
  const adding = database.prepare(
    `INSERT INTO "Transaction" (compositeKey, coinType, userAddress, feeInfo, amountInfo, senders, receivers, txId, txType, explorerUrl, confirmations, updatedAt)
     VALUES (?, ?, ?, ?, ?, '[]', ?, ?, 'receive', '', ?, ?)`,
  );
  database.run('BEGIN');
  for (const { coinType, symbol, address, amount, minutesAgo, isPending } of payments) {
    const txId = `0x${amount.toString(16).padStart(64, '0')}`;
    adding.run([
      `${coinType}-${address}-${txId}-receive`.toLowerCase(),
      coinType,
      address,
      JSON.stringify({ amount: null, symbol: 'ETH' }),
      JSON.stringify({ amount: String(amount), symbol }),
      JSON.stringify([address]),
      txId,
      isPending ? 0 : 9,
      Date.now() - minutesAgo * 60_000,
    ]);
  }
  database.run('COMMIT');
}
