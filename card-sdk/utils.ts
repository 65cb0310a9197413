export { assemblyCommandAndData, getCheckSum } from './apdu/frame';
export { removeHex0x } from './utils/hex';
export { getFullPath, getPath, hardenPath } from './utils/path';
export {
  createAdaMasterKeyByMnemonic,
  createSeedsHexByMnemonic,
  createWalletByMnemonic,
  createWalletSeedByMnemonic,
} from './utils/seeds';
