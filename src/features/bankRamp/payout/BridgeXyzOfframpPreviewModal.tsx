/*
 * Shows the user what is about to be paid before they confirm: the coins and the dollars expected
 * for them, the bank account, the fee and the address the coins go to. Everything is read from the
 * payout prop, and the sheet keeps no state of its own. Confirming and closing are left to the
 * callbacks of the screen that renders it.
 */
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { toShownAddress } from '@/features/history/historyItem';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { DetailRows } from '@/ui/detail/DetailRows';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Sheet } from '@/ui/modal/Sheet';
import { ChainLabel } from '@/ui/names/ChainLabel';
import { stringToLocalForDisplay } from '@/ui/numbers/localNumbers';
import { toShownAmount } from '@/ui/numbers/shownAmount';
import { Text } from '@/ui/text/Text';
import { corner, edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import type { Payout } from './usePayout';

/**
 * Having a payout and being visible are separate: a payout can be there while the sheet is hidden,
 * and without one nothing is drawn even if visible is true.
 */
interface Props {
  payout?: Payout;
  visible: boolean;
  onConfirm: () => void;
  onDismiss: () => void;
}

/** Shows all details of a payout before it is signed. */
export function BridgeXyzOfframpPreviewModal({ payout, visible, onConfirm, onDismiss }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  // Read through the hook so that the limit of 90 percent follows a change of the window, such as
  // a rotation. At 800 points the sheet grows to 720 at most. The details scroll within it, while
  // the confirm button sits outside the scroll view and stays in reach.
  const { height } = useWindowDimensions();
  const title = t('bridgeXyz_offramp_preview_title');
  // Must stay below the hooks. React needs the same hooks on each render, and returning earlier
  // would change their number once a payout arrives.
  if (!payout) return null;
  // This account is the bank account record. Its own nested account holds the last digits and may
  // be absent, in which case a dash is shown.
  const { amount, symbol, coinType, account, estimate, target } = payout;
  // Needs no dash for a missing value, unlike the amount screen, because a payout is only prepared
  // with a complete estimate.
  const dollars = (value: string) => `${stringToLocalForDisplay(value)} USD`;
  return (
    <Sheet
      visible={visible}
      title={title}
      onClose={onDismiss}
      closesByButtonAlone
      style={{ maxHeight: height * 0.9 }}
    >
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.head}>
          <WalletIcon coinType={coinType} size={40} />
          <Text variant="title" numeric>{`${toShownAmount(amount)} ${symbol}`}</Text>
          <ChainLabel coinType={coinType} />
          <Text color="text2" numeric>
            {t('bridgeXyz_offramp_preview_receive', { amount: dollars(estimate.receiving) })}
          </Text>
        </View>
        <View style={styles.card}>
          <DetailRows
            items={[
              { title: t('bridgeXyz_input_title_bankName'), content: account.bankName },
              { title: t('bridgeXyz_input_title_accountOwnerName'), content: account.accountOwnerName },
              {
                title: t('cmm_bankAccountNum'),
                content: account.account ? `•••• ${account.account.last4}` : '–',
              },
            ]}
          />
        </View>
        <View style={styles.card}>
          <DetailRows
            items={[
              { title: t('bridgeXyz_title_estimatedFee'), content: dollars(estimate.estimatedFee) },
              { title: t('bridgeXyz_input_title_transferMethod'), content: 'ACH' },
              {
                title: t('sk_title_estimatedWithdrawTime'),
                content: t('bridgeXyz_offramp_estimateTime_ach'),
              },
              {
                title: t('bridgeXyz_offramp_preview_address'),
                content: toShownAddress(coinType, target.address),
                isAddress: true,
              },
            ]}
          />
        </View>
      </ScrollView>
      <ContainedButton
        textKey="cmm_confirm"
        onClicked={onConfirm}
        style={styles.button}
        testId="payout_confirm"
      />
    </Sheet>
  );
}

/**
 * The sheet's maximum height isn't among these styles because it depends on the window and is
 * worked out during rendering.
 */
const useStyles = makeStyles(({ colors }) => ({
  content: { gap: space.m, paddingHorizontal: edge.card, paddingVertical: space.xs },
  head: { alignItems: 'center', gap: space.xs, paddingVertical: space.xs },
  card: { borderRadius: corner.card, paddingHorizontal: space.m, backgroundColor: colors.surface2_v2 },
  button: { margin: edge.card },
}));
