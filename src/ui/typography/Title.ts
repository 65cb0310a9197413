/*
 * Semibold text from 15 to 26 points, built by `createRole`.
 */
import { face } from '@/ui/theme/scale';
import { createRole } from './createRole';

export const Title = createRole(face.semibold, ['en15', 'en17', 'en22', 'tc15', 'tc16', 'tc20', 'tc26']);
