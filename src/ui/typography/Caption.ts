/*
 * Small regular text from 11 to 13 points, built by `createRole`.
 */
import { face } from '@/ui/theme/scale';
import { createRole } from './createRole';

export const Caption = createRole(face.regular, ['tc11', 'tc12', 'tc13']);
