import { encodeRlp } from 'ethers/utils';
import { removeHex0x } from '../utils/hex';

/** What RLP can carry: byte strings, and lists of what RLP can carry. */
export type RlpItem = Uint8Array | RlpItem[];

/** RLP as Ethereum defines it (Yellow Paper, appendix B), in hex. */
export const rlpToHex = (item: RlpItem): string => removeHex0x(encodeRlp(item));
