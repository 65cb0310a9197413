/*
 * Draws the wallets in two groups, software first and then cards, with a footer to add one or get
 * help. It stores nothing about the wallets: lists and reactions come from the caller, and the
 * flags turn off parts that another sheet doesn't need. Its own state is the scroll position,
 * which decides about the line above the footer, and an early check mark. A press on a row runs
 * through `choose`, which moves the mark first and then tells the caller.
 */
import { startTransition, useOptimistic, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { type CardV2, getCardName } from '@/database/cards/cardV2';
import { useMainCardId } from '@/state/currentCard';
import { IconButton } from '@/ui/button/IconButton';
import { TextButton } from '@/ui/button/TextButton';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { HelpButton } from '@/ui/icon/HelpButton';
import { Icon } from '@/ui/icon/Icon';
import { Row } from '@/ui/list/Row';
import { SheetPanel } from '@/ui/modal/SheetPanel';
import { useModalViewHeight } from '@/ui/modal/useModalViewHeight';
import { Text } from '@/ui/text/Text';
import { edge, height, space } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';
import { CardTypeMapper } from '@/utils/cardId';

interface Props {
  softwareAccounts: CardV2[];
  hardwareAccounts: CardV2[];
  /**
   * Called for the current wallet, too: no row is disabled, so the caller must cope with a switch
   * to the same one.
   */
  onPressSwitchAccount: (cardId: string) => void;
  hideModal: () => void;
  /** The maximum height, for the full screen height of the design. */
  figmaModalHeight: number;
  /**
   * If it is left out, the rows have no menu button.
   */
  onPressActions?: (cardId: string) => void;
  onPressAdd?: () => void;
  onPressHelp?: () => void;
  hiddenAddBtn?: boolean;
  hiddenHelp?: boolean;
  /**
   * Hides the visible mark only. The row still reports to screen readers whether it is the current
   * one.
   */
  hiddenChecked?: boolean;
  hiddenEmptyView?: boolean;
}

/** The content of the account switcher and of other sheets where a wallet is selected. */
export function AccountManagementModalView(props: Props) {
  const { softwareAccounts, hardwareAccounts, hideModal, onPressAdd, onPressHelp } = props;
  const { t } = useTranslation();
  const maxHeight = useModalViewHeight({ figmaModalHeight: props.figmaModalHeight });
  // The order here is the order on the screen. A group without wallets is left out together with
  // its heading.
  const groups: [TextKey, CardV2[]][] = [
    ['accounts_title_phone', softwareAccounts],
    ['accounts_title_cards', hardwareAccounts],
  ];
  /** A line above the footer shows that the list can be scrolled further. */
  const [room, setRoom] = useState(0);
  // The height of the whole content, including what is scrolled out of view, while `room` is the
  // height of the visible part.
  const [length, setLength] = useState(0);
  // What remains below is `length - room - offset`. With 1000, 400 and 0 that is 600, so the line
  // shows. Scrolled down to 600, nothing remains and it turns transparent. The limit of 1 instead
  // of 0 tolerates rounded sizes.
  const [offset, setOffset] = useState(0);
  const { colors } = useTheme();
  // Move the check mark at once, while the wallet is still being switched.
  const [currentCardId, mark] = useOptimistic(useMainCardId());
  // React accepts an optimistic value only within a transition or an action. When the transition
  // is over, the mark follows `useMainCardId` again, so a switch that fails doesn't leave it on
  // the wrong wallet.
  const choose = (cardId: string) => {
    startTransition(() => mark(cardId));
    props.onPressSwitchAccount(cardId);
  };
  // Both groups must be empty. The text can be turned off for sheets that handle this case
  // themselves.
  const isEmpty = !softwareAccounts.length && !hardwareAccounts.length;
  return (
    <SheetPanel title={t('accounts_title')} onClose={hideModal} style={{ maxHeight }}>
      <ScrollView
        style={styles.scroll}
        contentContainerStyle={styles.list}
        onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)}
        onContentSizeChange={(_, length) => setLength(length)}
        scrollEventThrottle={100}
        onScroll={({ nativeEvent }) => setOffset(nativeEvent.contentOffset.y)}
      >
        {groups
          .filter(([, accounts]) => accounts.length)
          .map(([titleKey, accounts]) => (
            <View key={titleKey}>
              <Text variant="supportStrong" color="text3" role="heading" style={styles.title}>
                {t(titleKey)}
              </Text>
              {accounts.map(account => (
                <AccountRow
                  key={account.cardId}
                  {...props}
                  account={account}
                  isCurrent={account.cardId === currentCardId}
                  onPressSwitchAccount={choose}
                />
              ))}
            </View>
          ))}
        {isEmpty && !props.hiddenEmptyView && (
          <Text color="text3" style={styles.title}>
            {t('accounts_empty')}
          </Text>
        )}
      </ScrollView>
      <View
        style={[styles.foot, { borderTopColor: length - room - offset > 1 ? colors.stroke : 'transparent' }]}
      >
        {!props.hiddenAddBtn && (
          <TextButton height={height.touch} textKey="accounts_btn_add" onClicked={onPressAdd} />
        )}
        {!props.hiddenHelp && <HelpButton onPress={onPressHelp} />}
      </View>
    </SheetPanel>
  );
}

/**
 * Gets all props of the view by spreading, but `onPressSwitchAccount` is set after the spread. The
 * row thus calls `choose` and not the caller's function directly.
 */
function AccountRow({
  account: { cardId, cardLabel },
  isCurrent,
  hiddenChecked = false,
  onPressSwitchAccount,
  onPressActions,
}: Props & { account: CardV2; isCurrent: boolean }) {
  const { t } = useTranslation();
  const isSoftware = CardTypeMapper.isHotWallet(cardId);
  // The name is also used for the labels of the row and its menu button. Cards add their id, which
  // tells apart two cards with the same name.
  const name = getCardName({ cardId, cardLabel });
  return (
    <Row
      icon={<Icon name={isSoftware ? 'smartphone' : 'credit-card'} color="text2" />}
      title={name}
      detail={!isSoftware && cardId}
      isChosen={hiddenChecked ? undefined : isCurrent}
      role="radio"
      aria-checked={isCurrent}
      aria-label={isSoftware ? name : `${name}, ${cardId}`}
      buttons={
        onPressActions && (
          <IconButton
            icon="ellipsis"
            label={t('accounts_btn_actions', { name })}
            isLast
            onPress={() => onPressActions(cardId)}
          />
        )
      }
      onPress={() => onPressSwitchAccount(cardId)}
    />
  );
}

/**
 * `flexGrow: 0` keeps a short list as low as its content, so the footer follows directly. The
 * footer's border has a constant width and only changes its colour, so nothing moves when the line
 * appears.
 */
const styles = StyleSheet.create({
  scroll: { flexGrow: 0 },
  list: { paddingBottom: space.xs, gap: space.m },
  title: { paddingHorizontal: edge.text, paddingVertical: space.xs },
  foot: {
    borderTopWidth: 1,
    paddingTop: space.xs,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingStart: edge.text,
    paddingEnd: edge.card,
    paddingBottom: space.m,
  },
});
