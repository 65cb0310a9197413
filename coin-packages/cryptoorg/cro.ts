/*
 * Sets up the shared Cosmos coin for Crypto.org with its constants and scripts; address derivation
 * and signing are inherited unchanged.
 */
import { scripts } from 'maker-data/cryptoorg/scripts.table';
import { CosmosCoin } from '../cosmos/cosmosCoin';

export { TX_TYPE } from '../cosmos/cosmosCoin';

/** 394', the index of Crypto.org (SLIP-44). */
export const COIN_TYPE = '8000018a';
export const CHAIN_ID = { CRO: 'crypto-org-chain-mainnet-1' } as const;

export default class CRO extends CosmosCoin {
  constructor() {
    super({ coinType: COIN_TYPE, chainId: CHAIN_ID.CRO, prefix: 'cro', denom: 'basecro', scripts });
  }
}
