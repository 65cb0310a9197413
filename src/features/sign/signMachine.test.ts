/*
 * Feeds lists of events into `transition`, starting from `idleMachine`, and compares the last
 * state. The machine is a pure function without memory of its own, so the cases need no setup and
 * can't disturb each other.
 */
import { expect, test } from 'vitest';
import type { RawData } from '@/chains/wallet/rawData';
import { ColdWalletTransportType } from '@/chains/wallet/sdkAdapter';
import { CoinType } from '@/coins/coinType.table';
import { idleMachine, type SignEvent, transition } from './signMachine';

const rawData: RawData = { coinType: CoinType.ETH, fromAddress: '0x1', toAddress: '0x2', amount: '1' };
/**
 * Only the confirmed request has a fee, which tells it apart from the one that was asked for.
 */
const events = {
  requested: { type: 'requested', rawData },
  confirmed: { type: 'confirmed', rawData: { ...rawData, fee: { amount: '0.1' } } },
  rejected: { type: 'rejected' },
  authenticated: { type: 'authenticated' },
  authenticatedForCard: { type: 'authenticated', transport: ColdWalletTransportType.Bluetooth },
  connected: { type: 'cardConnected' },
  canceled: { type: 'userCanceled' },
  failed: { type: 'failed', error: new Error('lost') },
} satisfies Record<string, SignEvent>;

/**
 * Each event gets the machine that the event before it returned, so the order of the names is the
 * order in time.
 */
const run = (...names: (keyof typeof events)[]) =>
  names.reduce((machine, name) => transition(machine, events[name]), idleMachine);

// For example, `requested`, `rejected`, `confirmed` goes to the confirmation, back to idle, and
// stays there, as a confirmation counts only while one is open.
test.each<[(keyof typeof events)[], string]>([
  [['requested'], 'CONFIRMING_TX_DATA'],
  [['requested', 'confirmed', 'authenticated'], 'SIGNING_TX_DATA'],
  [['requested', 'confirmed', 'authenticatedForCard'], 'CONNECTING_CARD'],
  [['requested', 'confirmed', 'authenticatedForCard', 'connected'], 'SIGNING_TX_DATA'],
  [['requested', 'confirmed', 'canceled'], 'CONFIRMING_TX_DATA'],
  [['requested', 'rejected'], 'IDLE'],
  [['requested', 'confirmed', 'rejected', 'authenticated'], 'IDLE'],
  [['requested', 'confirmed', 'authenticated', 'failed'], 'IDLE'],
  // Late events change nothing.
  [['requested', 'confirmed', 'canceled', 'authenticated'], 'CONFIRMING_TX_DATA'],
  [['requested', 'rejected', 'confirmed'], 'IDLE'],
  [['requested', 'confirmed', 'authenticatedForCard', 'canceled', 'connected'], 'CONFIRMING_TX_DATA'],
])('%s ends in %s', (names, state) => {
  expect(run(...names).state).toBe(state);
});

test('the confirmed transaction is the one that is signed', () => {
  expect(run('requested', 'confirmed', 'authenticated').rawData).toEqual(events.confirmed.rawData);
});
