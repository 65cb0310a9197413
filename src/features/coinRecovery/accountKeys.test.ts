/*
 * Checks that keys stored for one chain are found for others, using wallets in a prepared
 * database.
 */
import { beforeAll, expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { newTestWallet } from '@/database/testing';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { findStoredKeys } from './accountKeys';

const { ETH, BASE, ETC, SOL } = CoinType;

beforeAll(prepareDatabase);

test('one wallet with the key serves every chain that shares it', () => {
  const wallets = [newTestWallet(ETH, ['0x1'], { extendedKey: 'key' }), newTestWallet(SOL, ['s1'])];
  getWalletRepository().createWallets('QDU1', wallets);
  // BASE has no wallet but gets the key of ETH, whose path it shares. ETC finds none and is left
  // out, while SOL keeps its empty key.
  expect(findStoredKeys('QDU1', [BASE, ETC, SOL])).toEqual({ [BASE]: 'key', [SOL]: '' });
});
