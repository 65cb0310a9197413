/**
 * Stands for each file that a build has not been given: no commands, no scripts, no tokens, no firmware. Without commands,
 * the application is a wallet for the phone alone.
 */
export const commands = {};
export const COMMAND = {};
export const ECDSA = {};
export const scripts = {};
export const chains = {};
export const DENOMTYPE = {};
export const DENOMTYPE_CLASSIC = {};
export const TOKENTYPE = [];
export const TOKEN_TYPE = [];
export const TOKEN_INFO = [];
export const TOKENS = [];
export const TOKEN_SIGS = [];
export const firmwareScripts = {};
export const firmware = {};
