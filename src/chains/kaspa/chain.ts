/*
 * Describes Kaspa to the wallet code: how addresses are checked, which account path is derived,
 * how a public key becomes a Schnorr address, and that transfers use the raw data mapping of
 * Bitcoin.
 */
import { isAddress, pubkeyToAddress, ScriptType } from 'coin-packages/kaspa/address';
import { CoinType } from '@/coins/coinType.table';
import { BtcRawDataMapper } from '../bitcoin/btcRawData';
import type { Chains } from '../wallet/chain';

export const kaspa: Chains = {
  [CoinType.KAS]: {
    isAddress,
    /** Addresses contain the whole Schnorr public key. */
    account: {
      path: "m/44'/111111'/0'",
      toAddress: publicKey => pubkeyToAddress(publicKey, ScriptType.P2PK_SCHNORR),
    },
    mapTransfer: BtcRawDataMapper.mapRawDataFromSendData,
  },
};
