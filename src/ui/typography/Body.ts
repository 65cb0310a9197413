/*
 * Regular text from 12 to 18 points; `Body.en17` has lines of 24.
 */
import { face } from '@/ui/theme/scale';
import { createRole } from './createRole';

export const Body = createRole(face.regular, [
  'en14',
  'en15',
  'en17',
  'en18',
  'tc12',
  'tc13',
  'tc14',
  'tc16',
]);
