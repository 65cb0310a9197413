/*
 * Configures CosmosCoin for the Cosmos Hub: the class passes its constants and script table to the
 * base and adds no behaviour.
 */
import { scripts } from 'maker-data/cosmos/scripts.table';
import { CosmosCoin } from './cosmosCoin';

export { TX_TYPE } from './cosmosCoin';

/** 118', the index of the Cosmos Hub (SLIP-44). */
export const COIN_TYPE = '80000076';
export const CHAIN_ID = { ATOM: 'cosmoshub-4' } as const;

export default class ATOM extends CosmosCoin {
  constructor() {
    super({ coinType: COIN_TYPE, chainId: CHAIN_ID.ATOM, prefix: 'cosmos', denom: 'uatom', scripts });
  }
}
