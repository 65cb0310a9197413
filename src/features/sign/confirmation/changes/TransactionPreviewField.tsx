/*
 * Places the asset changes of a request on the confirmation screen. Forecast or awaited changes
 * get a titled section, which can offer a button for the details; others are shown as a bare card.
 * A disclaimer can follow below in both cases.
 */
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { Text } from '@/ui/text/Text';
import { corner, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { Section } from '../Section';
import { TransactionAssetChangeCard } from './TransactionAssetChangeCard';
import type { UiAssetChangeItem } from './transactionInfo';

interface Props {
  assetChanges: readonly UiAssetChangeItem[];
  /** Some of the changes come from a simulation. The real result may differ. */
  isForecast?: boolean;
  /** The simulation hasn't answered yet. */
  isAwaited?: boolean;
  /**
   * Shows the disclaimer. It follows isForecast unless the caller sets it, so it has to come after
   * isForecast in the parameter list, where defaults can only use earlier names.
   */
  isChecked?: boolean;
  /**
   * Turns off the total on the card.
   */
  isSeveral?: boolean;
  /** Undefined if the changes of other addresses are unknown. */
  onTxPreviewDetailsPress?: () => void;
}

/** How a request changes the user's assets. */
export function TransactionPreviewField({
  assetChanges,
  isForecast = false,
  isAwaited = false,
  isChecked = isForecast,
  isSeveral = false,
  onTxPreviewDetailsPress,
}: Props) {
  const { t } = useTranslation();
  // Built once for both branches below. An awaited answer gets the titled section at once, even
  // without changes. A finished forecast needs at least one change or the details button; with
  // neither, the card renders nothing and only the disclaimer may remain.
  const changes = (
    <TransactionAssetChangeCard items={assetChanges} hasTotal={!isSeveral} isAwaited={isAwaited} />
  );
  return (
    <>
      {isAwaited || (isForecast && (assetChanges.length || onTxPreviewDetailsPress)) ? (
        <Section
          title={t('tx_title_txPreview')}
          end={onTxPreviewDetailsPress && <TxDetailPreviewButton onPress={onTxPreviewDetailsPress} />}
        >
          {changes}
        </Section>
      ) : (
        changes
      )}
      {isChecked && (
        <Text variant="support" color="text3" style={{ paddingHorizontal: space.xs }}>
          {t('tx_des_disclaimer')}
        </Text>
      )}
    </>
  );
}

/**
 * The hit slop of 6 widens the touch area beyond the button's minimum height of 32, to 44 in
 * total.
 */
function TxDetailPreviewButton({ onPress }: { onPress: () => void }) {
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
