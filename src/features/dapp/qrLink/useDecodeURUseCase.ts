/*
 * Accepts only UR codes of the type for Ethereum sign requests and passes a plain byte copy of
 * their content to the decoder.
 */
import type { UR } from '@ngraveio/bc-ur';
import { DecodeErrorMessage, decodeEthSignRequest, type EthSignRequest } from './ethSignRequest';

export async function decodeUR(ur: Pick<UR, 'type' | 'cbor'>): Promise<EthSignRequest> {
  if (ur.type !== 'eth-sign-request') throw new Error(DecodeErrorMessage.UNKNOWN_QR_CODE_FORMAT);
  return decodeEthSignRequest(Uint8Array.from(ur.cbor));
}

export const useDecodeURUseCase = () => decodeUR;
