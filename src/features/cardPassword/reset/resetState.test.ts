/*
 * Runs lists of reset events through reduceReset, starting from initialResetState, and compares
 * what summarise makes of the result with the expected flags and card ids. The events are plain
 * objects shared between the cases, which works because the reducer returns a new state each time.
 */
import { expect, test } from 'vitest';
import {
  initialResetState,
  listCheckedCardRows,
  type ResetEvent,
  reduceReset,
  summarise,
} from './resetState';

/**
 * Two checked cards, so isAllReset needs a rowReset for both. After main and wiped, only Main is
 * reset and QDR3 is listed as wiped. The later rowReset for Backup2 removes it from that list,
 * although wipedRows still contains the row.
 */
const rows = listCheckedCardRows({
  Backup2: { cardId: 'QDR3', needsBackupRewrite: true },
  Main: { cardId: 'QDR1', needsBackupRewrite: false },
});
const main: ResetEvent = { type: 'rowReset', row: 'Main' };
const wiped: ResetEvent = { type: 'backupCardWiped', row: 'Backup2' };
const rewritten: ResetEvent = { type: 'rowReset', row: 'Backup2' };

test.each<[ResetEvent[], boolean, boolean, string[]]>([
  [[], false, false, []],
  // The reply was lost, so the password may have changed. Leaving must show a warning.
  [[{ type: 'mainPasswordChanged' }], true, false, []],
  [[main, main], true, false, []],
  [[main, wiped], true, false, ['QDR3']],
  [[main, wiped, rewritten], true, true, []],
])('the state after the events %o', (events, hasAnyReset, isAllReset, wipedBackupCardIds) => {
  const state = events.reduce(reduceReset, initialResetState);
  expect(summarise(state, rows)).toEqual({ hasAnyReset, isAllReset, wipedBackupCardIds });
});
