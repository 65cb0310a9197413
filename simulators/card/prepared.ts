/** A published app key and wallet, for cards that should be in use from the start. */
import { secp256k1 } from '@noble/curves/secp256k1.js';
import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import type { AppPrivateKey } from 'card-sdk/crypto/appPrivateKey';
import { emptyRegisters, pairedApp, type Registers, seedsOf } from './state';

const appPrivateKey = '7'.repeat(64) as AppPrivateKey;
const app = pairedApp(bytesToHex(secp256k1.getPublicKey(hexToBytes(appPrivateKey), false)), '@a Phone');

/** The phone's half of the pairing. */
export const knownApp = { appId: app.appId, appPrivateKey, appPublicKey: app.publicKey };

/** The test phrase whose keys and addresses are published for most chains. */
export const knownPhrase = `${'abandon '.repeat(11)}about`;

/** The state of a card that is paired with the known app. */
export const pairedRegisters: Registers = { ...emptyRegisters, password: '12345678', apps: [app] };

/** For a thief's card. */
export const thiefsSeeds = seedsOf(`${'test '.repeat(11)}junk`);

/** The same card with the wallet of the known phrase. */
export const walletRegisters: Registers = { ...pairedRegisters, seeds: seedsOf(knownPhrase) };
