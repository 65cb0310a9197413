/** What the payment service wants signed, as a request that can be shown and signed. */
import { mapDappRequest, WalletConnectEventType } from '@/chains/ethereum/dappRequests';
import { DataEncoding, type SolanaRawData, SolDataType } from '@/chains/solana/solanaRawData';
import type { DappInfo, RawData } from '@/chains/wallet/rawData';
import { getMainCoin } from '@/coins/coinType';
import { SignFlowType } from '@/features/requests/foreignRequest';
import { CoinUtils } from '@/services/coins/coinUtils';
import { parseCaipAccount } from '@/services/walletConnect/caip';
import type { PaymentAction, PaymentOption } from '@/services/walletConnect/walletConnectPayClient';
import { AddressIndexLoader } from './accounts';
import { InvalidPaymentOptionError } from './payErrors';
import { PaymentOptionsMapper, toSolanaOptionData } from './paymentOptions';
import { assertNothingElseMoves, assertSolanaPayTransferAmount } from './solana/payTransfer';
import { SolanaSignedTransactionMapper } from './solana/signedTransactionMapper';

const SOLANA_SIGN = 'solana_signTransaction';

/** Shared by all actions of a payment. */
export interface SigningContext {
  option: PaymentOption;
  merchant: DappInfo;
}

export interface MappedAction {
  rawData: RawData;
  signFlowType: SignFlowType;
  /** From what the key has signed to what the service wants to have. */
  toResult: (signed: string) => string;
}

const requireTransaction = (params: unknown): string => {
  const [record] = Array.isArray(params) ? params : [params];
  const { transaction } = (record ?? {}) as { transaction?: unknown };
  if (typeof transaction !== 'string')
    throw new InvalidPaymentOptionError('The service has sent no transaction');
  return transaction;
};

export function mapPaymentAction(
  { walletRpc }: PaymentAction,
  { option, merchant }: SigningContext,
): MappedAction {
  const { chainId, method } = walletRpc;
  const { namespace, reference, address } = parseCaipAccount(option.account);
  // What is signed must be paid from where the person has chosen to pay.
  if (chainId !== `${namespace}:${reference}`)
    throw new InvalidPaymentOptionError(`An action on ${chainId} for a payment on ${namespace}:${reference}`);
  const coinType = getMainCoin(PaymentOptionsMapper.mapCoinTypeFromPaymentOption(option));
  const params: unknown = JSON.parse(walletRpc.params);
  if (method === SOLANA_SIGN) {
    const data = requireTransaction(params);
    const transaction = SolanaSignedTransactionMapper.decode(data, DataEncoding.Base64);
    const optionData = toSolanaOptionData(option);
    assertSolanaPayTransferAmount(transaction, optionData);
    assertNothingElseMoves(transaction, optionData, address);
    const rawData: SolanaRawData = {
      coinType,
      dataType: SolDataType.payTransaction,
      dataEncoding: DataEncoding.Base64,
      data,
      fromAddress: address,
      toAddress: '',
      amount: '0',
      index: AddressIndexLoader.getAddressIndex(coinType, address) ?? 0,
      fee: { symbol: CoinUtils.getSymbolByCoinType(coinType) },
      dappInfo: merchant,
    };
    return {
      rawData,
      signFlowType: SignFlowType.OnlySign,
      toResult: signed => SolanaSignedTransactionMapper.mapSignedTransactionBase64(data, signed, address),
    };
  }
  const rawData = mapDappRequest({ method, params: params as unknown[] }, 0, coinType);
  if (rawData.fromAddress.toLowerCase() !== address.toLowerCase())
    throw new InvalidPaymentOptionError(`An action of ${rawData.fromAddress} for a payment of ${address}`);
  const isSent = method === WalletConnectEventType.SEND_TX;
  return {
    rawData: { ...rawData, dappInfo: merchant },
    signFlowType: isSent ? SignFlowType.SignAndSend : SignFlowType.OnlySign,
    toResult: signed => signed,
  };
}
