/** Turns JSON-RPC requests of dApps into signing requests. */
import { pickSigned, requireTypedData } from 'coin-packages/ethereum/typedData';
import type { CoinType } from '@/coins/coinType.table';
import { foreignText } from '@/utils/foreignText';
import { UrlUtils } from '@/utils/urlUtils';
import type { DappInfo, DappRawData } from '../wallet/rawData';
import { attempt } from './contractCalls';
import { EthRawDataMapper, type RpcTransaction } from './ethRawDataMapper';
import { EthDataType, type EvmRawData } from './evmRawData';
import { decodeHexToUtf8 } from './messageText';

export enum WalletConnectEventType {
  SEND_TX = 'eth_sendTransaction',
  SIGN_TX = 'eth_signTransaction',
  SIGN = 'eth_sign',
  PERSONAL_SIGN = 'personal_sign',
  SIGN_TYPED_DATA = 'eth_signTypedData',
  SIGN_TYPED_DATA_v4 = 'eth_signTypedData_v4',
  SWITCH_CHAIN = 'wallet_switchEthereumChain',
}

export interface RpcRequest {
  method: string;
  params?: unknown[];
}

/** The dApp's description of itself. Don't trust it. */
export interface PeerMeta {
  name: string;
  url: string;
  icons?: string[];
  description?: string;
}

/** Empty for URLs without a host: such a dApp can only be shown by its name. */
function hostOf(url: string): string {
  try {
    return UrlUtils.getHostName(url);
  } catch {
    return '';
  }
}

export function mapDappInfo({ name, url, icons }: PeerMeta): DappInfo {
  const dappDomain = hostOf(url);
  return {
    dappName: foreignText(name),
    dappDomain,
    dappIconUrl: icons?.[0] ?? '',
    dappUrl: dappDomain && url,
  };
}

function requireText(value: unknown, mapper: string): string {
  if (typeof value !== 'string' || !value) throw new Error(`${mapper}.mapFrom return null.`);
  return value;
}

const looksLikeAddress = (text: string) => /^0x[\da-f]{40}$/i.test(text);

/** "eth_sign" names the address first, "personal_sign" the message. Some sites turn that one round, too. */
function isAddressFirst({ method, params: [first, second] = [] }: RpcRequest): boolean {
  const areTexts = typeof first === 'string' && typeof second === 'string';
  const isTurned = areTexts && looksLikeAddress(first) && !looksLikeAddress(second);
  return method === WalletConnectEventType.SIGN || isTurned;
}

export const SignMessageRawDataMapper = {
  mapSignMessageRawData: (
    request: RpcRequest,
    index: number,
    coinType: CoinType,
    peerMeta?: PeerMeta,
  ): EvmRawData => ({
    amount: '0',
    data: SignMessageRawDataMapper.mapMessage(request),
    dataType: EthDataType.Message,
    fromAddress: SignMessageRawDataMapper.mapFrom(request),
    toAddress: '',
    index,
    dappInfo: peerMeta && mapDappInfo(peerMeta),
    coinType,
  }),

  mapFrom: (request: RpcRequest): string =>
    requireText(request.params?.[isAddressFirst(request) ? 0 : 1], 'SignMessageRawDataMapper'),

  mapMessage(request: RpcRequest): string {
    const message = request.params?.[isAddressFirst(request) ? 1 : 0];
    if (typeof message !== 'string') throw new Error('SignMessageRawDataMapper: the message is no text');
    return message;
  },

  decodeHexToUtf8,
  mapDappInfo,
};

/**
 * Typed data as JSON. A text is written anew: with a key that it names twice, the scanning service could read other data
 * than those that are signed. Some dApps leave out `EIP712Domain` when the domain is empty.
 */
export function toTypedDataText(given: unknown): string {
  const typedData = typeof given === 'string' ? attempt(() => JSON.parse(given)) : given;
  if (typedData === undefined) return String(given);
  if (!typedData?.types || typedData.types.EIP712Domain) return JSON.stringify(typedData);
  return JSON.stringify({ ...typedData, types: { EIP712Domain: [], ...typedData.types } });
}

