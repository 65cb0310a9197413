/** What the payment service wants signed, as a request that can be shown and signed. */
import { isErc20Transfer } from 'coin-packages/ethereum/erc20';
import type { TypedData } from 'coin-packages/ethereum/typedData';
import { mapDappRequest, WalletConnectEventType } from '@/chains/ethereum/dappRequests';
import { ERC20DecodeUtils } from '@/chains/ethereum/erc20';
import { EthDataType, type EvmRawData } from '@/chains/ethereum/evmRawData';
import { DataEncoding, type SolanaRawData, SolDataType } from '@/chains/solana/solanaRawData';
import type { DappInfo, RawData } from '@/chains/wallet/rawData';
import { getMainCoin, getTokenAddress, isToken } from '@/coins/coinType';
import { moveDecimal } from '@/coins/units';
import { type SelectedAccount, SignFlowType } from '@/features/requests/foreignRequest';
import { CoinUtils } from '@/services/coins/coinUtils';
import { parseCaipAccount } from '@/services/walletConnect/caip';
import type { PaymentAction, PaymentOption } from '@/services/walletConnect/walletConnectPayClient';
import { BigNumber } from '@/utils/decimal';
import { isSameText } from '@/utils/texts';
import { AddressIndexLoader } from './accounts';
import { InvalidPaymentOptionError } from './payErrors';
import { PaymentOptionsMapper, toSolanaOptionData } from './paymentOptions';
import { assertNothingElseMoves, assertSolanaPayTransferAmount } from './solana/payTransfer';
import { SolanaSignedTransactionMapper } from './solana/signedTransactionMapper';

const SOLANA_SIGN = 'solana_signTransaction';

/**
 * The accounts that can sign for these options. A token's option is signed with its chain's key, whether the wallet has
 * the token or not; an address that isn't the wallet's has no key here.
 */
export const findPayingAccounts = (options: readonly PaymentOption[]): SelectedAccount[] =>
  options.flatMap(option => {
    const paidWith = PaymentOptionsMapper.mapCoinTypeFromPaymentOption(option);
    const coinType = getMainCoin(paidWith);
    const { address } = parseCaipAccount(option.account);
    const { getAddressIndex } = AddressIndexLoader;
    const index = getAddressIndex(coinType, address) ?? getAddressIndex(paidWith, address);
    return index === undefined ? [] : [{ coinType, address, index }];
  });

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

/** Of EIP-3009: whoever has such a signature takes the tokens. */
const AUTHORIZATIONS = ['TransferWithAuthorization', 'ReceiveWithAuthorization'];

/** What an action moves by its own words, in the smallest unit. Nothing for approvals and calls of the service's contracts. */
function readPayment({ dataType, data = '', toAddress, amount }: EvmRawData) {
  if (dataType === EthDataType.TypedData) {
    const { primaryType, domain, message } = JSON.parse(data) as Partial<TypedData>;
    return AUTHORIZATIONS.includes(primaryType ?? '')
      ? { token: String(domain?.verifyingContract), value: String(message?.value) }
      : undefined;
  }
  if (dataType === EthDataType.Transfer) return { token: '', value: moveDecimal(amount, 18) };
  return isErc20Transfer(data)
    ? { token: toAddress, value: ERC20DecodeUtils.decodeErc20Transfer(data).value }
    : undefined;
}

/** The person has chosen an amount of one asset. Nobody reads a signature's small print for another one. */
function assertEvmPayment(rawData: EvmRawData, option: PaymentOption): void {
  const payment = readPayment(rawData);
  if (!payment) return;
  const coinType = PaymentOptionsMapper.mapCoinTypeFromPaymentOption(option);
  const token = isToken(coinType) ? getTokenAddress(coinType) : '';
  const { value } = option.amount;
  if (!isSameText(payment.token, token) || !new BigNumber(payment.value).eq(value))
    throw new InvalidPaymentOptionError(
      `An action moves ${payment.value} of ${payment.token || 'the coin'}, and the option ${value} of ${token || 'the coin'}`,
    );
}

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
  assertEvmPayment(rawData, option);
  const isSent = method === WalletConnectEventType.SEND_TX;
  return {
    rawData: { ...rawData, dappInfo: merchant },
    signFlowType: isSent ? SignFlowType.SignAndSend : SignFlowType.OnlySign,
    toResult: signed => signed,
  };
}
