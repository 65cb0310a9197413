/**
 * The language of the Uvo and Ro cards. An operation is named by its namespace: `mcu.control.powerOff`. Each
 * namespace is a file beside this one and can be had on its own.
 */
export * as apdu from './apdu';
export * as coin from './coin';
export * as common from './common';
export * as config from './config';
export * as crypto from './crypto';
export * as device from './device';
export * as error from './error';
export * as info from './info';
export * as mcu from './mcu';
export * as setting from './setting';
export { type BleManager, BleTransport } from './transport/bleTransport';
export { CardType, type Transport } from './transport/transport';
export * as tx from './tx';
export * as utils from './utils';
export * as wallet from './wallet';
