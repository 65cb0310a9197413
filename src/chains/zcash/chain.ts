import { pubkeyToAddressAndOutScript, ScriptType } from 'coin-packages/zcash/address';
import { CoinType } from '@/coins/coinType.table';
import { NETWORKS, readBitcoinAddress } from '../bitcoin/readAddress';
import type { Chains } from '../wallet/chain';
import { ZecRawDataMapper } from './zecRawData';

/** Transparent addresses only. */
export const zcash: Chains = {
  [CoinType.ZEC]: {
    isAddress: address => !!readBitcoinAddress(address, NETWORKS.zcash),
    account: {
      path: "m/44'/133'/0'",
      toAddress: publicKey => pubkeyToAddressAndOutScript(publicKey, ScriptType.P2PKH).address,
    },
    mapTransfer: ZecRawDataMapper.mapRawDataFromSendData,
  },
};
