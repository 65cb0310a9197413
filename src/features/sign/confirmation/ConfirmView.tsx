import type { ReactNode } from 'react';
import { View } from 'react-native';
import { isApproveUiDisplayType, type UiDisplayType } from '@/chains/wallet/kinds';
import { edge, space } from '@/ui/theme/scale';
import { ApproveInfoCard } from './approval/ApproveInfoCard';
import type { ApproveInfo } from './approval/useApproveInfoUseCase';
import { TransactionPreviewField } from './changes/TransactionPreviewField';
import type { UiAssetChangeItem } from './changes/transactionInfo';
import type { DetailPlace, RequestDetail } from './details/detailItems';
import { TransactionDetailCard, TransactionDetailField } from './details/TransactionDetailCard';
import { TransactionFeeField, type UiFeeInfo } from './fee/TransactionFeeField';
import { DappInfoCard } from './request/DappCards';
import type { SignatureInfo, UiDappRiskInfo } from './request/requestTexts';
import { EIP712PreviewField } from './request/SignatureText';
import { TxRiskInfoCard } from './risk/TxRiskInfoCard';
import type { UiTxRiskInfo } from './risk/txRiskInfo';

export interface ConfirmViewProps {
  uiDisplayType: UiDisplayType;
  dappInfo?: UiDappRiskInfo;
  /** Everything that speaks against the request, the worst first. */
  notices?: readonly UiTxRiskInfo[];
  approveInfo?: ApproveInfo;
  isApproveInfoLoading?: boolean;
  onPressEditApproveAmount?: () => void;
  assetChanges: readonly UiAssetChangeItem[];
  /** A check has told more of the changes than the request itself does. */
  isForecast?: boolean;
  /** The check hasn't answered yet, and the request itself doesn't say what it takes. */
  isForecastAwaited?: boolean;
  /** What speaks against the request, or that nothing does, is known from a check. */
  isChecked?: boolean;
  /** The changes belong to several transactions, some of which may never be sent, so no total is shown. */
  isSeveral?: boolean;
  onTxPreviewDetailsPress?: () => void;
  /** What comes for it, as the page that asks has said. */
  topContentElement?: ReactNode;
  detailItems: readonly RequestDetail[];
  feeInfo?: UiFeeInfo;
  /** The user's address that pays or signs. */
  signer: { address: string; label?: string };
  signatureInfo?: SignatureInfo;
}

/** A request of any kind, in one order. Each kind has only some of the blocks. */
export function ConfirmView({ detailItems, feeInfo, signatureInfo, ...props }: ConfirmViewProps) {
  const fee = feeInfo?.shouldDisplayFee && <TransactionFeeField feeInfo={feeInfo} />;
  const at = (place: DetailPlace) => detailItems.filter(item => item.place === place);
  return (
    <View style={{ gap: space.s, paddingHorizontal: edge.card, paddingTop: space.xs }}>
      <DappInfoCard dappInfo={props.dappInfo} />
      {props.notices?.map(notice => (
        <TxRiskInfoCard key={notice.riskLevel} riskInfo={notice} />
      ))}
      {isApproveUiDisplayType(props.uiDisplayType) && (
        <ApproveInfoCard
          approveInfo={props.approveInfo}
          isLoading={props.isApproveInfoLoading}
          uiDisplayType={props.uiDisplayType}
          onPressEditAmount={props.onPressEditApproveAmount}
        />
      )}
      <TransactionPreviewField
        assetChanges={props.assetChanges}
        isForecast={props.isForecast}
        isAwaited={props.isForecastAwaited}
        isChecked={props.isChecked}
        isSeveral={props.isSeveral}
        onTxPreviewDetailsPress={props.onTxPreviewDetailsPress}
      />
      {/* Below it, small phones show the fee only after scrolling. */}
      {props.topContentElement && fee}
      {props.topContentElement}
      <TransactionDetailCard items={at('recipient')} />
      {!props.topContentElement && fee}
      <TransactionDetailCard items={at('named')} />
      <TransactionDetailField items={at('known')} from={props.signer} />
      {signatureInfo && <EIP712PreviewField signatureInfo={signatureInfo} />}
    </View>
  );
}
