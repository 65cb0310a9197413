/*
 * Shows one transaction and lets a pending Bitcoin payment be replaced by another one. The entry
 * from the route passes through useLatestEntry, and the coin decides whether BitcoinDetail wraps
 * the common container or the container stands alone. The container combines the entry with known
 * facts, such as a swap order, into texts and rows for HistoryDetailView. A replacement goes from
 * the button to the modal, from there as raw data to signing, and at last into the database, after
 * which the page closes.
 */
import { type ReactNode, useEffect, useMemo, useRef } from 'react';
import { BtcOrderTxIdStorage } from '@/chains/bitcoin/btcOrderTxIds';
import type { RawData } from '@/chains/wallet/rawData';
import { isBtcCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import {
  getUpdatedAtDate,
  type HistoryEntity,
  HistoryTransactionType,
} from '@/database/transactions/historyEntity';
import { getTransactionRepository } from '@/database/transactions/transactionRepository';
import { BumpFeeModal } from '@/features/bumpFee/BumpFeeModal';
import { useExchangeRate } from '@/features/feeEditor/useExchangeRate';
import { useGoBack, useRootNavigation, useRouteParams } from '@/features/navigation/hooks';
import { useTwinText } from '@/features/recipient/address/useTwinText';
import { ServiceType } from '@/features/sign/txTrackingData';
import { useSignAndSend } from '@/features/sign/useSignAndSend';
import { followLink } from '@/platform/links';
import { getEventNetworkByCoinType } from '@/services/coins/coinLookup';
import { HistoryEntityMapper } from '@/services/history/historyEntityMapper';
import { signedPayments } from '@/services/payments/signedPayments';
import { ViewedEventName } from '@/services/tracking/eventNames.table';
import { trackViewedEvent } from '@/services/tracking/pages';
import { TextButton } from '@/ui/button/TextButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { getDisplayFiatAmountText, stringToLocalForDisplay, UNKNOWN_AMOUNT } from '@/ui/numbers/localNumbers';
import { useFiatRate } from '@/ui/numbers/useFiatRate';
import { useFiatSymbol } from '@/ui/numbers/useFiatSymbol';
import { WarningCard } from '@/ui/status/WarningCard';
import { Text } from '@/ui/text/Text';
import { convertAmountToFiat } from '@/utils/amounts';
import { DateUtils } from '@/utils/dates';
import { useMountEffect } from '@/utils/hooks/lifecycle';
import { useTask } from '@/utils/hooks/useTask';
import { RouteName } from '@/utils/routeName.table';
import {
  isIncoming,
  isNftEntry,
  isTrustEntry,
  nameOwners,
  toShownSymbol,
  UiHistoryItemMapper,
} from '../historyItem';
import { useLatestEntry } from '../useHistoryUseCase';
import { useKnownFacts } from '../useKnownFacts';
import { toDetailRows } from './detailRows';
import { HistoryDetailView } from './HistoryDetailView';
import { useDroppedText } from './useDroppedText';
import { useNFTDetailUseCase } from './useNFTDetailUseCase';

const { RECEIVE, SEND } = HistoryTransactionType;

/** The page of one transaction. Pending Bitcoin transactions can be sped up here. */
export function SoftwareWalletHistoryDetail() {
  const historyEntity = useLatestEntry(useRouteParams('HISTORY_DETAIL').historyEntity);
  useTrackViewedEventEffect(historyEntity);
  return isBtcCoin(historyEntity.coinType) ? (
    <BitcoinDetail historyEntity={historyEntity} />
  ) : (
    <HistoryDetailContainer historyEntity={historyEntity} />
  );
}

/**
 * Shared by the container and its Bitcoin wrapper. The children are additional actions, shown
 * below the warnings; the wrapper itself doesn't read them.
 */
interface Props {
  historyEntity: HistoryEntity;
  children?: ReactNode;
}

/**
 * Adds the replacement of a pending payment to the common page. The button calls the function in
 * showModalRef, the modal answers through setRawData, and replace signs and sends what it gets.
 */
function BitcoinDetail({ historyEntity }: Props) {
  const { coinType, transactionType, confirmations, errorMessage, isRBF, txId } = historyEntity;
  const goBack = useGoBack();
  // Empty until a function is put into it. The optional call below makes a tap before that do
  // nothing.
  const showModalRef = useRef<(() => Promise<unknown>) | undefined>(undefined);
  const { loading, fetch: offerReplacement } = useTask(async () => showModalRef.current?.());
  // The returned element belongs to signing and has to be rendered, which happens at the end of
  // this component.
  const { signAndSend, element } = useSignAndSend({
    coinType,
    defaultTrackingData: { serviceType: ServiceType.TxAccelerate },
    canModifyTxFee: false,
    shouldCheckBalance: false,
  });
  // Leaves the page in two cases: when the replacement was sent, or when it was refused as
  // earlierSent. After any other failure the page stays open, so the user can try again.
  const replace = async (rawData: RawData) => {
    let hasArrived = false;
    const sent = await signAndSend(rawData, {
      // The txId here is that of the new payment and hides the outer one, which belongs to the
      // payment being replaced. The repository gets the old entry along with the new one, to
      // exchange them.
      onTxSent: txId => getTransactionRepository().replaceTx(historyEntity, toReplacingEntry(rawData, txId)),
      onTxSentError({ refusal }) {
        hasArrived = refusal === 'earlierSent';
      },
    });
    // This page would still call it pending.
    if (sent || hasArrived) goBack();
  };
  // Only an explicit false in isRBF rules a replacement out; undefined counts as replaceable. A
  // sent payment with 0 confirmations and no error is pending, with 1 confirmation it isn't.
  const isPending = transactionType === SEND && confirmations <= 0 && !errorMessage && isRBF !== false;
  // Partners wait for the very payment of their order. Of payments from other phones, nobody knows here who gets what.
  const canBump = isPending && !BtcOrderTxIdStorage.isOrderTx(txId) && !!signedPayments.findOpen(txId);
  return (
    <>
      <HistoryDetailContainer historyEntity={historyEntity}>
        {canBump && (
          <TextButton
            textKey="btn_bumpFee"
            testId="history_bumpFee"
            loading={loading}
            onClicked={() => void offerReplacement()}
          />
        )}
      </HistoryDetailContainer>
      <BumpFeeModal historyEntity={historyEntity} showModalRef={showModalRef} setRawData={replace} />
      {element}
    </>
  );
}

/**
 * The flag comes after the spread, so it wins over whatever the mapper has set. The new entry
 * thereby doesn't fail the check of isRBF if it is to be replaced in turn.
 */
const toReplacingEntry = (rawData: RawData, txId: string): HistoryEntity => ({
  ...HistoryEntityMapper.mapHistoryEntityFromRawData(rawData, txId),
  isRBF: true,
});

/** Exchanges pay from hundreds of addresses. Who wants to be copied from here stands alone. */
const MOST_COMPARED = 5;

/** Whom the payment came from, or went to. */
function findOthers(entity: HistoryEntity): string[] {
  // Duplicates are removed before the list is cut: seven senders with three different addresses
  // give three. The results also serve as React keys, which have to be unique among siblings.
  const { senders, receivers } = nameOwners(entity);
  return [...new Set(isIncoming(entity) ? senders : receivers)].slice(0, MOST_COMPARED);
}

/** People copy a recipient from here. */
function TwinNotice({ coinType, address }: { coinType: CoinType; address: string }) {
  // A component of its own because a hook can't be called in a loop whose length changes. This way
  // each address has its own hook call.
  const text = useTwinText(coinType, address);
  return text && <WarningCard text={text} />;
}

/**
 * Builds all texts of the page from the entry and the known facts. The amount and its title come
 * from the mapper, the rows from toDetailRows, and the worth is calculated here, as it depends on
 * the current rates.
 */
function HistoryDetailContainer({ historyEntity, children }: Props) {
  const { coinType, amountInfo, explorerUrl, nft } = historyEntity;
  const { t } = useTranslation();
  const goBack = useGoBack();
  const navigation = useRootNavigation();
  // The mapper and the rows get the same facts, so names and titles agree in both. The memos below
  // hold as long as this object keeps its identity.
  const known = useKnownFacts(historyEntity);
  const { order } = known;
  const item = useMemo(
    () => UiHistoryItemMapper.mapUiHistoryItem(historyEntity, known),
    [historyEntity, known],
  );
  // Takes the title that the mapper has found, so that the row for the kind of transaction can't
  // differ from the item.
  const cards = useMemo(
    () => toDetailRows(historyEntity, known, item.transactionTypeText),
    [historyEntity, known, item],
  );
  // Hooks have to run in the same order in each render, so the rates are read even for entries
  // that turn out to have no worth.
  const [usdRate, fiatRate, fiatSymbol] = [useExchangeRate(coinType), useFiatRate(), useFiatSymbol()];
  const isNft = isNftEntry(historyEntity);
  const isTrust = isTrustEntry(historyEntity);
  // A call may have moved another coin than that of its entry.
  const isOfThisCoin = !isNft && !isTrust && item.symbol === toShownSymbol(historyEntity, amountInfo.symbol);
  // Without a rate, or for anything but the coin of this entry, there is no worth. With rates of
  // 2000 and 1, an amount of 1 gives 2000.
  const worth = usdRate && isOfThisCoin ? convertAmountToFiat(item.amount, usdRate, fiatRate) : undefined;
  const fiatText =
    worth && t('historyDetail_des_worth', { amount: getDisplayFiatAmountText(worth, fiatSymbol) });
  const droppedText = useDroppedText(historyEntity);
  const { data: nftDetail, fetch: fetchNft } = useNFTDetailUseCase();
  // Collectibles need a second request for their picture. The page doesn't wait for it: the name
  // is shown at once and the image follows.
  useEffect(() => {
    if (isNft && nft) void fetchNft(coinType, nft);
  }, [isNft, nft, coinType, fetchNft]);
  // An empty tokenSymbol also falls back to the symbol of the amount, which the ?? operator
  // wouldn't do.
  const nftName = nft?.tokenSymbol || amountInfo.symbol;
  // Compared with nftName below: if another name is shown than the collectible's own, its image is
  // withheld as well.
  const shownName = toShownSymbol(historyEntity, nftName);
  // Only an empty amount gets the placeholder. The string “0” is truthy, so it would be formatted
  // as a number. An amount of 1 with its plus sign becomes “+ 1”, and the symbol is added further
  // down.
  const amount = `${item.sign}${item.amount ? stringToLocalForDisplay(item.amount) : UNKNOWN_AMOUNT}`;
  return (
    <HistoryDetailView
      item={item}
      cards={cards}
      amountText={isTrust ? item.symbol : isNft ? amount : `${amount} ${item.symbol}`}
      fiatText={fiatText}
      nft={
        // A copy has the picture, too.
        isNft
          ? { symbol: shownName, imageUrl: shownName === nftName ? nftDetail?.imageUrl : undefined }
          : undefined
      }
      onPressBack={goBack}
      onPressSeeMore={explorerUrl ? () => followLink(explorerUrl) : undefined}
    >
      {findOthers(historyEntity).map(address => (
        <TwinNotice key={address} coinType={coinType} address={address} />
      ))}
      {droppedText && (
        <Text color="text2" style={{ textAlign: 'center' }}>
          {t(droppedText)}
        </Text>
      )}
      {children}
      {order && (
        <TextButton
          textKey="history_btn_swap"
          testId="history_swap"
          onClicked={() => navigation.navigate('EXCHANGE_ORDER_DETAIL', { swapId: order.orderInfo.swapId })}
        />
      )}
    </HistoryDetailView>
  );
}

/**
 * Runs once when the page opens. A later update of the entry, for example a new confirmation,
 * doesn't count as another view.
 */
function useTrackViewedEventEffect(historyEntity: HistoryEntity): void {
  useMountEffect(() => {
    const { timestamp, transactionType, receivers, senders, coinType, amountInfo, txId } = historyEntity;
    trackViewedEvent({
      eventName: ViewedEventName.HISTORY_DETAIL_VIEW,
      fromRouteName: RouteName.HISTORY,
      currentRouteName: RouteName.HISTORY_DETAIL,
      extraProperties: {
        tx_time: DateUtils.toFormatString(getUpdatedAtDate(timestamp), 'YYYY-MM-DD HH:mm:ss.SSS'),
        user_address: transactionType === RECEIVE ? receivers : senders,
        network: getEventNetworkByCoinType(coinType),
        symbol: amountInfo.symbol,
        tx_id: txId,
      },
    });
  });
}
