/*
 * Converts between SOL, lamports and micro-lamports by moving the decimal point: 1.5 SOL is
 * 1500000000 lamports.
 */
import { moveDecimal } from '@/coins/units';

const SOL_DECIMALS = 9;
const MICRO = 6;

type Amount = string | number;

export const toSol = (lamports: Amount): string => moveDecimal(lamports, -SOL_DECIMALS);
export const toLamport = (sol: Amount): string => moveDecimal(sol, SOL_DECIMALS);
/**
 * For example, 250000 micro-lamports are 0.25 lamports.
 */
export const microLamportsToLamports = (microLamports: Amount): string => moveDecimal(microLamports, -MICRO);
export const lamportsToMicroLamports = (lamports: Amount): string => moveDecimal(lamports, MICRO);
