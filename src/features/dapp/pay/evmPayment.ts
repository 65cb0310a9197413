/**
 * Calculates how much a payment action can take on an EVM chain, because users can't see that in the data
 * they sign.
 */
import { ERC20DecodeUtils, ERC20EncodeUtils, isErc20Approve } from '@/chains/ethereum/erc20';
import { EthDataType, type EvmRawData } from '@/chains/ethereum/evmRawData';
import { givesTokensAway } from '@/chains/ethereum/givingCalls';
import { readSignedTakings } from '@/chains/ethereum/givingSignatures';
import { isHashMessage } from '@/chains/ethereum/messageText';
import { findMispayment } from '@/chains/ethereum/simulation/callTrial';
import { getTokenAddress, isToken } from '@/coins/coinType';
import { moveDecimal } from '@/coins/units';
import type { PaymentOption } from '@/services/walletConnect/walletConnectPayClient';
import { BigNumber } from '@/utils/decimal';
import { isSameText } from '@/utils/texts';
import { InvalidPaymentOptionError } from './payErrors';
import { PaymentOptionsMapper } from './paymentOptions';

/** An amount that a signature pays or approves. `token` is empty for the native coin. */
interface Payment {
  token: string;
  /** In the smallest unit. */
  value: BigNumber.Value;
}

/** Many users have given it an allowance. Each payment needs a signature, which is checked here. */
const PERMIT2 = '0x000000000022d473030f116ddee9f6b43ac78ba3';

/** Other data could allow anything, for example a market order or a call by somebody else. */
function readTypedData(data: string | undefined): Payment[] {
  const { takings, isOpaque } = readSignedTakings(data);
  if (isOpaque || !takings.length || takings.some(({ token }) => !token))
    throw new InvalidPaymentOptionError('An action signs what is no payment');
  return takings.map(({ token, units }) => ({ token, value: units ?? Number.POSITIVE_INFINITY }));
}

function readCall({ data = '0x', fromAddress, toAddress: token, amount }: EvmRawData): Payment[] {
  const ether = new BigNumber(amount).isZero() ? [] : [{ token: '', value: moveDecimal(amount, 18) }];
  const sent = ERC20DecodeUtils.findErc20SentUnits(data, fromAddress);
  if (sent) return [...ether, { token, value: sent }];
  if (isErc20Approve(data)) {
    const { spender, value } = ERC20DecodeUtils.decodeErc20Approve(data);
    return [...ether, { token, value: isSameText(spender, PERMIT2) ? 0 : value }];
  }
  if (givesTokensAway(data)) throw new InvalidPaymentOptionError('An action gives tokens away');
  return ether;
}

function readPayments(rawData: EvmRawData): Payment[] {
  if (rawData.dataType === EthDataType.Message) {
    if (isHashMessage(rawData.data)) throw new InvalidPaymentOptionError('An action signs a hash');
    return [];
  }
  return rawData.dataType === EthDataType.TypedData ? readTypedData(rawData.data) : readCall(rawData);
}

/** Throws if the action pays with another asset than selected, or more than the price. */
export function readPaidUnits(rawData: EvmRawData, option: PaymentOption): BigNumber {
  const coinType = PaymentOptionsMapper.mapCoinTypeFromPaymentOption(option);
  const token = isToken(coinType) ? getTokenAddress(coinType) : '';
  const { value } = option.amount;
  const payments = readPayments(limitApproval(rawData, option));
  const paid = BigNumber.sum(0, ...payments.map(payment => payment.value));
  // A negative amount would make room for another payment.
  const isRight = payments.every(
    payment => isSameText(payment.token, token) && new BigNumber(payment.value).gte(0),
  );
  if (!isRight || !paid.lte(value))
    throw new InvalidPaymentOptionError(
      `An action moves ${payments.map(payment => `${payment.value} of ${payment.token || 'the coin'}`)}, and the option ${value} of ${token || 'the coin'}`,
    );
  return paid;
}

/**
 * Has the node try a call whose data don't tell what it pays. Throws if it takes something else, also in place of the payment.
 * Only once the allowances before it are in a block.
 */
export async function requirePayingCall(rawData: EvmRawData, option: PaymentOption): Promise<void> {
  const { dataType, data = '', fromAddress } = rawData;
  if (dataType !== EthDataType.SmartContract) return;
  if (isErc20Approve(data) || ERC20DecodeUtils.findErc20SentUnits(data, fromAddress)) return;
  const coinType = PaymentOptionsMapper.mapCoinTypeFromPaymentOption(option);
  const mistake = await findMispayment(rawData, { coinType, units: option.amount.value });
  if (mistake) throw new InvalidPaymentOptionError(`An action isn't the payment: ${mistake}`);
}

/** Services often ask for an unlimited allowance. Reduce it to the price. */
export function limitApproval(rawData: EvmRawData, { amount }: PaymentOption): EvmRawData {
  if (!isErc20Approve(rawData.data)) return rawData;
  const { spender, value } = ERC20DecodeUtils.decodeErc20Approve(rawData.data ?? '');
  const units = BigNumber.min(value, amount.value).toFixed();
  return { ...rawData, data: ERC20EncodeUtils.encodeApprove(spender, units) };
}
