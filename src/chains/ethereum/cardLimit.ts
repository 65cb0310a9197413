import { moveDecimal, weiToEth } from '@/coins/units';
import { reportErrorToSentry, SentryDomain } from '@/platform/errorReports/sentryWrapper';
import { BigNumber } from '@/utils/decimal';
import { ERC20DecodeUtils, isErc20Transfer } from './erc20';

/** A card shows 8 digits before the decimal point. */
const CARD_LIMIT = '100000000';

const isTooLong = (amount: string) =>
  new BigNumber(amount).integerValue(BigNumber.ROUND_DOWN).gte(CARD_LIMIT);

/** Whether a card can't show the amount. What can't be read counts as within the limit. */
export function isEvmTxAmountExceedHardwareLimit({
  value,
  data,
  tokenDecimals,
}: {
  /** In wei: decimal, or hexadecimal with "0x". */
  value: string;
  data?: string;
  tokenDecimals?: string;
}): boolean {
  try {
    if (isTooLong(weiToEth(value))) return true;
    if (!data || !tokenDecimals || !isErc20Transfer(data)) return false;
    return isTooLong(moveDecimal(ERC20DecodeUtils.decodeErc20Transfer(data).value, -Number(tokenDecimals)));
  } catch (error) {
    console.log('isEvmTxAmountExceedHardwareLimit error=', error);
    reportErrorToSentry(error, SentryDomain.AppCore, 'isEvmTxAmountExceedHardwareLimit', {
      value,
      data,
      tokenDecimals,
    });
    return false;
  }
}
