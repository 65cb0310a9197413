/*
 * Runs the hardware repair against simulated cards that can't be repaired and checks which error
 * each one gives. The error matters because the screens choose their next step by it.
 */
import { connectCard, disconnectCard } from 'card/connection/cardConnection';
import { becomeKnownApp } from 'card/testing';
import { cardsAround } from 'simulators/card/around';
import { walletRegisters } from 'simulators/card/prepared';
import type { CardState } from 'simulators/card/state';
import { beforeAll, expect, test } from 'vitest';
import { prepareDatabase } from '@/platform/database';
import { repairHardwareCardFlow } from './repairCardState';

beforeAll(async () => {
  await prepareDatabase();
  await becomeKnownApp();
});

// The rows also fix the order of the checks: a wallet in the backup area must be noticed before
// the card is judged empty, and missing firmware before any card information is read.
test.each<[string, Partial<CardState>, string]>([
  ['whose update was interrupted isn’t empty', { backup: walletRegisters }, 'CardWalletInBackupAreaError'],
  ['without firmware needs its update', { seVersion: 0 }, 'CardNoAppletError'],
  ['that was reset is empty', {}, 'RepairCardNoWalletError'],
])('a card %s', async (_, state, name) => {
  cardsAround.add('Uvo', state);
  // The simulated card must answer with the ID passed to the flow below, or the flow would stop
  // earlier with `NotSpecifiedCardIdError`.
  await connectCard('device-qdu0000001');
  await expect(repairHardwareCardFlow('QDU0000001')).rejects.toMatchObject({ name });
  // Each row connects to the same device, so the connection is released before the next one
  // starts.
  await disconnectCard();
});
