/*
 * Describes Zcash to the rest of the wallet: which addresses it can pay, which account it uses and
 * how a payment becomes raw data. A public key becomes a P2PKH address, while receivers may also
 * have script addresses.
 */
import { pubkeyToAddressAndOutScript, ScriptType } from 'coin-packages/zcash/address';
import { CoinType } from '@/coins/coinType.table';
import { type BitcoinNetwork, readBitcoinAddress } from '../bitcoin/readAddress';
import type { Chains } from '../wallet/chain';
import { ZecRawDataMapper } from './zecRawData';

const NETWORK: BitcoinNetwork = { pubKeyHash: 0x1cb8, scriptHash: 0x1cbd };

/** Transparent addresses only. */
export const zcash: Chains = {
  [CoinType.ZEC]: {
    isAddress: address => !!readBitcoinAddress(address, NETWORK),
    account: {
      path: "m/44'/133'/0'",
      toAddress: publicKey => pubkeyToAddressAndOutScript(publicKey, ScriptType.P2PKH).address,
    },
    mapTransfer: ZecRawDataMapper.mapRawDataFromSendData,
  },
};
