/*
 * Bold text in one size: 20 points on lines of 28.
 */
import { face } from '@/ui/theme/scale';
import { createRole } from './createRole';

export const LargeTitle = createRole(face.bold, ['tc20']);
