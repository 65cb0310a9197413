/*
 * Draws the result of a risk check as a coloured card. The risk level picks one look for the whole
 * card, and each message becomes a row with the same icon and colour. If the check can be
 * repeated, a button below the rows starts it again.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { RiskLevel } from '@/chains/wallet/kinds';
import { TextButton } from '@/ui/button/TextButton';
import { Icon } from '@/ui/icon/Icon';
import { LiveView } from '@/ui/status/Live';
import { Text } from '@/ui/text/Text';
import { corner, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import type { UiTxRiskInfo } from './txRiskInfo';

interface Props {
  riskInfo: UiTxRiskInfo;
  /**
   * Applied last, so it can override the card's own styles.
   */
  styles?: StyleProp<ViewStyle>;
}

/**
 * Each `background` is the name of a style in `useStyles`, and `as const` keeps these names
 * literal so that the lookup type-checks. A further risk level needs an entry here, or
 * destructuring its look would throw.
 */
const LOOKS = {
  [RiskLevel.High]: { background: 'high', icon: 'triangle-alert', color: 'error' },
  [RiskLevel.Medium]: { background: 'medium', icon: 'triangle-alert', color: 'warning' },
  [RiskLevel.Low]: { background: 'low', icon: 'check', color: 'success' },
} as const;

/** Warnings about a request, one line per reason. */
export function TxRiskInfoCard({ riskInfo, styles: style }: Props) {
  const styles = useStyles();
  const { background, icon, color } = LOOKS[riskInfo.riskLevel];
  // The message text is also the key of its row, so the messages in one `riskInfo` have to differ.
  return (
    <LiveView role="alert" style={[styles.card, styles[background], style]}>
      {riskInfo.messages.map(message => (
        <View key={message} style={styles.row}>
          <Icon name={icon} size={20} color={color} />
          <Text variant="supportStrong" color={color} style={styles.text}>
            {message}
          </Text>
        </View>
      ))}
      {riskInfo.tryAgain && (
        <TextButton
          textKey="cmm_tryAgain"
          style={styles.action}
          textStyle={styles.actionText}
          disabled={riskInfo.tryAgain.isRunning}
          onClicked={riskInfo.tryAgain.start}
        />
      )}
    </LiveView>
  );
}

/**
 * The 20 in the margin of `action` repeats the icon's size, and `space.s` the gap of a row. Change
 * them together.
 */
const useStyles = makeStyles(({ colors }) => ({
  card: { borderRadius: corner.input, padding: space.m, gap: space.s },
  high: { backgroundColor: colors.statusBarBgError },
  medium: { backgroundColor: colors.statusBarBgWarning },
  low: { backgroundColor: colors.statusBarBgSuccess },
  /** Aligned with the text, not with its icon. */
  action: { alignSelf: 'flex-start', marginStart: 20 + space.s },
  actionText: { fontSize: 15 },
  row: { flexDirection: 'row', gap: space.s },
  // In browsers, a long name would otherwise overflow the card.
  text: { flex: 1, minWidth: 0, lineHeight: 20 },
}));
