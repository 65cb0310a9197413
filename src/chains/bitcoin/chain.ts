/** The Bitcoin family: Bitcoin, Litecoin, Dogecoin, Bitcoin Cash, Horizen. */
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

/** Each kind of Bitcoin address has an account of its own, but can pay all others. */
const bitcoinAccount = (path: string, toAddress: ToAddress): Chain => ({
  ...onNetwork(NETWORKS.bitcoin, path, toAddress),
  isAddressForMCard: isBitcoinAddressOf(P2PKH, P2SH, P2WPKH),
});

export const bitcoin: Chains = {
  // The cards' original account: BIP-49 addresses on a BIP-44 path.
  [CoinType.BTC]: bitcoinAccount("m/44'/0'/0'", toNestedSegwitAddress),
  [CoinType.BTC49]: bitcoinAccount("m/49'/0'/0'", toNestedSegwitAddress),
  [CoinType.BTC84]: bitcoinAccount("m/84'/0'/0'", toSegwitAddress),
  [CoinType.BTC86]: bitcoinAccount("m/86'/0'/0'", toTaprootAddress),
  [CoinType.LTC]: {
    ...onNetwork(NETWORKS.litecoin, "m/44'/2'/0'", toNestedSegwitAddress),
    // Cards don't support taproot on Litecoin.
    isAddress: address => ![undefined, P2TR].includes(readBitcoinAddress(address, NETWORKS.litecoin)),
  },
  [CoinType.DOGE]: onNetwork(NETWORKS.dogecoin, "m/44'/3'/0'", toKeyHashAddress),
  // This network was shut down, so no new addresses are derived.
  [CoinType.ZEN]: { isAddress: address => !!readBitcoinAddress(address, NETWORKS.horizen) },
  [CoinType.BCH]: {
    isAddress: address => !!toCashAddress(address),
    account: { path: "m/44'/145'/0'", toAddress: toBitcoinCashAddress },
    mapTransfer: BtcRawDataMapper.mapRawDataFromSendData,
  },
};
