/** The chains whose payments spend outputs by Bitcoin's scripts. */
import { toCashAddress } from 'coin-packages/bitcoin/chains';
import { CoinType } from '@/coins/coinType.table';
import type { Chain, Chains } from '../wallet/chain';
import { toKeyHashAddress, toNestedSegwitAddress, toSegwitAddress, toTaprootAddress } from './address';
import { BtcRawDataMapper } from './btcRawData';
import { toBitcoinCashAddress } from './cashAddress';
import { BitcoinAddressType, type BitcoinNetwork, NETWORKS, readBitcoinAddress } from './readAddress';

type ToAddress = (publicKey: Uint8Array, network: BitcoinNetwork) => string;

const onNetwork = (network: BitcoinNetwork, path: string, toAddress: ToAddress): Chain => ({
  isAddress: address => !!readBitcoinAddress(address, network),
  account: { path, toAddress: publicKey => toAddress(publicKey, network) },
  mapTransfer: BtcRawDataMapper.mapRawDataFromSendData,
});

const isBitcoinAddressOf =
  (...types: BitcoinAddressType[]) =>
  (address: string): boolean => {
    const type = readBitcoinAddress(address, NETWORKS.bitcoin);
    return !!type && types.includes(type);
  };

const { P2PKH, P2SH, P2WPKH, P2TR } = BitcoinAddressType;

/** Each kind of address has an account of its own; all pay each other. */
const bitcoinAccount = (path: string, toAddress: ToAddress): Chain => ({
  ...onNetwork(NETWORKS.bitcoin, path, toAddress),
  isAddressForMCard: isBitcoinAddressOf(P2PKH, P2SH, P2WPKH),
});

export const bitcoin: Chains = {
  // The first account of the cards: addresses like those of BIP-49, keys where BIP-44 has them.
  [CoinType.BTC]: bitcoinAccount("m/44'/0'/0'", toNestedSegwitAddress),
  [CoinType.BTC49]: bitcoinAccount("m/49'/0'/0'", toNestedSegwitAddress),
  [CoinType.BTC84]: bitcoinAccount("m/84'/0'/0'", toSegwitAddress),
  [CoinType.BTC86]: bitcoinAccount("m/86'/0'/0'", toTaprootAddress),
  [CoinType.LTC]: {
    ...onNetwork(NETWORKS.litecoin, "m/44'/2'/0'", toNestedSegwitAddress),
    // Cards know no taproot there.
    isAddress: address => ![undefined, P2TR].includes(readBitcoinAddress(address, NETWORKS.litecoin)),
  },
  [CoinType.DOGE]: onNetwork(NETWORKS.dogecoin, "m/44'/3'/0'", toKeyHashAddress),
  // The network has moved: nobody should be given a new address there.
  [CoinType.ZEN]: { isAddress: address => !!readBitcoinAddress(address, NETWORKS.horizen) },
  [CoinType.BCH]: {
    isAddress: address => !!toCashAddress(address),
    account: { path: "m/44'/145'/0'", toAddress: toBitcoinCashAddress },
    mapTransfer: BtcRawDataMapper.mapRawDataFromSendData,
  },
};
