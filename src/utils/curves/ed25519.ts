/*
 * Sets the base point's table width before importers can multiply with it.
 */
import { ed25519 } from '@noble/curves/ed25519.js';
import { TABLE_WIDTH } from './tableWidth';

ed25519.Point.BASE.precompute(TABLE_WIDTH);

export { ed25519 };
