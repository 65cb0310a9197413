import { RequestFigures } from '@/features/sign/confirmation/RequestFigures';
import { useChainLabel } from '@/services/wallets/walletListHooks';
import { detailItem } from '@/ui/detail/detailItem';
import { toListText } from '@/ui/i18n/listText';
import { stringToLocalForDisplay } from '@/ui/numbers/localNumbers';
import { toShownAmount } from '@/ui/numbers/shownAmount';
import type { ExchangeDomainData } from './exchangeDomainData';
import { getLeastText } from './offerTexts';

/** The amounts of an order, for the confirmation: the provider's contract call doesn't show them. */
export function OrderFigures({ order }: { order: ExchangeDomainData }) {
  const { swapInfo, quote, askedAmount, mostTaken = [], toAddress } = order;
  const { fromCurrency, toCurrency, toAmount, provider } = swapInfo;
  const fromChain = useChainLabel(fromCurrency.coinType);
  const toChain = useChainLabel(toCurrency.coinType);
  /** What leaves the wallet isn't rounded: the request below names it as well. */
  const toPaid = (amount: string, symbol = fromCurrency.symbol) =>
    `${stringToLocalForDisplay(amount)} ${symbol}`;
  return (
    <RequestFigures
      items={[
        detailItem('you_pay', toListText([toPaid(askedAmount), fromChain])),
        detailItem(
          'launchpadSubscription_label_expectValue',
          toListText([`${toShownAmount(toAmount)} ${toCurrency.symbol}`, toChain]),
        ),
        detailItem('swap_offer_least', getLeastText({ ...quote, toAmount })),
        detailItem('swap_confirm_arrives', toAddress, { isAddress: true }),
        detailItem('trade_platform', provider),
        ...mostTaken
          .filter(({ isMore }) => isMore)
          .map(({ amount, symbol }) => detailItem('approveAmount_label', toPaid(amount, symbol))),
      ]}
    />
  );
}
