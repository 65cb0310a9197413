/**
 * What an action of the payment service takes on an EVM chain: nobody reads a signature's small print for another
 * amount.
 */
import { pickSigned, type TypedData } from 'coin-packages/ethereum/typedData';
import { ERC20DecodeUtils, ERC20EncodeUtils, isErc20Approve } from '@/chains/ethereum/erc20';
import { EthDataType, type EvmRawData } from '@/chains/ethereum/evmRawData';
import { givesTokensAway } from '@/chains/ethereum/givingCalls';
import { getTokenAddress, isToken } from '@/coins/coinType';
import { moveDecimal } from '@/coins/units';
import type { PaymentOption } from '@/services/walletConnect/walletConnectPayClient';
import { BigNumber } from '@/utils/decimal';
import { isSameText } from '@/utils/texts';
import { InvalidPaymentOptionError } from './payErrors';
import { PaymentOptionsMapper } from './paymentOptions';

/** What somebody gets by a signature, or may take with it later. The chain's own coin has no address. */
interface Payment {
  token: string;
  /** In the smallest unit. */
  value: BigNumber.Value;
}

/**
 * Many have allowed it to take a token. It does so only with a signature for each payment, which is counted itself.
 */
const PERMIT2 = '0x000000000022d473030f116ddee9f6b43ac78ba3';

/** Of EIP-3009: whoever has such a signature takes the tokens. */
const AUTHORIZATIONS = ['TransferWithAuthorization', 'ReceiveWithAuthorization'];

interface PermittedToken {
  token?: unknown;
  amount?: unknown;
}

/** Only what the signature covers counts: any other field may say what it likes. */
function readTypedData(request: TypedData): Payment[] {
  const { primaryType, domain, message } = pickSigned(request);
  const { value, allowed, permitted, details } = message;
  const token = String(domain.verifyingContract);
  if (AUTHORIZATIONS.includes(primaryType)) return [{ token, value: String(value) }];
  // EIP-2612, and DAI's, which names no amount.
  if (primaryType === 'Permit')
    return [{ token, value: value === undefined && allowed ? Number.POSITIVE_INFINITY : String(value ?? 0) }];
  // Permit2, for one token or several.
  const permits = [permitted ?? details ?? []].flat();
  // An order at a market, or a call that somebody else sends, could take anything.
  if (!permits.length)
    throw new InvalidPaymentOptionError(`An action signs what is no payment: ${primaryType}`);
  return permits.map(item => {
    const { token: permittedToken, amount } = (item ?? {}) as PermittedToken;
    return { token: String(permittedToken), value: String(amount) };
  });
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
  if (rawData.dataType === EthDataType.Message) return [];
  return rawData.dataType === EthDataType.TypedData
    ? readTypedData(JSON.parse(rawData.data ?? ''))
    : readCall(rawData);
}

/** Throws for another asset than the one that the person has chosen, and for more of it. */
export function readPaidUnits(rawData: EvmRawData, option: PaymentOption): BigNumber {
  const coinType = PaymentOptionsMapper.mapCoinTypeFromPaymentOption(option);
  const token = isToken(coinType) ? getTokenAddress(coinType) : '';
  const { value } = option.amount;
  const payments = readPayments(limitApproval(rawData, option));
  const paid = BigNumber.sum(0, ...payments.map(payment => payment.value));
  if (!payments.every(payment => isSameText(payment.token, token)) || !paid.lte(value))
    throw new InvalidPaymentOptionError(
      `An action moves ${payments.map(payment => `${payment.value} of ${payment.token || 'the coin'}`)}, and the option ${value} of ${token || 'the coin'}`,
    );
  return paid;
}

/** Services like to ask for an allowance without a limit: they get the price. */
export function limitApproval(rawData: EvmRawData, { amount }: PaymentOption): EvmRawData {
  if (!isErc20Approve(rawData.data)) return rawData;
  const { spender, value } = ERC20DecodeUtils.decodeErc20Approve(rawData.data ?? '');
  const units = BigNumber.min(value, amount.value).toFixed();
  return { ...rawData, data: ERC20EncodeUtils.encodeApprove(spender, units) };
}
