/*
 * Describes a Stellar network once and shares it among XLM and both Kinesis coins. What differs
 * between them is looked up by coin type when it is needed.
 */
import { CoinType } from '@/coins/coinType.table';
import { BIP44, SLIP0010 } from '@/coins/stellar.table';
import { SECOND } from '@/utils/time';
import type { Chain, Chains } from '../wallet/chain';
import { isStellarAddress } from './address';
import { isStellarMemo } from './memo';
import { StellarRawDataMapper } from './stellarRawData';

const network: Chain = {
  isAddress: isStellarAddress,
  nobody: 'GAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAWHF',
  isMemo: isStellarMemo,
  // Asks the servers of the coin's own network. They are imported only at this point, so the other
  // checks work without loading them.
  async needsMemo(coinType, address) {
    const { StellarAPI } = await import('./horizon');
    return new StellarAPI(coinType).requiresMemo(address);
  },
  protocols: [BIP44, SLIP0010],
  // Its servers answer once a payment is in a block.
  answerMs: 12 * SECOND,
  mapTransfer: StellarRawDataMapper.mapRawDataFromSendData,
};

/** The Kinesis networks are forks of Stellar. */
export const stellar: Chains = {
  [CoinType.XLM]: network,
  [CoinType.KAU]: network,
  [CoinType.KAG]: network,
};
