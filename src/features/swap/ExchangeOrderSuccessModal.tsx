/*
 * Tells the user that the payment of a swap was sent and leads on to its order. The order is
 * looked up in the shared state by the transaction id. While it isn't there, the order list is
 * loaded again and again; once it appears, its `swapId` enables the button to the order page.
 * Going back is possible all the time, so nobody has to wait for the match.
 */
import { View } from 'react-native';
import { useRootNavigation } from '@/features/navigation/hooks';
import { useOrderListUseCase } from '@/services/swap/useOrderListUseCase';
import { useExchangeOrderByTxId } from '@/state/exchangeOrder';
import { TwoHorizontalButtons } from '@/ui/button/TwoHorizontalButtons';
import { useRepeatInSight } from '@/ui/hooks/useRepeatedAnswer';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import ModalView from '@/ui/modal/ModalView';
import { Text } from '@/ui/text/Text';
import { corner, edge, height, space } from '@/ui/theme/scale';
import { makeStyles, useTheme } from '@/ui/theme/useTheme';
import { SECOND } from '@/utils/time';

interface Props {
  visible: boolean;
  /**
   * The only link between payment and order here.
   */
  txId: string;
}

/** The payment was sent. The order page opens once the backend has matched the payment with its order. */
export function ExchangeOrderSuccessModal({ visible, txId }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const styles = useStyles();
  const navigation = useRootNavigation();
  const { loadOrders } = useOrderListUseCase();
  // Undefined until the state holds an order for this transaction.
  const swapId = useExchangeOrderByTxId(txId)?.orderInfo.swapId;
  // Passing undefined stops the repetition. So it rests while the modal is hidden, starts with the
  // `txId` when it becomes visible, pauses three seconds between loads and ends as soon as
  // `swapId` is known.
  useRepeatInSight(loadOrders, visible && !swapId ? txId : undefined, { pauseMs: 3 * SECOND });
  const title = t('exchangeOrderDetail_des_orderSent');
  const message = t('exchange_success_content');
  // The right button is disabled without a `swapId`, and its handler checks again, which also
  // gives the route parameter its type.
  return (
    <ModalView visible={visible} label={title} message={message} bottomSafeAreaColor={colors.surface}>
      <View style={styles.panel}>
        <Icon name="circle-check" size={44} color="success" />
        <Text variant="heading" role="heading" style={styles.centred}>
          {title}
        </Text>
        <Text variant="support" color="text2" style={styles.centred}>
          {message}
        </Text>
        <TwoHorizontalButtons
          style={styles.buttons}
          height={height.button}
          leftButtonText={t('exchangeOrderDetail_btn_back')}
          leftButtonTestId="swap_done"
          onLeftButtonClicked={() => navigation.goBack()}
          rightButtonText={t('exchangeOrderDetail_btn_viewOrder')}
          rightButtonTestId="swap_view_order"
          rightButtonDisable={!swapId}
          // Replaces the confirmation: the back button must not return to a paid order.
          onRightButtonClicked={() => swapId && navigation.replace('EXCHANGE_ORDER_DETAIL', { swapId })}
        />
      </View>
    </ModalView>
  );
}

/**
 * Only the upper corners are round, because the panel sits at the bottom edge. It has the same
 * colour as the safe area below it, so both look like one surface.
 */
const useStyles = makeStyles(({ colors }) => ({
  panel: {
    alignItems: 'center',
    gap: space.xs,
    paddingTop: space.l,
    paddingHorizontal: edge.card,
    paddingBottom: space.m,
    borderTopLeftRadius: corner.sheet,
    borderTopRightRadius: corner.sheet,
    backgroundColor: colors.surface,
  },
  centred: { textAlign: 'center', maxWidth: 300 },
  buttons: { alignSelf: 'stretch', marginTop: space.m, paddingHorizontal: 0 },
}));
