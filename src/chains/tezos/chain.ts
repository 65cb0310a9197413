/*
 * Registers XTZ with its address check, a time limit of 12 seconds for answers and the mapper for
 * transfers; an address passes if `addressStrToHex` converts it without throwing.
 */
import { addressStrToHex } from 'coin-packages/tezos/names';
import { CoinType } from '@/coins/coinType.table';
import { SECOND } from '@/utils/time';
import type { Chains } from '../wallet/chain';
import { XtzRawDataMapper } from './xtzRawData';

function isTezosAddress(address: string): boolean {
  try {
    return !!addressStrToHex(address);
  } catch {
    return false;
  }
}

export const tezos: Chains = {
  [CoinType.XTZ]: {
    isAddress: isTezosAddress,
    nobody: 'tz1Ke2h7sDdakHJQh8WX4Z372du1KChsksyU',
    // It may have to be sent twice.
    answerMs: 12 * SECOND,
    mapTransfer: XtzRawDataMapper.mapRawDataFromSendData,
  },
};
