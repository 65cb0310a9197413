/** Codes that are shown in parts (BC-UR), and what is in them (CBOR). */
import '@/platform/nodeBuffer';

export { UR, URDecoder, UREncoder } from '@ngraveio/bc-ur';
export { decode, encode, Tagged } from 'cborg';
