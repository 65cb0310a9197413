/**
 * A web application that asks this wallet for signatures, for tests and for people who try things:
 * `await askWallet('personal_sign', ['0x68656c6c6f', address])` in the browser's console.
 */
import { useEffect, useRef } from 'react';
import { mapDappRequest, WalletConnectEventType } from '@/chains/ethereum/dappRequests';
import { EthRawDataMapper, type RpcTransaction } from '@/chains/ethereum/ethRawDataMapper';
import { CoinType } from '@/coins/coinType.table';
import { SignFlowType } from '@/features/requests/foreignRequest';
import { useForeignRequests } from '@/features/requests/useForeignRequests';
import { ServiceType } from '@/features/sign/txTrackingData';
import { useSignAndSend } from '@/features/sign/useSignAndSend';
import { useOneWalletByFilter } from '@/services/wallets/walletHooks';

/**
 * Both functions may be undefined, since they exist only while the component below is mounted.
 */
declare global {
  var askWallet: ((method: string, params: unknown[]) => Promise<string>) | undefined;
  /**
   * Like a service of the wallet itself: sends several transactions, one after the other. Resolves to those that were
   * sent.
   */
  var payInTurn: ((transactions: RpcTransaction[]) => Promise<string[]>) | undefined;
}

const PEER = { name: 'Dexter Swap', url: 'https://app.dexter.example' };

/**
 * Puts two functions on the global object, each backed by a hook: askWallet goes the way of a
 * foreign request, payInTurn that of the wallet's own services. Both work with Ethereum only.
 */
export function SimulatedDapp() {
  const wallet = useOneWalletByFilter({ coinType: CoinType.ETH });
  // Numbers the requests. A ref keeps the count between renders without causing one.
  const count = useRef(0);
  // Without an Ethereum wallet the hook gets no peer. Otherwise the peer's accounts are all
  // addresses of that wallet.
  const { ask, element } = useForeignRequests(
    wallet && {
      origin: PEER.url,
      accounts: wallet.addresses.map(({ address, index }) => ({ coinType: CoinType.ETH, address, index })),
      trackingData: { serviceType: ServiceType.WalletConnect, dappName: PEER.name, url: PEER.url },
    },
  );
  const row = useSignAndSend({
    coinType: CoinType.ETH,
    defaultTrackingData: { serviceType: ServiceType.Earn },
  });
  const { signAndSend } = row;
  useEffect(() => {
    globalThis.payInTurn = async transactions => {
      const sent: string[] = [];
      // Each transaction waits for the one before it, so they are signed and sent in the given
      // order.
      for (const transaction of transactions) {
        const result = await signAndSend(
          EthRawDataMapper.mapFromRpcTransaction(0, transaction, CoinType.ETH, true),
        );
        // No result ends the row. If the second of three isn't sent, the third isn't tried, and
        // the caller gets the first one's ID alone.
        if (!result) break;
        sent.push(result.txId);
      }
      return sent;
    };
    // Removes the function on unmounting, and before a new signAndSend replaces it, so that no
    // outdated one can be called.
    return () => {
      globalThis.payInTurn = undefined;
    };
  }, [signAndSend]);
  useEffect(() => {
    // The count goes up before it is used, so the first request has ID 1. Only the method for
    // sending a transaction also sends; the others just sign.
    globalThis.askWallet = async (method, params) =>
      ask({
        id: ++count.current,
        origin: PEER.url,
        rawData: mapDappRequest({ method, params }, 0, CoinType.ETH, PEER),
        signFlowType:
          method === WalletConnectEventType.SEND_TX ? SignFlowType.SignAndSend : SignFlowType.OnlySign,
      });
    return () => {
      globalThis.askWallet = undefined;
    };
  }, [ask]);
  // Both hooks bring their own interface, which has to be rendered for the user to answer.
  return (
    <>
      {element}
      {row.element}
    </>
  );
}
