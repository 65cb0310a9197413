import { ERC20DecodeUtils } from '@/chains/ethereum/erc20';
import { moveDecimal } from '@/coins/units';
import { i18n } from '@/ui/i18n/i18n';

/** The approved amount as shown to the user. The input is in the token's smallest unit. */
export const getAmountOfApprovalInfo = (amount: string, decimals: number): string =>
  ERC20DecodeUtils.isMaxApprovalAmount(amount) ? i18n.t('tx_con_unlimited') : moveDecimal(amount, -decimals);
