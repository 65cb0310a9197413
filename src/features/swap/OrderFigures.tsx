import type { RawData } from '@/chains/wallet/rawData';
import { isToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { useAddressName } from '@/features/recipient/contactCoins';
import { type Figures, RequestFigures } from '@/features/sign/confirmation/RequestFigures';
import { useChainLabel } from '@/services/wallets/walletListHooks';
import { detailItem } from '@/ui/detail/detailItem';
import { toListText } from '@/ui/i18n/listText';
import { stringToLocalForDisplay } from '@/ui/numbers/localNumbers';
import { toShownAmount } from '@/ui/numbers/shownAmount';
import { BigNumber } from '@/utils/decimal';
import type { ExchangeDomainData } from './exchangeDomainData';
import { getLeastText } from './offerTexts';

interface Props {
  order: ExchangeDomainData;
  payment: RawData;
}

/** A payment names the chain's own coin itself. On Solana, the provider makes the whole transaction, so only a check knows. */
const saysPrice = ({ coinType, amount }: RawData, askedAmount: string): boolean =>
  !isToken(coinType) && coinType !== CoinType.SOL && new BigNumber(amount).eq(askedAmount);

/** The amounts of an order, for the confirmation: the provider's contract call doesn't show them. */
export function OrderFigures({ order, payment }: Props) {
  const { swapInfo, quote, askedAmount, mostTaken = [], toAddress } = order;
  const { fromCurrency, toCurrency, toAmount, provider } = swapInfo;
  const fromChain = useChainLabel(fromCurrency.coinType);
  const toChain = useChainLabel(toCurrency.coinType);
  const toLabel = useAddressName(toCurrency.coinType, toAddress);
  /** What leaves the wallet isn't rounded: the request below names it as well. */
  const toPaid = (amount: string, symbol = fromCurrency.symbol) =>
    `${stringToLocalForDisplay(amount)} ${symbol}`;
  const gets: Figures = [
    detailItem(
      'launchpadSubscription_label_expectValue',
      toListText([`${toShownAmount(toAmount)} ${toCurrency.symbol}`, toChain]),
    ),
    detailItem('swap_offer_least', getLeastText({ ...quote, toAmount })),
    detailItem('swap_confirm_arrives', toAddress, { isAddress: true, label: toLabel }),
    detailItem('trade_platform', provider),
    ...mostTaken
      .filter(({ isMore }) => isMore)
      .map(({ amount, symbol }) => detailItem('approveAmount_label', toPaid(amount, symbol))),
  ];
  const pays = detailItem('you_pay', toListText([toPaid(askedAmount), fromChain]));
  return <RequestFigures items={saysPrice(payment, askedAmount) ? gets : [pays, ...gets]} />;
}
