export { ECDSACoin } from './coin/ecdsaCoin';
export { EDDSACoin } from './coin/eddsaCoin';
export { getPublicKeyByPath } from './coin/publicKey';
export { signData } from './coin/signData';
export { signECDSA } from './coin/signECDSA';
export { SignCurve } from './commands.table';
