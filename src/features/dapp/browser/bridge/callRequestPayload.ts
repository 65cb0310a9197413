/** Converts a page's request into one that the wallet can show and sign. */

import {
  type PeerMeta,
  type RpcRequest,
  SignMessageRawDataMapper,
  SignTransactionRawDataMapper,
  SignTypedDataRawDataMapper,
} from '@/chains/ethereum/dappRequests';
import type { EvmRawData } from '@/chains/ethereum/evmRawData';
import type { AddressEntity } from '@/coins/addressEntity';
import type { CoinType } from '@/coins/coinType.table';
import { useDAppNameFromUrl } from '@/features/webPage/pageAddress';

/**
 * Picks a mapper by the request's method and runs it, so that a signing request becomes raw data
 * for the wallet. The hook fixes the coin, the page's metadata and the account, and the function
 * it returns then takes one request at a time. The raw data goes both to the callback and back to
 * the caller. Switching networks is named here but has no mapper, so such a request throws.
 */
export enum JSON_RPC_METHOD {
  PERSONAL_SIGN = 'personal_sign',
  ETH_SIGN_TYPED_DATA_V4 = 'eth_signTypedData_v4',
  ETH_SEND_TRANSACTION = 'eth_sendTransaction',
  ETH_WALLET_SWITCH_CHAIN = 'wallet_switchEthereumChain',
}

/** A page's metadata in the format of WalletConnect. */
export const useConnectedPeerMeta = (url: string, iconUrl: string): Required<PeerMeta> => ({
  name: useDAppNameFromUrl(url),
  description: '',
  url,
  icons: [iconUrl],
});

/**
 * Mappers are called without their class, so one added here mustn't depend on `this`.
 */
const MAPPERS = new Map<string, (...args: [RpcRequest, number, CoinType, PeerMeta]) => EvmRawData>([
  [JSON_RPC_METHOD.PERSONAL_SIGN, SignMessageRawDataMapper.mapSignMessageRawData],
  [JSON_RPC_METHOD.ETH_SIGN_TYPED_DATA_V4, SignTypedDataRawDataMapper.mapSignTypedDataRawData],
  [JSON_RPC_METHOD.ETH_SEND_TRANSACTION, SignTransactionRawDataMapper.mapSignTransactionRawData],
]);

export function useHandleCallRequestPayload(
  coinType: CoinType,
  onRawDataCreated: (rawData: EvmRawData) => void,
  url: string,
  iconUrl: string,
  selectedAddress?: Pick<AddressEntity, 'index'>,
) {
  const peerMeta = useConnectedPeerMeta(url, iconUrl);
  return (request: RpcRequest): EvmRawData => {
    const map = MAPPERS.get(request.method);
    if (!map) throw new Error(`DappWebView handleRawPayload cannot handle method = ${request.method}`);
    // `??` replaces only a missing account or index, so an index of 0 stays as it is.
    const rawData = map(request, selectedAddress?.index ?? 0, coinType, peerMeta);
    onRawDataCreated(rawData);
    return rawData;
  };
}
