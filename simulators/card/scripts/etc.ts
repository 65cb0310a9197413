import { legacyPrograms } from './ethereum';
import type { Programs } from './programs';

/** Payments alone. */
export const programs: Programs = { TRANSFER: legacyPrograms(61n, 'ETC').TRANSFER };
