/*
 * Regular text in one size: 13 points on lines of 18.
 */
import { face } from '@/ui/theme/scale';
import { createRole } from './createRole';

export const Note = createRole(face.regular, ['tc13']);
