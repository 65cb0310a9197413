/** Libraries for QR codes in several parts (BC-UR) and their content (CBOR). */
import '@/platform/nodeBuffer';

export { UR, URDecoder, UREncoder } from '@ngraveio/bc-ur';
export { decode, encode, Tagged } from 'cborg';
