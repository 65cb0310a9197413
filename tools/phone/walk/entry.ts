/** The application together with the steps that test it. */
import '@/app/entry';
import { walk } from './roads';

Object.assign(globalThis, { walk });
