export { assemblyCommandAndData, getCheckSum } from './apdu/frame';
export { removeHex0x } from './utils/hex';
export { getFullPath, getPath, hardenPath } from './utils/path';
export { checkSupportScripts } from './utils/scripts';
export {
  createAdaMasterKeyByMnemonic,
  createSeedsHexByMnemonic,
  createWalletByMnemonic,
  createWalletSeedByMnemonic,
} from './utils/seeds';
