import { openDatabase, prepareDatabase } from '@/platform/database';
import { openRealm } from './getRealm';
import type { Realm } from './realm';

/** An empty database of its own for each test. */
export async function createTestRealm(): Promise<Realm> {
  await prepareDatabase();
  return openRealm(openDatabase());
}
