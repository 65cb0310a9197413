/** The application, and what is tried with it. */
import '@/app/entry';
import { walk } from './roads';

Object.assign(globalThis, { walk });
