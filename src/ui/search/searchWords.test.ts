/*
 * Checks that an item needs all the words, and that the first word decides the order.
 */
import { expect, test } from 'vitest';
import { findWords, readWords, toSearched } from './searchWords';

const COINS = [
  'Bridged Tether USDT Base',
  'Tether USDT TRON',
  'Tether USDT Ethereum',
  'Ethereum ETH Ethereum',
];
/**
 * Each word becomes a text of its own, so "eth" starts one in "Ethereum" but only lies within
 * "Tether", which therefore comes later.
 */
const searched = toSearched(COINS, coin => coin.split(' '));

test.each([
  ['usdt tron', [1]],
  [' Tron  TETH ', [1]],
  ['eth', [2, 3, 0, 1]],
  ['usdt cardano', []],
])('%j finds the coins %j', (text, found) => {
  expect(findWords(searched, readWords(text)).map(coin => COINS.indexOf(coin))).toEqual(found);
});
