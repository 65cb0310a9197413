/*
 * Gathers what can be done with a coin on its page and offers it to the components below through
 * one context. The possible actions are first wrapped with a trust line check where one is needed,
 * then joined with functions that open the sheets, alerts and explanations. Those are rendered
 * once, here, and are opened through refs or state, so the consumers needn't hold any of them. The
 * current address comes in as a prop, and the actions follow it when it changes.
 */
import { createContext, type PropsWithChildren, use, useMemo, useState } from 'react';
import type { AddressEntity } from '@/coins/addressEntity';
import { isCustomEvm, isXrpToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { CoinMarketDataPanelContainer } from '@/features/market/panel/CoinMarketDataPanelContainer';
import { useRootNavigation } from '@/features/navigation/hooks';
import { useCopyOwnAddress } from '@/features/recipient/address/useCopyOwnAddress';
import { ServiceType } from '@/features/sign/txTrackingData';
import { isXrpTrustlineRequired } from '@/features/trustLine/trustLine';
import {
  useXrpTrustSetControllerRef,
  XrpTokenTrustSetModalContainer,
} from '@/features/trustLine/XrpTokenTrustSetModal';
import { getEventNetworkByCoinType } from '@/services/coins/coinLookup';
import { requireAnswer } from '@/services/http/unanswered';
import { convertibleShares } from '@/services/market/convertedShares';
import { getOndoMarketDataService, type OndoMarketData } from '@/services/market/ondoMarketData';
import { ActionEventName } from '@/services/tracking/eventNames.table';
import { pageOf } from '@/services/tracking/pages';
import { getEventTracker } from '@/services/tracking/trackers';
import type { WalletEntity } from '@/services/wallets/walletEntity';
import { FeatureKey, useFeatureOn } from '@/state/remoteConfig';
import { useActionSheetControllerRef } from '@/ui/actionSheet/ActionSheetContainer';
import { Alert, useAlertControllerRef } from '@/ui/alert/Alert';
import { useAnswer } from '@/ui/hooks/useAnswer';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { CommonModal, useCommonModalRef } from '@/ui/modal/CommonModal';
import { formatConversionRatioText } from '@/ui/numbers/formatConversionRatioText';
import { Text } from '@/ui/text/Text';
import { readDecimal } from '@/utils/amounts';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { RouteName } from '@/utils/routeName.table';
import { TokenPageActionPanel } from './TokenPageActionPanel';
import { TokenPageBottomBar, variantOf } from './TokenPageBottomBar';
import { useTokenPageCTAActions } from './useTokenPageCTAActions';

/**
 * The actions from useTokenPageCTAActions are spread in beside these members, so a member with the
 * same name would replace an action.
 */
interface TokenPageContext extends ReturnType<typeof useTokenPageCTAActions> {
  wallet: WalletEntity;
  /** During app review, third-party services are hidden. */
  isAppReview: boolean;
  /** Only for tokenised stocks. */
  ondoMarketData: OndoMarketData | undefined;
  showActionButtonsPanelModal: () => void;
  /** Opens the sheet with price, market data and news. */
  showMarketDataPanelModal: () => void;
  showCustomEvmExplorerAlert: () => void;
  onPressCopyAddress: () => void;
  showReservedBalanceModal: () => void;
  showConversionTooltip: () => void;
}

/**
 * The default is undefined so that useTokenPageContext can tell a missing provider from a real
 * value and throw at once.
 */
const Context = createContext<TokenPageContext | undefined>(undefined);

export function useTokenPageContext(): TokenPageContext {
  const context = use(Context);
  if (!context) throw new Error('useTokenPageContext must be used within a TokenPageProvider');
  return context;
}

interface Props extends PropsWithChildren {
  wallet: WalletEntity;
  /** The current address, which all actions on this page use. */
  addressEntity: AddressEntity;
}

/** The actions for a coin, with their sheets and alerts. */
export function TokenPageProvider({ wallet, addressEntity, children }: Props) {
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  const { coinType, symbol } = wallet;
  // The modal that belongs to this ref is rendered for XRP tokens only. For other coins there is
  // nothing behind it, hence the `?.` wherever it is used.
  const trustSetRef = useXrpTrustSetControllerRef();
  const possible = useTokenPageCTAActions(coinType, addressEntity);
  const needsTrustLine = isXrpTrustlineRequired(coinType, addressEntity);
  const actions = useMemo(() => {
    if (!needsTrustLine) return possible;
    // Puts the trust line check before an action. An absent action stays undefined, because the
    // bars and sheets that receive these take a missing function as "not offered".
    const first = (action?: () => void) =>
      action &&
      (async () => {
        // The action runs only after a truthy answer. If the modal isn't mounted, the answer is
        // undefined and nothing happens.
        if (await trustSetRef.current?.canReceiveOrShow(addressEntity)) action();
      });
    // The page for receiving tokens already offers this.
    return {
      ...possible,
      // An address that has stopped trusting a token still has what was there.
      onPressSend: readDecimal(addressEntity.balance)?.gt(0)
        ? possible.onPressSend
        : first(possible.onPressSend),
      onPressExchange: first(possible.onPressExchange),
      onPressBuy: first(possible.onPressBuy),
    };
  }, [possible, needsTrustLine, addressEntity, trustSetRef]);
  const isAppReview = !useFeatureOn(FeatureKey.FeaturesOnAfterAppReview);
  const [isMarketShown, setIsMarketShown] = useState(false);
  const panelRef = useActionSheetControllerRef();
  const explorerAlertRef = useAlertControllerRef();
  const explanationRef = useCommonModalRef();
  // `question` is an element of the copy hook and has to be rendered below.
  const { copy, question } = useCopyAddress(coinType, symbol, addressEntity);
  // Holds the current translation and copy function, so that the context's functions can use them
  // without depending on them. With a missing trust line, copying opens the trust line modal
  // instead, and no copy event is tracked.
  const latest = useLatestRef({
    t,
    // Without its trust line, nothing arrives there, as the page for receiving says.
    copy: needsTrustLine ? () => trustSetRef.current?.show(addressEntity) : copy,
  });
  const { data: ondoMarketData } = useAnswer(async () => {
    // Custom networks are answered without asking the market service, and have no such data.
    if (isCustomEvm(coinType)) return undefined;
    const [found] = await getOndoMarketDataService().getOndoMarketData([coinType]);
    return requireAnswer(found, 'the issuer of a coin');
  }, [coinType]);

  // Memoised, because a new object would render every consumer of the context again. It is rebuilt
  // when the actions, the wallet, the review flag or the market data change; a new translation or
  // copy function reaches it through `latest`.
  const context = useMemo(() => {
    // One modal serves both explanations; the title and the text are set each time it is shown.
    const explain = (title: string, content: string) => explanationRef.current?.showModal({ title, content });
    return {
      ...actions,
      wallet,
      isAppReview,
      ondoMarketData,
      showActionButtonsPanelModal: () => panelRef.current?.show(),
      showMarketDataPanelModal: () => setIsMarketShown(true),
      showCustomEvmExplorerAlert: () => explorerAlertRef.current?.showAlert(),
      // Looks up `copy` at the time of the press. Passing `latest.current.copy` itself would
      // freeze the function of the render in which this object was made.
      onPressCopyAddress: () => latest.current.copy(),
      showReservedBalanceModal: () =>
        explain(
          latest.current.t('tokenPage_reservedBalance_modal_title'),
          latest.current.t('tokenPage_reservedBalance_modal_text'),
        ),
      showConversionTooltip: () =>
        explain(
          latest.current.t('tokenPage_con_label_convertedShares'),
          latest.current.t('tokenPage_ondoConversion_modal_text'),
        ),
    };
  }, [actions, wallet, isAppReview, ondoMarketData, panelRef, explorerAlertRef, explanationRef, latest]);

  // Wraps an action of the bottom bar inside the market sheet, so that the sheet closes before
  // another sheet or page opens. As with the trust line check, undefined stays undefined, so a
  // button without an action doesn't gain one that merely closes the sheet.
  const leaveMarket = (action?: () => void) =>
    action &&
    (() => {
      setIsMarketShown(false);
      action();
    });
  // Without convertible shares the explanation modal has no line with the conversion ratio.
  const shares = convertibleShares(ondoMarketData);
  const closeAlert = () => explorerAlertRef.current?.dismissAlert();
  return (
    <Context value={context}>
      {children}
      {question}
      <TokenPageActionPanel actionSheetRef={panelRef} actions={actions} />
      <CoinMarketDataPanelContainer
        visible={isMarketShown}
        onClose={() => setIsMarketShown(false)}
        coinType={coinType}
        symbol={symbol}
        bottomBar={
          <TokenPageBottomBar
            variant={variantOf({ ...actions, isAppReview })}
            onPressSend={leaveMarket(actions.onPressSend)}
            onPressReceive={leaveMarket(actions.onPressReceive)}
            onPressExchange={leaveMarket(actions.onPressExchange)}
            onPressMore={leaveMarket(context.showActionButtonsPanelModal)}
          />
        }
      />
      <Alert
        alertControllerRef={explorerAlertRef}
        message={t('tokenPage_error_noExplorerUrl')}
        leftButtonText={t('btn_cancel')}
        onLeftButtonClicked={closeAlert}
        rightButtonText={t('btn_goTo')}
        onRightButtonClicked={() => {
          // The alert belongs to this page, which may stay mounted under the next one, so it is
          // dismissed before navigating.
          closeAlert();
          navigation.navigate(RouteName.MANAGE_CUSTOM_NETWORK);
        }}
      />
      {isXrpToken(coinType) && (
        <XrpTokenTrustSetModalContainer
          controllerRef={trustSetRef}
          coinType={coinType}
          serviceType={ServiceType.Receive}
        />
      )}
      <CommonModal
        modalRef={explanationRef}
        contentElement={
          shares && (
            <Text variant="support" color="text3">
              {formatConversionRatioText(symbol, shares)}
            </Text>
          )
        }
      />
    </Context>
  );
}

/**
 * The names with underscores are sent to the tracker as they stand, so renaming one here changes
 * the event's data.
 */
interface CopyEvent {
  eventName: ActionEventName;
  currentRouteName: RouteName;
  network: string | undefined;
  symbol: string;
  user_address: string;
  address_index: number;
}

/**
 * eventName and currentRouteName are taken out; the other members become properties beside
 * current_page. A member added to CopyEvent is therefore sent without a change here.
 */
export function trackUserCopyAddress({ eventName, currentRouteName, ...properties }: CopyEvent): void {
  getEventTracker().track({
    name: eventName,
    properties: { current_page: pageOf(currentRouteName), ...properties },
  });
}

/**
 * Joins copying an own address with its tracking. The caller must render `question`, which comes
 * from useCopyOwnAddress.
 */
function useCopyAddress(coinType: CoinType, symbol: string, { address, index }: AddressEntity) {
  const { copyOwnAddress, question } = useCopyOwnAddress(coinType);
  // The event is sent without waiting for copyOwnAddress, so it counts presses and not finished
  // copies.
  const copy = () => {
    void copyOwnAddress(address);
    trackUserCopyAddress({
      eventName: ActionEventName.TOKEN_PAGE_COPY_ADDRESS,
      currentRouteName: RouteName.TOKEN_PAGE,
      network: getEventNetworkByCoinType(coinType),
      symbol,
      user_address: address,
      address_index: index,
    });
  };
  return { copy, question };
}
