import { isAddress, pubkeyToAddress, ScriptType } from 'coin-packages/kaspa/address';
import { CoinType } from '@/coins/coinType.table';
import { BtcRawDataMapper } from '../bitcoin/btcRawData';
import type { Chains } from '../wallet/chain';

export const kaspa: Chains = {
  [CoinType.KAS]: {
    isAddress,
    /** An address that is paid by a Schnorr key, which it holds whole. */
    account: {
      path: "m/44'/111111'/0'",
      toAddress: publicKey => pubkeyToAddress(publicKey, ScriptType.P2PK_SCHNORR),
    },
    mapTransfer: BtcRawDataMapper.mapRawDataFromSendData,
  },
};