export const SignTypedDataRawDataMapper = {
  mapSignTypedDataRawData: (
    request: RpcRequest,
    index: number,
    coinType: CoinType,
    peerMeta?: PeerMeta,
  ): EvmRawData => ({
    data: SignTypedDataRawDataMapper.mapTypedData(request),
    amount: '0',
    dataType: EthDataType.TypedData,
    fromAddress: SignTypedDataRawDataMapper.mapFrom(request),
    toAddress: '',
    index,
    dappInfo: peerMeta && mapDappInfo(peerMeta),
    coinType,
  }),

  mapFrom: ({ params = [] }: RpcRequest): string => requireText(params[0], 'SignTypedDataRawDataMapper'),

  /** Some dApps send an object in place of a text. */
  mapTypedData({ params = [] }: RpcRequest): string {
    const [, given = ''] = params;
    return toTypedDataText(given);
  },

  /** For the confirmation: the typed data as plain lines, and its parts as JSON. */
  mapDisplayMessageByTypedData(typedDataText = '') {
    const request: unknown = JSON.parse(typedDataText);
    requireTypedData(request, 'SignTypedDataRawDataMapper.mapDisplayMessageByTypedData');
    const typedData = pickSigned(request);
    const filled = Object.fromEntries(Object.entries(typedData).filter(([, value]) => value));
    const pretty = (value: unknown) => JSON.stringify(value, null, 3);
    return {
      displayMessage: JSON.stringify(filled, null, 1).replace(/["{},]/g, ''),
      Eip712TypeData: {
        primaryTypeString: JSON.stringify(typedData.primaryType),
        prettifyTypes: pretty(typedData.types),
        prettifyDomain: pretty(typedData.domain),
        prettifyMessage: pretty(typedData.message),
      },
    };
  },
};

export const SignTransactionRawDataMapper = {
  mapSignTransactionRawData: (
    { params = [] }: RpcRequest,
    index: number,
    coinType: CoinType,
    peerMeta?: PeerMeta,
  ): EvmRawData => ({
    ...EthRawDataMapper.mapFromRpcTransaction(index, (params[0] ?? {}) as RpcTransaction, coinType, false),
    dappInfo: peerMeta && mapDappInfo(peerMeta),
  }),

  mapFrom: ({ params = [] }: RpcRequest): string =>
    requireText((params[0] as RpcTransaction | undefined)?.from, 'SignTransactionRawDataMapper'),
};

/** A transaction without a recipient deploys a contract, which this wallet doesn't support. */
export const createsContract = ({ method, params = [] }: RpcRequest): boolean =>
  [WalletConnectEventType.SEND_TX, WalletConnectEventType.SIGN_TX].some(kind => kind === method) &&
  !(params[0] as RpcTransaction | undefined)?.to;

/** An error text for the dApp's developers. */
export const NO_CONTRACTS = 'This wallet creates no contracts: the transaction needs "to".';

/** Accepts all signing methods, and throws on others. */
export function mapDappRequest(
  request: RpcRequest,
  index: number,
  coinType: CoinType,
  peerMeta: PeerMeta,
): DappRawData<EvmRawData>;
export function mapDappRequest(request: RpcRequest, index: number, coinType: CoinType): EvmRawData;
export function mapDappRequest(
  request: RpcRequest,
  index: number,
  coinType: CoinType,
  peerMeta?: PeerMeta,
): EvmRawData {
  const { SEND_TX, SIGN_TX, SIGN, PERSONAL_SIGN, SIGN_TYPED_DATA, SIGN_TYPED_DATA_v4 } =
    WalletConnectEventType;
  switch (request.method) {
    case SEND_TX:
    case SIGN_TX:
      return SignTransactionRawDataMapper.mapSignTransactionRawData(request, index, coinType, peerMeta);
    case SIGN_TYPED_DATA:
    case SIGN_TYPED_DATA_v4:
      return SignTypedDataRawDataMapper.mapSignTypedDataRawData(request, index, coinType, peerMeta);
    case PERSONAL_SIGN:
    case SIGN:
      return SignMessageRawDataMapper.mapSignMessageRawData(request, index, coinType, peerMeta);
    default:
      throw new Error(`handleRawPayload cannot handle method = ${request.method}`);
  }
}
