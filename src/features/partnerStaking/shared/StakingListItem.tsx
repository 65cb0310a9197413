/** What the rows of the partners' lists are made of. */
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { OpenBrowserButton } from '@/ui/button/OpenBrowserButton';
import { AnimatedChevron } from '@/ui/collapse/AnimatedChevron';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { shortenAddress } from '@/ui/names/shortenAddress';
import { EndsText } from '@/ui/text/EndsText';
import { Text } from '@/ui/text/Text';
import { corner, edge, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';

interface ItemProps {
  /** Its state: a `StatusLabel`. */
  tag: ReactNode;
  /** With its unit. */
  amount: string;
  subtitle?: string;
  isExpanded: boolean;
  /** Without it, there is nothing to unfold. */
  onToggle?: () => void;
  children?: ReactNode;
}

/** A card with its state and amount, and below them, once it is open, what can be done about it. */
export function StakingListItem({ tag, amount, subtitle, isExpanded, onToggle, children }: ItemProps) {
  const styles = useStyles();
  return (
    <View style={styles.card}>
      <Touchable style={styles.head} disabled={!onToggle} aria-expanded={isExpanded} onPress={onToggle}>
        <View style={styles.line}>
          <View style={[styles.fill, styles.state]}>
            <Text variant="bodyStrong" numeric numberOfLines={1}>
              {amount}
            </Text>
            {tag}
          </View>
          {onToggle && <AnimatedChevron isExpanded={isExpanded} />}
        </View>
        {!!subtitle && (
          <Text variant="support" color="text3">
            {subtitle}
          </Text>
        )}
      </Touchable>
      {isExpanded && children}
    </View>
  );
}

export function DetailView({ children }: { children: ReactNode }) {
  const styles = useStyles();
  return <View style={styles.detail}>{children}</View>;
}

function Line({ title, children }: { title: string; children: ReactNode }) {
  const styles = useStyles();
  return (
    <View style={styles.line}>
      <Text variant="support" color="text3" style={styles.fill}>
        {title}
      </Text>
      {children}
    </View>
  );
}

export function GeneralItem({ title, content = '' }: { title: string; content?: string }) {
  return (
    <Line title={title}>
      <EndsText variant="support" text={shortenAddress(content, 12, 8)} />
    </Line>
  );
}

interface AddressProps {
  title: string;
  label?: string;
  address?: string;
}

export function AddressItem({ title, label = '', address = '' }: AddressProps) {
  return (
    <Line title={title}>
      <Text variant="supportStrong" numberOfLines={1}>
        {label}
      </Text>
      <EndsText variant="support" color="text2" text={shortenAddress(address)} />
    </Line>
  );
}

export function TxIdItem({ txId = '', txUrl }: { txId?: string; txUrl?: string }) {
  const { t } = useTranslation();
  return (
    <Line title={t('sk_txHash')}>
      <EndsText variant="support" color="text2" text={shortenAddress(txId)} />
      {!!txUrl && <OpenBrowserButton url={txUrl} />}
    </Line>
  );
}

interface ActionProps {
  title: string;
  style?: 'primary' | 'secondary';
  disabled?: boolean;
  testId?: string;
  containerStyle?: StyleProp<ViewStyle>;
  onPress: () => void;
}

export const ActionButton = ({
  style = 'secondary',
  title,
  containerStyle,
  onPress,
  ...rest
}: ActionProps) => (
  <ContainedButton
    {...rest}
    height={46}
    color={style}
    text={title}
    style={containerStyle}
    onClicked={onPress}
  />
);

export function ActionButtonWithHint({ hint, ...button }: ActionProps & { hint: string }) {
  return (
    <>
      <ActionButton {...button} />
      <InfoHint text={hint} />
    </>
  );
}

export function InfoHint({ text, style }: { text: string; style?: StyleProp<ViewStyle> }) {
  const styles = useStyles();
  return (
    <View style={[styles.hint, style]}>
      <Icon name="info" size={16} color="text3" />
      <Text variant="support" color="text3" style={styles.fill}>
        {text}
      </Text>
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  card: {
    marginHorizontal: edge.card,
    marginBottom: space.xs,
    paddingHorizontal: space.m,
    borderRadius: corner.card,
    backgroundColor: colors.surface,
  },
  head: { justifyContent: 'center', gap: space.xxs, minHeight: height.row, paddingVertical: space.s },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  fill: { flex: 1 },
  // The state stands below an amount that needs the whole line.
  state: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: space.xs,
    rowGap: space.xxs,
  },
  detail: {
    gap: space.s,
    paddingVertical: space.m,
    borderTopWidth: 1,
    borderColor: colors.divider2,
  },
  hint: { flexDirection: 'row', gap: space.xs },
}));
