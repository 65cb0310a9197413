/** An app and a wallet that everybody knows: for cards that are to be in use from the start. */
import { secp256k1 } from '@noble/curves/secp256k1.js';
import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import type { AppPrivateKey } from 'card-sdk/crypto/appPrivateKey';
import { emptyRegisters, pairedApp, type Registers, seedsOf } from './state';

const appPrivateKey = '7'.repeat(64) as AppPrivateKey;
const app = pairedApp(bytesToHex(secp256k1.getPublicKey(hexToBytes(appPrivateKey), false)), '@a Phone');

/** What the phone keeps of its pairing. */
export const knownApp = { appId: app.appId, appPrivateKey, appPublicKey: app.publicKey };

/** The phrase whose keys and addresses are published for most chains. */
export const knownPhrase = `${'abandon '.repeat(11)}about`;

/** A card that the known app has paired with. */
export const pairedRegisters: Registers = { ...emptyRegisters, password: '12345678', apps: [app] };

/** One that holds the wallet of the known phrase besides. */
export const walletRegisters: Registers = { ...pairedRegisters, seeds: seedsOf(knownPhrase) };
