/** Puts coins into a phone's wallet as if somebody had collected them for years. */
import type { Database } from 'sql.js';

export interface SeededCoin {
  coinType: string;
  name: string;
  symbol: string;
  /** 18 when absent. */
  decimals?: number;
  balance: string;
  address?: string;
  /** The account's public key, from which further addresses come. */
  extendedKey?: string;
}

/** To the software wallet, or to a card that is set up with them. */
export function addCoins(database: Database, coins: readonly SeededCoin[], card?: { cardId: string }): void {
  if (card) {
    database.run(
      'INSERT INTO Card (cardId, onboarded, onboardedAt, manuallySortedCoinTypes) VALUES (?, 1, 1, ?)',
      [card.cardId, '[]'],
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
