/*
 * Shows a history button that leads to the order list, and reloads the orders whenever its screen
 * gains focus. The dot doesn't come from that call's result: `loadOrders` is started and not
 * awaited, while the dot follows the pending state read for the current card.
 */
import { View } from 'react-native';
import { useCurrentCard } from '@/database/cards/cardHooks';
import { useRootNavigation } from '@/features/navigation/hooks';
import { useOrderListUseCase } from '@/services/swap/useOrderListUseCase';
import { useHasPendingOrders } from '@/state/exchangeOrder';
import { useScreenFocusEffect } from '@/ui/hooks/screenFocus';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { corner, height } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { trackEnteredOrderList } from './swapEvents';

/** Opens the list of orders. A dot means that an order needs the user's attention. */
export function HistoryButton() {
  const { t } = useTranslation();
  const styles = useStyles();
  const navigation = useRootNavigation();
  // Hooks must run on every render, so without a current card this one is still called, with an
  // empty digest.
  const hasPending = useHasPendingOrders(useCurrentCard()?.accountDigest ?? '');
  const { loadOrders } = useOrderListUseCase();
  // Runs for both gain and loss of focus, hence the check: leaving the screen loads nothing.
  useScreenFocusEffect(isFocused => {
    if (isFocused) void loadOrders();
  });
  return (
    <Touchable
      style={styles.button}
      aria-label={t(hasPending ? 'swap_btn_ordersWaiting' : 'swap_btn_orders')}
      testID="swap_orders"
      onPress={() => {
        // The event is recorded before the screen changes.
        trackEnteredOrderList();
        navigation.navigate('EXCHANGE_ORDER_LIST');
      }}
    >
      <Icon name="history" />
      {hasPending && <View style={styles.dot} />}
    </Touchable>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  button: { width: height.touch, height: height.touch, alignItems: 'center', justifyContent: 'center' },
  dot: {
    position: 'absolute',
    top: 8,
    end: 8,
    width: 9,
    height: 9,
    borderRadius: corner.round,
    backgroundColor: colors.error,
  },
}));
