/*
 * Decides which single notice stands above the coin list, and whether its hint about missing coins
 * moves below the list instead. useWarning ranks the risks and returns the first that applies as a
 * finished element, or undefined. TokenListHeaderContainer draws that element, or else the hint if
 * it is due. AddCoinHintLink asks the same two questions and draws the opposite case, so both need
 * the same props to agree with each other.
 */
import { type ReactElement, useLayoutEffect, useMemo } from 'react';
import { View } from 'react-native';
import type { CoinType } from '@/coins/coinType.table';
import { DeprecationStatus, getDeprecateCoinByCoinType, getDeprecationStatus } from '@/coins/deprecation';
import { useAccountDigest20 } from '@/database/cards/cardHooks';
import { useIsAddCoinHintVisible, WalletPageAddCoinHintStorage } from '@/services/wallets/addCoinHint';
import { forgetEmptiedCopies, useEmptiedCopies } from '@/services/wallets/emptiedCopies';
import { useIsOnlyCopy } from '@/services/wallets/onlyCopy';
import { useCurrentWalletsByFilter } from '@/services/wallets/walletHooks';
import { requireCurrentCardId, useCardIdV2 } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { HintLink } from '@/ui/button/HintLink';
import { TextButton } from '@/ui/button/TextButton';
import { toListText } from '@/ui/i18n/listText';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { useClosingNetworkText } from '@/ui/status/ClosingNetworkNotice';
import { LiveView } from '@/ui/status/Live';
import { Text } from '@/ui/text/Text';
import { AppStyles } from '@/ui/theme/appStyles';
import { corner, edge, height, space, textStyle } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { readDecimal } from '@/utils/amounts';
import { CardTypeMapper } from '@/utils/cardId';

/**
 * One shared array as the default: a new [] on each render would make the useMemo below run again
 * every time.
 */
const NONE: { coinType: CoinType }[] = [];

interface Props {
  deprecatedCoins?: readonly { coinType: CoinType }[];
  onPressSunsetWarningKnowMore: () => void;
  onPressAddBackup: () => void;
  onPressAddCoin: () => void;
}

/** A risk of losing coins. */
function useWarning({
  deprecatedCoins = NONE,
  onPressSunsetWarningKnowMore,
  onPressAddBackup,
}: Props): ReactElement | undefined {
  const cardId = useCardIdV2();
  const isOnlyCopy = useIsOnlyCopy(cardId);
  const accountDigest20 = useAccountDigest20(cardId ?? '');
  const emptiedCopies = useEmptiedCopies(accountDigest20);
  // The card in use is itself among the emptied ones, so neither notice about copies fits it.
  const isEmptied = emptiedCopies.includes(cardId ?? '');
  const { t } = useTranslation();
  // Keeps the coins whose support is still running out. Those already over have left this state
  // and no longer warn here.
  const endingCoins = useMemo(
    () =>
      deprecatedCoins
        .map(({ coinType }) => getDeprecateCoinByCoinType(coinType))
        .filter(coin => getDeprecationStatus(coin) === DeprecationStatus.Deprecating),
    [deprecatedCoins],
  );
  // Takes the first coin with a closing date, or undefined if there is none. It is called before
  // the first return, since hooks must run in the same order on each render.
  const closingText = useClosingNetworkText(endingCoins.find(coin => coin?.networkClosesOn)?.coinType);
  // Comes first, even before a missing backup. The other endings are left for the last check.
  if (closingText) {
    return (
      <WalletPageSunsetWarningView
        text={closingText}
        buttonText={t('wallet_con_btn_more')}
        onPress={onPressSunsetWarningKnowMore}
      />
    );
  }
  // An emptied card holds no copy any more, so it can't be the only one.
  if (isOnlyCopy && !isEmptied) {
    const text = t('wallet_onlyCopy_content');
    return (
      <WalletPageSunsetWarningView
        text={text}
        buttonText={t('wallet_onlyCopy_btn')}
        onPress={onPressAddBackup}
      />
    );
  }
  // Other cards may have the same phrase, but can't copy it to those of a set.
  if (emptiedCopies.length && accountDigest20 && !isEmptied && CardTypeMapper.isRoCard(cardId ?? '')) {
    // The one warning that can be closed: closing it forgets the emptied copies of this account,
    // which takes away its own condition.
    return (
      <WalletPageSunsetWarningView
        text={t('wallet_emptiedCopy_content', { cardIds: toListText(emptiedCopies) })}
        buttonText={t('wallet_onlyCopy_btn')}
        onPress={onPressAddBackup}
        onClose={() => forgetEmptiedCopies(accountDigest20)}
      />
    );
  }
  // Reached when no closing text was shown and no notice about copies applied.
  if (endingCoins.length) {
    const text = t('wallet_con_title_stopSupportSoon');
    const buttonText = t('wallet_con_btn_more');
    return (
      <WalletPageSunsetWarningView
        text={text}
        buttonText={buttonText}
        onPress={onPressSunsetWarningKnowMore}
      />
    );
  }
  return undefined;
}

