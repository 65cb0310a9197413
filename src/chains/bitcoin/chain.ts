/** The chains whose payments spend outputs with Bitcoin's scripts. */
import { CoinType } from '@/coins/coinType.table';
import type { Chain, ChainAccount, Chains } from '../wallet/chain';
import { toKeyHashAddress, toNestedSegwitAddress, toSegwitAddress, toTaprootAddress } from './address';
import { BtcRawDataMapper } from './btcRawData';
import { isBitcoinCashAddress, toBitcoinCashAddress } from './cashAddress';
import { BitcoinAddressType, type BitcoinNetwork, NETWORKS, readBitcoinAddress } from './readAddress';

const { P2PKH, P2SH, P2WPKH } = BitcoinAddressType;

const paysTo =
  (...types: BitcoinAddressType[]) =>
  (address: string): boolean => {
    const type = readBitcoinAddress(address, NETWORKS.bitcoin);
    return !!type && types.includes(type);
  };

const onNetwork = (network: BitcoinNetwork, account?: ChainAccount): Chain => ({
  isAddress: address => !!readBitcoinAddress(address, network),
  account,
  mapTransfer: BtcRawDataMapper.mapRawDataFromSendData,
});

/** Each kind of address has an account of its own; all pay each other. */
const bitcoinAccount = (account?: ChainAccount): Chain => ({
  ...onNetwork(NETWORKS.bitcoin, account),
  isAddressForMCard: paysTo(P2PKH, P2SH, P2WPKH),
});

export const bitcoin: Chains = {
  [CoinType.BTC]: bitcoinAccount(),
  [CoinType.BTC49]: bitcoinAccount({
    path: "m/49'/0'/0'",
    toAddress: publicKey => toNestedSegwitAddress(publicKey, 0x05),
  }),
  [CoinType.BTC84]: bitcoinAccount({
    path: "m/84'/0'/0'",
    toAddress: publicKey => toSegwitAddress(publicKey, 'bc'),
  }),
  [CoinType.BTC86]: bitcoinAccount({
    path: "m/86'/0'/0'",
    toAddress: publicKey => toTaprootAddress(publicKey, 'bc'),
  }),
  [CoinType.LTC]: onNetwork(NETWORKS.litecoin, {
    path: "m/44'/2'/0'",
    toAddress: publicKey => toNestedSegwitAddress(publicKey, 0x32),
  }),
  [CoinType.DOGE]: onNetwork(NETWORKS.dogecoin, {
    path: "m/44'/3'/0'",
    toAddress: publicKey => toKeyHashAddress(publicKey, 0x1e),
  }),
  [CoinType.BCH]: {
    // The old form looks like Bitcoin's.
    isAddress: address => isBitcoinCashAddress(address) || paysTo(P2PKH, P2SH)(address),
    account: { path: "m/44'/145'/0'", toAddress: toBitcoinCashAddress },
    mapTransfer: BtcRawDataMapper.mapRawDataFromSendData,
  },
  [CoinType.ZEC]: onNetwork(NETWORKS.zcash),
  [CoinType.ZEN]: onNetwork(NETWORKS.horizen),
};
