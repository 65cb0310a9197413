import { useMemo, useState } from 'react';
import type { EvmRawData } from '@/chains/ethereum/evmRawData';
import { GivesRightsError } from '@/chains/wallet/errors';
import { UiDisplayType } from '@/chains/wallet/kinds';
import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import { getFeeCoinType, isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { isSentAgain } from '../sentCall';
import { EvmApproveRawDataModifier } from './approval/evmApproveRawDataModifier';
import { useApproveInfoUseCase } from './approval/useApproveInfoUseCase';
import { mergeChanges, mergeOrder, tellsMore } from './changes/mergeChanges';
import { useAssetChangeItems, useAssetChangeItemsMap } from './changes/useAssetChangeItems';
import { useMovedAssets } from './changes/useAssetChanges';
import { useIsConfirmButtonEnabled } from './confirmRules';
import { followFee } from './fee/followFee';
import { useConfirmationFee } from './fee/useConfirmationFee';
import { useFundsCheck } from './funds/useFundsCheck';
import { useUiDappRiskInfo } from './request/requestTexts';
import { isLargeFee } from './risk/largeFee';
import { getNotices } from './risk/notices';
import { gatherDangers, UiTxRiskInfoMapper } from './risk/txRiskInfo';
import { useSiteRisk } from './risk/useDetectWebsiteRiskUseCase';
import { useRequestRecipientRisk } from './risk/useRequestRecipientRisk';
import { useTrial } from './risk/useTrial';
import { useUnusualFee } from './risk/useUnusualFee';
import { useEarlierPayments } from './useEarlierPayments';

export interface ConfirmationRequest {
  coinType: CoinType;
  wallet: Wallet;
  /** The request before any changes by the user. */
  defaultRawData: RawData;
  shouldCheckBalance?: boolean;
  /** False if its fee isn't taken from what is there now: the money comes before it is sent, or it never is. */
  shouldCheckFee?: boolean;
  /** What the page that asks warns of. */
  warning?: string;
  /** After the confirmation, the sheet stays open below the next one. */
  isConfirmed?: boolean;
}

/** Everything that the confirmation shows about a request. Independent data are fetched in parallel. */
export function useConfirmation(request: ConfirmationRequest) {
  const { coinType, wallet, defaultRawData, shouldCheckBalance = true, shouldCheckFee = true } = request;
  const uiDisplayType = wallet.getUiDisplayType(defaultRawData);
  const needsFee = uiDisplayType !== UiDisplayType.Message;

  const [userInputApproveAmount, setApproveAmount] = useState<string>();
  const approval = useApproveInfoUseCase({ coinType, wallet, defaultRawData, userInputApproveAmount });
  const decimals = approval.approveInfo?.decimals;
  const asked = useMemo<EvmRawData>(
    () =>
      userInputApproveAmount && decimals
        ? EvmApproveRawDataModifier.modifyApproveRawData(defaultRawData, userInputApproveAmount, decimals)
        : defaultRawData,
    [defaultRawData, userInputApproveAmount, decimals],
  );

  const fee = useConfirmationFee(wallet, asked, needsFee, request.isConfirmed);
  const chosenFee = fee.isTyped ? fee.data : undefined;
  const rawData = useMemo(() => followFee(asked, chosenFee), [asked, chosenFee]);
  const { trial, isAwaited } = useTrial({ coinType, wallet, rawData });
  const moved = useMovedAssets({ coinType, wallet, rawData });
  const assetChanges = useMemo(
    () => (moved.isOrder ? mergeOrder : mergeChanges)(moved.assetChanges, trial?.assetChanges),
    [moved.isOrder, moved.assetChanges, trial],
  );
  // An approval for a contract that isn't a readable token could do anything.
  const isOpaque = moved.isOpaque || approval.isUnreadable;
  const earlier = useEarlierPayments(
    wallet,
    rawData,
    needsFee && uiDisplayType !== UiDisplayType.TypedData,
    fee.loading && !!fee.data,
  );
  const obstacle = useMemo(() => {
    const found = wallet.findObstacle(rawData);
    if (found || isAwaited) return found;
    const givesRights = trial?.givesRights ?? wallet.givesRights(rawData);
    // Only apps may request allowances. In the wallet's own orders and payments, one would be theft.
    const isUnasked = !rawData.dappInfo && !!trial?.allowances?.length;
    return givesRights || isUnasked ? new GivesRightsError() : undefined;
  }, [wallet, rawData, trial, isAwaited]);

  const funds = useFundsCheck({
    coinType,
    wallet,
    fromAddress: rawData.fromAddress,
    assetChanges,
    certainChanges: moved.assetChanges,
    // A replacement pays from the outputs of the first payment, not from what is left.
    fee: shouldCheckFee && !rawData.speedsUp ? fee.data : undefined,
    isPaid: needsFee,
    shouldCheckBalance,
  });
  const feeCoinType = getFeeCoinType(coinType);
  const unusualFee = useUnusualFee(wallet, rawData, {
    fee: needsFee ? fee.data : undefined,
    isTyped: !!fee.isTyped,
    usdRate: funds.walletInfoMap[feeCoinType]?.usdRate,
  });
  // Beside its own value, such as the fee of a bridge, a call may take tokens. A swap says whether it could.
  const isValueAll = !moved.isOpaque || (rawData.mostTaken === '' && !isToken(rawData.coinType));
  const isFeeLarge = isLargeFee({
    fee: needsFee ? fee.data : undefined,
    feeCoinType,
    changes: isValueAll ? moved.assetChanges : trial?.assetChanges && assetChanges,
    walletInfoMap: funds.walletInfoMap,
  });
  const recipientRisk = useRequestRecipientRisk({ coinType, wallet, rawData, trial });
  const isAllowed = useIsConfirmButtonEnabled({ ...funds, wallet, rawData, error: fee.error });
  const isFeeKnown = !needsFee || (!!fee.data && !fee.loading);
  const replaced = earlier.payments.flatMap(({ fate, txId }) => (fate === 'replaced' ? txId : []));

  // The sheet stays open while its own call is sent.
  const [isRepeated] = useState(() => isSentAgain(defaultRawData));
  const site = useSiteRisk({ rawData: defaultRawData }, defaultRawData);
  const dappInfo = useUiDappRiskInfo(wallet, defaultRawData, site.isPhishing);
  const verdict = UiTxRiskInfoMapper.fromTokenRiskInfo(
    trial?.riskInfo,
    trial?.revertedError,
    uiDisplayType === UiDisplayType.TypedData || trial?.isSentByOthers,
  );
  // Of a call that can't be read, only the check knows what else happens, or that nothing does.
  const isForecast = !!trial?.assetChanges && (isOpaque || tellsMore(assetChanges, moved.assetChanges));
  const notices = getNotices({
    rawData,
    warning: request.warning,
    isRepeated: isRepeated && !replaced.length,
    obstacle,
    recipientRisk,
    earlierPayments: earlier.payments,
    tryAgain: earlier.tryAgain,
    isOpaque: isOpaque && !isAwaited,
    allowances: moved.allowances,
    isHash: moved.isHash,
    isSiteDangerous: !!dappInfo?.dangerous,
    trial,
    verdict,
    failure: moved.failure ?? approval.error,
    ...unusualFee,
    // The usual fee may still be on its way, and says more.
    isFeeLarge: isFeeLarge && !unusualFee.isAwaited,
  });

  return {
    uiDisplayType,
    needsFee,
    approval,
    setApproveAmount,
    /** The request as it will be signed, except for the fee. */
    rawData,
    takesPlaceOf: replaced.length ? replaced : undefined,
    fee,
    funds,
    assetChangeItems: useAssetChangeItems(assetChanges, funds.walletInfoMap, shouldCheckBalance),
    itemsByAddress: useAssetChangeItemsMap(trial?.assetChangesMap, funds.walletInfoMap),
    isForecast,
    isForecastAwaited: isOpaque && isAwaited,
    isChecked: isForecast || !!verdict,
    isSeveral: !!trial?.isSeveral,
    notices,
    dappInfo,
    dangers: gatherDangers({ notices, dappInfo }),
    canBeConfirmed:
      isAllowed &&
      isFeeKnown &&
      moved.isKnown &&
      !isAwaited &&
      !site.isAwaited &&
      !recipientRisk.isAwaited &&
      !unusualFee.isAwaited &&
      earlier.canPay &&
      !obstacle &&
      !approval.loading &&
      !approval.error,
  };
}
