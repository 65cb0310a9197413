/** Converts a dApp's request into one that the wallet can show, sign and answer. */
import type { WalletKitTypes } from '@reown/walletkit';
import { mapDappRequest, type PeerMeta, WalletConnectEventType } from '@/chains/ethereum/dappRequests';
import type { CoinType } from '@/coins/coinType.table';
import { getAddrIndexInDecimals } from '@/coins/keyId';
import { type ForeignRequest, type SelectedAccount, SignFlowType } from '@/features/requests/foreignRequest';
import { steadyNow } from '@/platform/steadyClock';
import { mapEvmCoinTypeFromCaipChainIdSafely } from '@/services/walletConnect/caip';
import type { ConnectedWallets } from '@/state/walletConnect';
import { now, SECOND } from '@/utils/time';

type Payload = WalletKitTypes.SessionRequest;

/** Requests without a chain use the first chain of the session. */
function requireRequestCoinType({ params }: Payload, connectedCoinType: CoinType): CoinType {
  const { chainId } = params;
  if (!chainId) return connectedCoinType;
  const coinType = mapEvmCoinTypeFromCaipChainIdSafely(chainId);
  // The message goes back to the dApp as the reason for the rejection. If 'eip155:5' had no coin
  // type, it would read "Unsupported chain 5".
  if (!coinType) throw new Error(`Unsupported chain ${chainId.replace('eip155:', '')}`);
  return coinType;
}

/**
 * The expiry is a wall clock time in seconds, while validUntil counts on the steady clock in
 * milliseconds, so the time left is added to steadyNow. With an expiry of 1000, now at 940000 and
 * steadyNow at 5000, the result is 5000 + 1000000 - 940000 = 65000, which is 60 seconds ahead.
 * Without an expiry, validUntil stays undefined.
 */
export function mapSessionRequest(
  payload: Payload,
  connectedCoinType: CoinType,
  peerMeta: PeerMeta,
): ForeignRequest {
  const { id, topic, params } = payload;
  const { method, params: args, expiryTimestamp } = params.request;
  const coinType = requireRequestCoinType(payload, connectedCoinType);
  return {
    id,
    origin: topic,
    // The index is set later, from the address in the request.
    rawData: mapDappRequest({ method, params: args }, 0, coinType, peerMeta),
    signFlowType:
      method === WalletConnectEventType.SEND_TX ? SignFlowType.SignAndSend : SignFlowType.OnlySign,
    validUntil: expiryTimestamp && steadyNow() + expiryTimestamp * SECOND - now(),
  };
}

/**
 * Gives one account for each address of each coin type, with the index taken from its key ID. No
 * connected wallets give an empty list.
 */
export const toAccounts = (wallets: ConnectedWallets): SelectedAccount[] =>
  Object.entries(wallets).flatMap(([coinType, addresses]) =>
    addresses.map(({ address, keyId }) => ({ coinType, address, index: getAddrIndexInDecimals(keyId) })),
  );
