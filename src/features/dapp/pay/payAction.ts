/** Converts an action of the payment service into a request that the wallet can show and sign. */
import { mapDappRequest, WalletConnectEventType } from '@/chains/ethereum/dappRequests';
import { isErc20Approve } from '@/chains/ethereum/erc20';
import type { EvmRawData } from '@/chains/ethereum/evmRawData';
import { DataEncoding, type SolanaRawData, SolDataType } from '@/chains/solana/solanaRawData';
import type { DappInfo, RawData } from '@/chains/wallet/rawData';
import { getMainCoin } from '@/coins/coinType';
import { type SelectedAccount, SignFlowType } from '@/features/requests/foreignRequest';
import { CoinUtils } from '@/services/coins/coinUtils';
import { parseCaipAccount } from '@/services/walletConnect/caip';
import type { PaymentAction, PaymentOption } from '@/services/walletConnect/walletConnectPayClient';
import { BigNumber } from '@/utils/decimal';
import { AddressIndexLoader } from './accounts';
import { limitApproval, readPaidUnits } from './evmPayment';
import { InvalidPaymentOptionError } from './payErrors';
import { PaymentOptionsMapper, toSolanaOptionData } from './paymentOptions';
import { assertNothingElseMoves, assertSolanaPayTransferAmount } from './solana/payTransfer';
import { SolanaSignedTransactionMapper } from './solana/signedTransactionMapper';

const SOLANA_SIGN = 'solana_signTransaction';

/** All fields that EIP-712 knows, in its order. */
const DOMAIN_FIELDS = [
  { name: 'name', type: 'string' },
  { name: 'version', type: 'string' },
  { name: 'chainId', type: 'uint256' },
  { name: 'verifyingContract', type: 'address' },
  { name: 'salt', type: 'bytes32' },
];

/** The service leaves out the type of the domain. It consists of the fields that the domain has. */
function addDomainType([address, given]: unknown[]): unknown[] {
  const { types, domain, ...data } = typeof given === 'string' ? JSON.parse(given) : given;
  const EIP712Domain = DOMAIN_FIELDS.filter(({ name }) => domain[name] != null);
  return [address, { ...data, domain, types: { EIP712Domain, ...types } }];
}

/**
 * The accounts that can sign for these options. Tokens are signed with their chain's account, even if the
 * wallet doesn't list them. Addresses of other wallets are left out.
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
  /** The amount of the option's asset that the action transfers or approves, in the smallest unit. */
  paidUnits: BigNumber.Value;
  /** False for an allowance that takes nothing without another signature. */
  isPayment: boolean;
  /** Converts the signed data to the format that the service expects. */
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
  // The action must use the account that the user has selected.
  if (chainId !== `${namespace}:${reference}`)
    throw new InvalidPaymentOptionError(`An action on ${chainId} for a payment on ${namespace}:${reference}`);
  const coinType = getMainCoin(PaymentOptionsMapper.mapCoinTypeFromPaymentOption(option));
  const params = JSON.parse(walletRpc.params);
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
      payment: {
        coinType: PaymentOptionsMapper.mapCoinTypeFromPaymentOption(option),
        symbol: PaymentOptionsMapper.mapSymbolFromPaymentOption(option),
        amount: PaymentOptionsMapper.mapCryptoAmountFromPaymentOption(option),
      },
    };
    return {
      rawData,
      signFlowType: SignFlowType.OnlySign,
      paidUnits: option.amount.value,
      isPayment: true,
      toResult: signed => SolanaSignedTransactionMapper.mapSignedTransactionBase64(data, signed, address),
    };
  }
  const isTypedData = method.startsWith(WalletConnectEventType.SIGN_TYPED_DATA);
  const rawData: EvmRawData = {
    ...mapDappRequest({ method, params: isTypedData ? addDomainType(params) : params }, 0, coinType),
    isPriceShown: isTypedData,
  };
  if (rawData.fromAddress.toLowerCase() !== address.toLowerCase())
    throw new InvalidPaymentOptionError(`An action of ${rawData.fromAddress} for a payment of ${address}`);
  const isSent = method === WalletConnectEventType.SEND_TX;
  const paidUnits = readPaidUnits(rawData, option);
  return {
    rawData: {
      ...limitApproval(rawData, option),
      dappInfo: merchant,
      // The next signature is only valid then.
      waitForTransactionConfirmed: isErc20Approve(rawData.data),
    },
    signFlowType: isSent ? SignFlowType.SignAndSend : SignFlowType.OnlySign,
    paidUnits,
    isPayment: !isErc20Approve(rawData.data) || !paidUnits.isZero(),
    toResult: signed => signed,
  };
}

/** Check the total before the first signature: the service could ask for the price several times. */
export function assertPaidOnce(actions: readonly PaymentAction[], context: SigningContext): void {
  const { value } = context.option.amount;
  const paid = BigNumber.sum(0, ...actions.map(action => mapPaymentAction(action, context).paidUnits));
  if (!paid.lte(value))
    throw new InvalidPaymentOptionError(`The actions move ${paid.toFixed()}, and the option ${value}`);
}