/** Shows at most one notice above the coins: risks of losing coins first, the hint to add more last. */
export function TokenListHeaderContainer(props: Props) {
  // Both hooks run before the choice is made, as hooks can't depend on a condition.
  const warning = useWarning(props);
  const isHintDue = useIsAddCoinHintVisible(useCardIdV2());
  if (warning) return warning;
  return isHintDue ? <WalletPageAddCoinHintContainer onPressAddCoin={props.onPressAddCoin} /> : null;
}

/** For below the coins: what the hint to add more says, whenever it doesn't stand above them. */
export function AddCoinHintLink(props: Props) {
  const { t } = useTranslation();
  // The element isn't drawn here. It just tells whether a warning has taken the hint's place above
  // the coins.
  const warning = useWarning(props);
  const isHintDue = useIsAddCoinHintVisible(useCardIdV2());
  // Hint due and no warning means that the header shows the hint, so nothing is needed here. In
  // the other three cases the link says it.
  if (isHintDue && !warning) return null;
  return (
    <HintLink
      text={t('wallet_afterRecovery_content')}
      linkText={t('wallet_afterRecovery_btn')}
      testID="add_coin_hint"
      onPress={props.onPressAddCoin}
    />
  );
}

/**
 * With onClose the notice gets a cross, without it the notice stays until its cause is gone.
 */
interface WarningProps {
  text: string;
  buttonText: string;
  onPress: () => void;
  onClose?: () => void;
}

/**
 * The text and its button share the flexible middle column. The label of the cross includes the
 * notice's text, so that a screen reader says what is being closed.
 */
function WalletPageSunsetWarningView({ text, buttonText, onPress, onClose }: WarningProps) {
  const { t } = useTranslation();
  const styles = useStyles();
  return (
    <LiveView style={styles.warning} role="status">
      <Icon name="triangle-alert" size={20} color="warning" />
      <View style={styles.fill}>
        <Text variant="support">{text}</Text>
        <Touchable hitSlop={AppStyles.hitSlop} onPress={onPress}>
          <Text variant="supportStrong" color="highlight">
            {buttonText}
          </Text>
        </Touchable>
      </View>
      {!!onClose && (
        <Touchable
          aria-label={toListText([t('cmm_close'), text])}
          hitSlop={AppStyles.hitSlop}
          onPress={onClose}
        >
          <Icon name="x" size={20} color="text2" />
        </Touchable>
      )}
    </LiveView>
  );
}

function WalletPageAddCoinHintContainer({ onPressAddCoin }: { onPressAddCoin: () => void }) {
  const { t } = useTranslation();
  const shownFor = useCardIdV2();
  // One address with a balance above zero is enough. A balance that can't be read as a number
  // doesn't count.
  const hasMoney = useCurrentWalletsByFilter({}).some(({ addresses }) =>
    addresses.some(({ balance }) => readDecimal(balance)?.gt(0)),
  );
  // Whoever has nothing yet may still get a coin that isn't in the list.
  useLayoutEffect(() => {
    // Runs again when the card or hasMoney changes. Without money no start is counted, so the hint
    // doesn't use up its limited number of starts.
    if (hasMoney) WalletPageAddCoinHintStorage.countStart(shownFor);
  }, [shownFor, hasMoney]);
  return (
    <WalletPageAddCoinHintView
      buttonText={t('wallet_afterRecovery_btn')}
      descText={t('wallet_afterRecovery_content')}
      onPressAddCoin={() => {
        // Read from the store when pressed, so it is the card that is current at that moment, not
        // the one of the last render.
        const cardId = requireCurrentCardId(getStore().getState(), 'WalletPageAddCoinHintContainer');
        // Hidden before the parent is called, so the hint is gone whatever the user then does
        // about adding coins.
        WalletPageAddCoinHintStorage.markHidden(cardId);
        onPressAddCoin();
      }}
    />
  );
}

interface HintProps {
  buttonText: string;
  descText: string;
  onPressAddCoin: () => void;
}

/** At most two lines, to leave room for the coins. */
function WalletPageAddCoinHintView({ buttonText, descText, onPressAddCoin }: HintProps) {
  const styles = useStyles();
  return (
    <View style={styles.hint}>
      <Text variant="support" color="text3" style={styles.fill}>
        {descText}
      </Text>
      <TextButton text={buttonText} textStyle={textStyle.supportStrong} onClicked={onPressAddCoin} />
    </View>
  );
}

/**
 * Both rows use `fill`: it takes the width left over, so long text wraps instead of pushing the
 * button or the cross out.
 */
const useStyles = makeStyles(({ colors }) => ({
  fill: { flex: 1, gap: space.xs },
  warning: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    marginHorizontal: edge.card,
    marginVertical: space.xs,
    padding: space.s,
    borderRadius: corner.input,
    backgroundColor: colors.statusBarBgWarning,
  },
  hint: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: height.touch,
    paddingHorizontal: edge.text,
  },
}));
