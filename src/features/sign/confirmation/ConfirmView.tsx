import type { ReactNode } from 'react';
import { View } from 'react-native';
import { isApproveUiDisplayType, UiDisplayType } from '@/chains/wallet/kinds';
import type { UiDetailItem } from '@/ui/detail/detailItem';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';
import { ApproveInfoCard } from './approval/ApproveInfoCard';
import type { ApproveInfo } from './approval/useApproveInfoUseCase';
import { TransactionAssetChangeCard } from './changes/TransactionAssetChangeCard';
import { TransactionPreviewField } from './changes/TransactionPreviewField';
import type { UiAssetChangeItem } from './changes/transactionInfo';
import { TransactionDetailCard } from './details/TransactionDetailCard';
import { TransactionFeeField, type UiFeeInfo } from './fee/TransactionFeeField';
import { DappInfoCard } from './request/DappCards';
import type { SignatureInfo, UiDappRiskInfo } from './request/requestTexts';
import { EIP712PreviewField, SignatureTextView } from './request/SignatureText';
import { TxRiskInfoCard } from './risk/TxRiskInfoCard';
import type { UiTxRiskInfo } from './risk/txRiskInfo';
import { Section } from './Section';

export interface ConfirmViewProps {
  uiDisplayType: UiDisplayType;
  riskInfo?: UiTxRiskInfo;
  /** Warnings, shown at the top. */
  notices?: readonly UiTxRiskInfo[];
  assetChanges: readonly UiAssetChangeItem[];
  /** The simulation has finished. */
  isForecast?: boolean;
  /** The changes belong to several transactions, some of which may never be sent, so no total is shown. */
  isSeveral?: boolean;
  feeInfo?: UiFeeInfo;
  detailItems: readonly UiDetailItem[];
  dappInfo?: UiDappRiskInfo;
  signatureInfo?: SignatureInfo;
  /** The account that signs a message. */
  signerText?: string;
  approveInfo?: ApproveInfo;
  isApproveInfoLoading?: boolean;
  onPressEditApproveAmount?: () => void;
  showTxPreviewDetailsButton?: boolean;
  onTxPreviewDetailsPress?: () => void;
  /** Shown above the changes. */
  topContentElement?: ReactNode;
}

/** The details of a request, arranged by its type. */
export function ConfirmView(props: ConfirmViewProps) {
  return (
    <View style={{ gap: space.m, paddingHorizontal: edge.card, paddingVertical: space.xs }}>
      {props.notices?.map(notice => (
        <TxRiskInfoCard key={notice.riskLevel} riskInfo={notice} />
      ))}
      <Body {...props} />
    </View>
  );
}

function Body(props: ConfirmViewProps) {
  const { uiDisplayType, feeInfo, detailItems, signatureInfo, dappInfo, assetChanges, riskInfo } = props;
  const { t } = useTranslation();
  if (uiDisplayType === UiDisplayType.Message) {
    return (
      <>
        {props.topContentElement}
        <DappInfoCard dappInfo={dappInfo} />
        {props.signerText && (
          <Text variant="support" color="text3" style={{ paddingHorizontal: space.xs }}>
            {props.signerText}
          </Text>
        )}
        {/* Without a title, what a page writes could pass for words of the wallet. */}
        <Section title={t('tx_title_712_detail')}>
          <SignatureTextView>{signatureInfo?.displayMessage}</SignatureTextView>
        </Section>
      </>
    );
  }
  const details = <TransactionDetailField items={detailItems} />;
  if (isApproveUiDisplayType(uiDisplayType)) {
    return (
      <>
        <ApproveInfoCard
          riskInfo={riskInfo}
          approveInfo={props.approveInfo}
          isLoading={props.isApproveInfoLoading}
          dappInfo={dappInfo}
          uiDisplayType={uiDisplayType}
          onPressEditAmount={props.onPressEditApproveAmount}
        />
        <TransactionAssetChangeCard items={assetChanges} />
        {feeInfo && <TransactionFeeField feeInfo={feeInfo} />}
        {details}
      </>
    );
  }
  // Without changes, there is no card to show the risk in, so it gets its own.
  const loneRisk = riskInfo && !assetChanges.length && <TxRiskInfoCard riskInfo={riskInfo} />;
  if (uiDisplayType === UiDisplayType.TypedData) {
    return (
      <>
        {props.topContentElement}
        {loneRisk}
        <TransactionPreviewField
          riskInfo={riskInfo}
          assetChanges={assetChanges}
          isForecast={props.isForecast}
          dappInfo={dappInfo}
          title={t('tx_title_signData')}
        />
        {details}
        <EIP712PreviewField signatureInfo={signatureInfo} />
      </>
    );
  }
  return (
    <>
      {props.topContentElement}
      {loneRisk}
      <TransactionPreviewField
        riskInfo={riskInfo}
        assetChanges={assetChanges}
        isForecast={props.isForecast}
        isSeveral={props.isSeveral}
        dappInfo={dappInfo}
        showTxPreviewDetailsButton={props.showTxPreviewDetailsButton}
        onTxPreviewDetailsPress={props.onTxPreviewDetailsPress}
      />
      {feeInfo?.shouldDisplayFee && <TransactionFeeField feeInfo={feeInfo} />}
      {details}
    </>
  );
}

function TransactionDetailField({ items }: { items: readonly UiDetailItem[] }) {
  const { t } = useTranslation();
  return (
    <Section title={t('cmm_details')}>
      <TransactionDetailCard items={items} />
    </Section>
  );
}
