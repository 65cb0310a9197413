/*
 * Builds the programs for chain ID 56 from Ethereum's legacy ones.
 */
import { legacyPrograms } from './ethereum';
import type { Programs } from './programs';

export const programs: Programs = legacyPrograms(56n, 'BNB');
