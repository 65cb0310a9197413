/*
 * Describes Polkadot and Kusama to the wallet: how their addresses are read, where their accounts
 * lie and how a transfer is mapped. Both entries come from onNetwork and differ in prefix, path
 * and the address in nobody.
 */
import { bytesToHex } from '@noble/hashes/utils.js';
import { decodeAddress, encodeAddress, pubKeyToAddress } from 'coin-packages/polkadot/address';
import { CoinType } from '@/coins/coinType.table';
import { SECOND } from '@/utils/time';
import type { Chain, ChainAccount, Chains } from '../wallet/chain';
import { PolkadotFamilyRawDataMapper } from './polkadotRawData';

/** The generic Substrate prefix. */
const ANY_NETWORK = 42;

function toUsualForm(address: string, network: number): string | undefined {
  try {
    const decoded = decodeAddress(address);
    // With network 2, prefixes 2 and 42 pass, and both come out with prefix 2. An address with
    // prefix 0 is refused, although its account ID would be valid there too.
    const isHere = [network, ANY_NETWORK].includes(decoded.network);
    return isHere ? encodeAddress(decoded.accountId, network) : undefined;
  } catch {
    return undefined;
  }
}

/**
 * An address counts as valid exactly if toUsualForm can convert it.
 */
const onNetwork = (network: number, path: string, nobody: string): Chain & { account: ChainAccount } => ({
  isAddress: address => !!toUsualForm(address, network),
  toUsualForm: address => toUsualForm(address, network),
  nobody,
  account: { path, toAddress: publicKey => pubKeyToAddress(bytesToHex(publicKey), network) },
  // It may have to be sent twice.
  answerMs: 12 * SECOND,
  mapTransfer: PolkadotFamilyRawDataMapper.mapRawDataFromSendData,
});

export const polkadot = {
  [CoinType.DOT]: onNetwork(0, "m/44'/354'/0'", '111111111111111111111111111111111HC1'),
  [CoinType.KSM]: onNetwork(2, "m/44'/434'/0'", 'CaKWz5omakTK7ovp4m3koXrHyHb7NG3Nt7GENHbviByZpKp'),
} satisfies Chains;
