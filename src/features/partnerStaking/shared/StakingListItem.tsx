/** The rows in the lists of all partners' products. */
import { Fragment, type ReactNode } from 'react';
import { View } from 'react-native';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { OpenBrowserButton } from '@/ui/button/OpenBrowserButton';
import { AnimatedChevron } from '@/ui/collapse/AnimatedChevron';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { Row } from '@/ui/list/Row';
import { shortenAddress } from '@/ui/names/shortenAddress';
import { StatusLabel, type StatusLabelType } from '@/ui/status/StatusLabel';
import { EndsText } from '@/ui/text/EndsText';
import { Text } from '@/ui/text/Text';
import { corner, edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

/** How a position is shown in one of its states. */
export interface PositionLook<Line extends string, Action extends string> {
  /**
   * The status sets the kind of label, the key its text.
   */
  tag: readonly [StatusLabelType, TextKey];
  /**
   * Shown when the item itself passes no `subtitle`.
   */
  subtitle?: TextKey;
  /** From top to bottom. */
  lines: readonly Line[];
  /** What the user can do about it. */
  actions?: readonly { does: Action; title: TextKey; hint?: TextKey; isMain?: boolean }[];
}

/**
 * The two type parameters tie a card to its look: `lines` must cover the names that the look can
 * list, and `onPressAction` receives just the actions it can offer. Line names and `does` values
 * also serve as React keys, so each may appear once in a look.
 */
interface ItemProps<Line extends string, Action extends string> {
  look: PositionLook<Line, Action>;
  /** Including the unit. */
  amount: string;
  /** Replaces the default subtitle. */
  subtitle?: string;
  /**
   * Needs an entry for each name in `Line`, including those the current look leaves out. The look
   * decides which entries are shown and in what order.
   */
  lines: Readonly<Record<Line, ReactNode>>;
  /**
   * The card keeps no state of its own. The parent stores this and changes it in `onToggle`.
   */
  isExpanded: boolean;
  onToggle: () => void;
  /** The prefix of the actions' test IDs. */
  testId: string;
  /**
   * Receives the action's `does` value. The same value ends the test ID: with the prefix
   * "position", the action "retry" gets "position_retry".
   */
  onPressAction: (action: Action) => void;
}

/** A card with a position's state and amount. When expanded, it shows the details and actions. */
export function StakingListItem<Line extends string, Action extends string>({
  look,
  amount,
  subtitle,
  lines,
  isExpanded,
  onToggle,
  testId,
  onPressAction,
}: ItemProps<Line, Action>) {
  const { t } = useTranslation();
  const styles = useStyles();
  const [status, textKey] = look.tag;
  // The item's own subtitle wins, even if it is an empty string. If neither exists, the row has no
  // detail text.
  const note = subtitle ?? (look.subtitle && t(look.subtitle));
  return (
    <View style={styles.card}>
      <Row
        title={<StatusLabel status={status} text={t(textKey)} />}
        value={amount}
        detail={note}
        end={<AnimatedChevron isExpanded={isExpanded} />}
        aria-expanded={isExpanded}
        inset={0}
        onPress={onToggle}
      />
      {isExpanded && (
        <View style={styles.detail}>
          {look.lines.map(line => (
            <Fragment key={line}>{lines[line]}</Fragment>
          ))}
          {look.actions?.map(({ does, title, hint, isMain }) => (
            <Fragment key={does}>
              <ContainedButton
                height={46}
                color={isMain ? 'primary' : 'secondary'}
                text={t(title)}
                testId={`${testId}_${does}`}
                onClicked={() => onPressAction(does)}
              />
              {hint && <InfoHint text={t(hint)} />}
            </Fragment>
          ))}
        </View>
      )}
    </View>
  );
}

/**
 * The shared layout of the detail rows. The title's automatic end margin takes up the free width
 * and so pushes the children to the far end.
 */
function Line({ title, children }: { title: string; children: ReactNode }) {
  const styles = useStyles();
  return (
    <View style={styles.line}>
      <Text variant="support" color="text3" style={styles.title}>
        {title}
      </Text>
      {children}
    </View>
  );
}

/**
 * A row for a long value that isn't necessarily an address. It passes its own lengths, 12 and 8,
 * to `shortenAddress`, where the address and transaction rows use the defaults. Missing content
 * becomes an empty string, so the title still shows.
 */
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

/**
 * The label is limited to one line and may shrink, so a long one is cut off before it pushes the
 * address out of the row. A missing label or address is treated as empty text and the row stays.
 */
export function AddressItem({ title, label = '', address = '' }: AddressProps) {
  const styles = useStyles();
  return (
    <Line title={title}>
      <Text variant="supportStrong" numberOfLines={1} style={styles.label}>
        {label}
      </Text>
      <EndsText variant="support" color="text2" text={shortenAddress(address)} />
    </Line>
  );
}

/**
 * The link button needs a URL that isn't empty. `!!` matters here: a bare empty string inside a
 * `View` would be text outside a `Text`, which React Native doesn't accept, while false renders
 * nothing.
 */
export function TxIdItem({ txId = '', txUrl }: { txId?: string; txUrl?: string }) {
  const { t } = useTranslation();
  return (
    <Line title={t('sk_txHash')}>
      <EndsText variant="support" color="text2" text={shortenAddress(txId)} />
      {!!txUrl && <OpenBrowserButton url={txUrl} />}
    </Line>
  );
}

/**
 * Explains an action below its button, and can also stand alone. The text fills the width beside
 * the icon, so long hints wrap there.
 */
export function InfoHint({ text }: { text: string }) {
  const styles = useStyles();
  return (
    <View style={styles.hint}>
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
  line: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  fill: { flex: 1 },
  // Its words stay whole: the value beside it gives way.
  title: { flexShrink: 0, maxWidth: '60%', marginEnd: 'auto' },
  label: { flexShrink: 1 },
  detail: {
    gap: space.s,
    paddingVertical: space.m,
    borderTopWidth: 1,
    borderColor: colors.divider2,
  },
  hint: { flexDirection: 'row', gap: space.xs },
}));
