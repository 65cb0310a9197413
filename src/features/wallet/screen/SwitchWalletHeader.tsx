/*
 * Draws the top row of the wallet page: the current wallet's name, a refresh button, and buttons
 * for history and notifications. The container reads the card id, the feature switch and the
 * unread state and turns them into plain props; if there is a card id, `CardHeader` adds its
 * label. The row then splits the props among its parts, so a change of `isRefreshing` reaches only
 * the refresh button. The name and the page buttons are memoised, which only helps while callers
 * keep their callbacks identical between renders.
 */
import { memo } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useDefaultCardLabel } from '@/database/cards/cardHooks';
import { useHasNewNotifications } from '@/features/notifications/notificationHooks';
import { useCardIdV2 } from '@/state/currentCard';
import { FeatureKey, useFeatureOn } from '@/state/remoteConfig';
import { toListText } from '@/ui/i18n/listText';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { useFittingSize } from '@/ui/numbers/useFittingSize';
import { Text } from '@/ui/text/Text';
import { AppStyles, useAppStyles } from '@/ui/theme/appStyles';
import { corner, edge, height, leastLine, space, textStyle } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { useWalletMode } from '@/ui/theme/WalletModeContext';
import { Touchable } from '@/ui/touchable/Touchable';
import { WalletMode } from '@/utils/cardId';
import { RefreshButton } from './RefreshButton';
import type { RefreshButtonProps } from './refreshButtonProps';

interface Props extends RefreshButtonProps {
  /** Undefined if there is nothing to open. */
  onPressNotify?: () => void;
  /**
   * Without it, the name is plain text that can't be pressed and has no arrow.
   */
  onSwitchWallet?: () => void;
  /**
   * Without it, there is no history button.
   */
  onPressHistory?: () => void;
}

/** The current wallet's name and buttons. Memoised to render only when its own data change. */
export const SwitchWalletHeaderContainer = memo(function SwitchWalletHeaderContainer({
  onPressNotify,
  ...rest
}: Props) {
  const { t } = useTranslation();
  const cardId = useCardIdV2();
  const showNotifyButton = useFeatureOn(FeatureKey.FeaturesOnAfterAppReview);
  const hasNotify = useHasNewNotifications();
  // With the feature off, the handler is dropped, and `PageButtons` then renders no bell, whatever
  // `hasNotify` says.
  const header = { ...rest, hasNotify, onPressNotify: showNotifyButton ? onPressNotify : undefined };
  if (!cardId) return <SwitchWalletHeader {...header} walletName={t('wallet_title')} />;
  return <CardHeader {...header} cardId={cardId} />;
});

/**
 * A component of its own because hooks can't be called conditionally: the label's hook takes a
 * card id, and the container may have none.
 */
function CardHeader({ cardId, ...rest }: Omit<HeaderProps, 'walletName'> & { cardId: string }) {
  return <SwitchWalletHeader {...rest} walletName={useDefaultCardLabel(cardId)} />;
}

interface HeaderProps extends Props {
  walletName: string;
  hasNotify?: boolean;
}

/** A refresh re-renders only its own button, not the rest of the header. */
function SwitchWalletHeader(props: HeaderProps) {
  const { walletName, hasNotify, onPressNotify, onSwitchWallet, onPressHistory, onRefresh, isRefreshing } =
    props;
  const styles = useStyles();
  return (
    <View style={styles.header}>
      <WalletName walletName={walletName} onSwitchWallet={onSwitchWallet} />
      <RefreshButton onRefresh={onRefresh} isRefreshing={isRefreshing} />
      <PageButtons hasNotify={hasNotify} onPressHistory={onPressHistory} onPressNotify={onPressNotify} />
    </View>
  );
}

/** On these phones, the name needs the badge's place. */
const NARROW = 360;
/**
 * The 28 is the width of `styles.badge`, and `space.xs` is the gap in `styles.wallet`. Change them
 * together, or the name is fitted to the wrong width.
 */
const BADGE = 28 + space.xs;
/** The edges, three buttons, and the arrow. */
const BESIDE_NAME = 2 * edge.text + 3 * (24 + space.m) + 16 + 2 * space.xs;
/** Longer names have two lines of this size, because they often differ only at the end. */
const LEAST_NAME = 13;

const WalletName = memo(function WalletName({
  walletName,
  onSwitchWallet,
}: Pick<HeaderProps, 'walletName' | 'onSwitchWallet'>) {
  const { t } = useTranslation();
  const styles = useStyles();
  const isSoftware = useWalletMode() === WalletMode.Software;
  // A window 359 points wide hides the badge, and one of 360 keeps it.
  const isNarrow = useWindowDimensions().width < NARROW;
  const fitting = useFittingSize(walletName, textStyle.heading, isNarrow ? BESIDE_NAME : BESIDE_NAME + BADGE);
  // Without a fitting size, the heading's own size is used. A fitting size of 11 would be raised
  // to 13, with a line height of at least 16 (13 × 1.2 = 15.6, rounded up).
  const fontSize = Math.max(LEAST_NAME, fitting ? fitting.fontSize : textStyle.heading.fontSize);
  const wallet = (
    <>
      {!isNarrow && (
        <View style={styles.badge}>
          <Icon name={isSoftware ? 'smartphone' : 'credit-card'} size={16} />
        </View>
      )}
      <Text
        variant="heading"
        role="heading"
        numberOfLines={2}
        style={[styles.name, { fontSize, lineHeight: Math.ceil(Math.max(1.2, leastLine) * fontSize) }]}
      >
        {walletName}
      </Text>
    </>
  );
  if (!onSwitchWallet) return <View style={styles.wallet}>{wallet}</View>;
  // The label names both the wallet and the action, because screen readers read it instead of the
  // text inside.
  return (
    <Touchable
      aria-label={`${walletName}. ${t('accounts_btn_switch')}`}
      style={styles.wallet}
      onPress={onSwitchWallet}
    >
      {wallet}
      <Icon name="chevron-down" size={16} />
    </Touchable>
  );
});

/**
 * The dot on the bell is only visual, so the label also says that something is unread.
 */
const PageButtons = memo(function PageButtons({
  hasNotify,
  onPressHistory,
  onPressNotify,
}: Pick<HeaderProps, 'hasNotify' | 'onPressHistory' | 'onPressNotify'>) {
  const { t } = useTranslation();
  const styles = useStyles();
  const { badge } = useAppStyles();
  return (
    <>
      {onPressHistory && (
        <Touchable
          aria-label={t('history_title')}
          testID="wallet_history"
          hitSlop={AppStyles.hitSlop}
          onPress={onPressHistory}
        >
          <Icon name="clock" />
        </Touchable>
      )}
      {onPressNotify && (
        <Touchable
          aria-label={
            hasNotify
              ? toListText([t('wallet_btn_notifications'), t('notification_label_unread')])
              : t('wallet_btn_notifications')
          }
          hitSlop={AppStyles.hitSlop}
          onPress={onPressNotify}
        >
          <Icon name="bell" />
          {hasNotify && <View style={[badge, styles.dot]} />}
        </Touchable>
      )}
    </>
  );
});

/**
 * `wallet` takes the width that the buttons leave, and `name` may shrink within it, so a long name
 * wraps instead of pushing the arrow out.
 */
const useStyles = makeStyles(({ colors }) => ({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    height: height.header,
    paddingHorizontal: edge.text,
  },
  wallet: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.xs, minHeight: height.touch },
  badge: {
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.tick * 2,
    backgroundColor: colors.labelHighlight,
  },
  name: { flexShrink: 1 },
  dot: { top: 0, end: 0 },
}));
