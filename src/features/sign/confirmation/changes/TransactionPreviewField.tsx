import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { Text } from '@/ui/text/Text';
import { corner, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { DappRiskInfoCard } from '../request/DappCards';
import type { UiDappRiskInfo } from '../request/requestTexts';
import type { UiTxRiskInfo } from '../risk/txRiskInfo';
import { Section } from '../Section';
import { TransactionAssetChangeCard } from './TransactionAssetChangeCard';
import type { UiAssetChangeItem } from './transactionInfo';

interface Props {
  assetChanges: readonly UiAssetChangeItem[];
  riskInfo?: UiTxRiskInfo;
  /** The changes come from a simulation. The real result may differ. */
  isForecast?: boolean;
  isSeveral?: boolean;
  dappInfo?: UiDappRiskInfo;
  title?: string;
  showTxPreviewDetailsButton?: boolean;
  onTxPreviewDetailsPress?: () => void;
}

/** Who sent the request, and how it changes the user's assets. */
export function TransactionPreviewField({
  assetChanges,
  riskInfo,
  isForecast = false,
  isSeveral = false,
  dappInfo,
  title,
  showTxPreviewDetailsButton = false,
  onTxPreviewDetailsPress,
}: Props) {
  const { t } = useTranslation();
  if (!dappInfo && !assetChanges.length) return null;
  return (
    <Section
      title={title ?? t('tx_title_txPreview')}
      end={showTxPreviewDetailsButton && <TxDetailPreviewButton onPress={onTxPreviewDetailsPress} />}
    >
      {dappInfo && <DappRiskInfoCard dappInfo={dappInfo} />}
      <TransactionAssetChangeCard items={assetChanges} riskInfo={riskInfo} hasTotal={!isSeveral} />
      {(riskInfo || isForecast) && (
        <Text variant="support" color="text4" style={{ paddingHorizontal: space.xs }}>
          {t('tx_des_disclaimer')}
        </Text>
      )}
    </Section>
  );
}

function TxDetailPreviewButton({ onPress }: { onPress?: () => void }) {
  const styles = useStyles();
  const { t } = useTranslation();
  return (
    <Touchable style={styles.button} hitSlop={6} onPress={onPress}>
      <Icon name="file-text" size={16} />
      <Text variant="supportStrong">{t('tx_btn_preview_detail')}</Text>
    </Touchable>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xxs,
    minHeight: 32,
    paddingHorizontal: space.s,
    borderRadius: corner.round,
    backgroundColor: colors.surface2Legacy,
  },
}));
