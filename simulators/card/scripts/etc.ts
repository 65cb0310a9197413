import { legacyPrograms } from './ethereum';
import type { Programs } from './programs';

/** Of this chain, cards only sign payments. */
export const programs: Programs = { TRANSFER: legacyPrograms(61n, 'ETC').TRANSFER };
