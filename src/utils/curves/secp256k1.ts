/*
 * Sets the table width once for both exports, which share a base point.
 */
import { schnorr, secp256k1 } from '@noble/curves/secp256k1.js';
import { TABLE_WIDTH } from './tableWidth';

secp256k1.Point.BASE.precompute(TABLE_WIDTH);

export { schnorr, secp256k1 };
