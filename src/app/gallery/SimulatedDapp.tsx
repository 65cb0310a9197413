/**
 * A web application that asks this wallet for signatures, for tests and for people who try things:
 * `await askWallet('personal_sign', ['0x68656c6c6f', address])` in the browser's console.
 */
import { useEffect, useState } from 'react';
import {
  requireSelectedAddress,
  SignMessageRawDataMapper,
  SignTransactionRawDataMapper,
  SignTypedDataRawDataMapper,
  WalletConnectEventType,
} from '@/chains/ethereum/dappRequests';
import type { EvmRawData } from '@/chains/ethereum/evmRawData';
import { CoinType } from '@/coins/coinType.table';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { SendTransactionContainer } from '@/features/sign/SendTransactionContainer';
import { ServiceType } from '@/features/sign/txTrackingData';
import { selectCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';

declare global {
  var askWallet: ((method: string, params: unknown[]) => Promise<string>) | undefined;
}

const PEER = { name: 'Dexter Swap', url: 'https://app.dexter.example' };

interface Question {
  rawData: EvmRawData;
  answer: (result: string) => void;
  refuse: (error: Error) => void;
}

function toRawData(method: string, params: unknown[]): EvmRawData {
  const request = { method, params };
  const mapper =
    method === WalletConnectEventType.SEND_TX
      ? SignTransactionRawDataMapper
      : method.startsWith(WalletConnectEventType.SIGN_TYPED_DATA)
        ? SignTypedDataRawDataMapper
        : SignMessageRawDataMapper;
  const cardId = selectCurrentCardId(getStore().getState()) ?? '';
  const wallet = getWalletRepository().findOneByFilter({ cardId, coinType: CoinType.ETH });
  requireSelectedAddress(mapper.mapFrom(request), wallet?.addresses[0]?.address ?? '');
  const args = [request, 0, CoinType.ETH, PEER] as const;
  if (mapper === SignTransactionRawDataMapper) return mapper.mapSignTransactionRawData(...args);
  if (mapper === SignTypedDataRawDataMapper) return mapper.mapSignTypedDataRawData(...args);
  return SignMessageRawDataMapper.mapSignMessageRawData(...args);
}

export function SimulatedDapp() {
  const [question, setQuestion] = useState<Question>();
  useEffect(() => {
    globalThis.askWallet = (method, params) =>
      new Promise((answer, refuse) => setQuestion({ rawData: toRawData(method, params), answer, refuse }));
    return () => {
      globalThis.askWallet = undefined;
    };
  }, []);
  if (!question) return null;
  const { rawData, answer, refuse } = question;
  return (
    <SendTransactionContainer
      coinType={CoinType.ETH}
      defaultRawData={rawData}
      defaultTrackingData={{ serviceType: ServiceType.WalletConnect, dappName: PEER.name, url: PEER.url }}
      onDataSigned={signed => {
        if (rawData.dataType === 'Message' || rawData.dataType === 'TypedData') answer(signed);
      }}
      onTxSent={txId => txId && answer(txId)}
      onDataSignCanceled={refuse}
      onDataSigningError={refuse}
      onTxSentCanceled={() => refuse(new Error('not sent'))}
    />
  );
}
