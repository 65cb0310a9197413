/*
 * Builds EVM signing requests whose size follows from one number: a plain message, EIP-712 typed
 * data or the data of a contract call. They share a zero-amount rehearsal request and add their
 * own data type and payload. buildEvmCases combines the builders with one coin, so each network
 * gets the same set of cases.
 */
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { EthDataType, type EvmRawData } from '@/chains/ethereum/evmRawData';
import type { AddressEntity } from '@/coins/addressEntity';
import type { CoinType } from '@/coins/coinType.table';
import { getChainIdByCoinType } from '@/coins/evmChains';
import { buildRepeatedText, type SigningTestCase } from './signingTestCase';

/**
 * Must be spread first: the contract call then replaces the empty toAddress with its own.
 */
const requestOf = (coinType: CoinType, { index, address }: AddressEntity) => ({
  coinType,
  index,
  fromAddress: address,
  toAddress: '',
  amount: '0',
  isRehearsal: true,
});

export const buildEvmSignMessageRawData = (
  coinType: CoinType,
  address: AddressEntity,
  length: number,
): EvmRawData => ({
  ...requestOf(coinType, address),
  dataType: EthDataType.Message,
  data: buildRepeatedText(length),
});

export function buildEvmSignTypedDataRawData(
  coinType: CoinType,
  address: AddressEntity,
  length: number,
): EvmRawData {
  // The chain ID is part of the signed domain, so a coin without one throws instead of signing for
  // a wrong network.
  const chainId = getChainIdByCoinType(coinType);
  if (chainId === undefined) throw new Error(`chainId not found. coinType=${coinType}`);
  const typedData = {
    types: {
      EIP712Domain: [
        { name: 'name', type: 'string' },
        { name: 'version', type: 'string' },
        { name: 'chainId', type: 'uint256' },
      ],
      Mail: [{ name: 'contents', type: 'string' }],
    },
    primaryType: 'Mail',
    domain: { name: 'Quendalion Test', version: '1', chainId },
    message: { contents: buildRepeatedText(length) },
  };
  return {
    ...requestOf(coinType, address),
    dataType: EthDataType.TypedData,
    data: JSON.stringify(typedData),
  };
}

/** A contract call to the sender's own address, where it has no effect. */
export const buildEvmSignSmartRawData = (
  coinType: CoinType,
  address: AddressEntity,
  length: number,
): EvmRawData => ({
  ...requestOf(coinType, address),
  toAddress: address.address,
  dataType: EthDataType.SmartContract,
  data: `0x${bytesToHex(utf8ToBytes(buildRepeatedText(length)))}`,
});

type Build = typeof buildEvmSignMessageRawData;

const KINDS: [kind: string, title: string, paramLabel: string, build: Build][] = [
  ['message', 'signMessage', 'message 長度（字元）', buildEvmSignMessageRawData],
  ['typedData', 'signTypedData', 'contents 長度（字元）', buildEvmSignTypedDataRawData],
  ['smart', 'signSmart', 'data 長度（bytes）', buildEvmSignSmartRawData],
];

/**
 * With the default of 100, a message has 100 characters, while the contract call carries 100
 * bytes, written as 0x and 200 hex digits.
 */
export const buildEvmCases = (label: string, coinType: CoinType): SigningTestCase[] =>
  KINDS.map(([kind, title, paramLabel, build]) => ({
    key: `${coinType}-${kind}`,
    title: `${label} ${title}`,
    coinType,
    paramLabel,
    defaultParam: 100,
    // The builders are synchronous. `async` supplies the promise and turns a throw, such as for a
    // missing chain ID, into a rejection.
    buildRawData: async (address, length) => build(coinType, address, length),
  }));
