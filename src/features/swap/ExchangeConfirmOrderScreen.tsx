/*
 * Shows a swap order for a last look and starts its payment. The order comes from the route, and
 * `useOrderPayment` holds the state of the payment, its error and its transaction. The foot of the
 * page has two forms: countdown, terms and confirm button while the order can be paid, or a reason
 * and a button to leave once it can't. A completed payment opens the success modal, a failed one
 * the failure alert.
 */
import { useState } from 'react';
import { useGoBack, useRouteParams } from '@/features/navigation/hooks';
import { RecipientNotice } from '@/features/recipient/address/RecipientNotice';
import { followLink } from '@/platform/links';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { CheckboxWithLink } from '@/ui/checkbox/CheckboxWithLink';
import { FormPage } from '@/ui/form/FormPage';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { LiveView } from '@/ui/status/Live';
import { Text } from '@/ui/text/Text';
import { height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { ExchangeOrderSuccessModal } from './ExchangeOrderSuccessModal';
import { SwapFailureAlert } from './SwapFailureAlert';
import { TenMinutesCountDownText } from './TenMinutesCountDownText';
import { TxPathView } from './TxPathView';
import { type PaymentState, useOrderPayment } from './useOrderPayment';

/** Reasons why the order can no longer be paid from here. */
const ENDS: Partial<Record<PaymentState, TextKey>> = {
  unclear: 'swap_confirm_unclear',
  paid: 'swap_confirm_paid',
  failed: 'tx_des_failed',
};

/** The order, for a final check before the payment. */
export function ExchangeConfirmOrderScreen() {
  const { t } = useTranslation();
  const styles = useStyles();
  const goBack = useGoBack();
  const { exchangeDomainData: order } = useRouteParams('EXCHANGE_PAYMENT');
  const { swapInfo, quote, orderedAt } = order;
  // Set by the countdown or by the payment hook, whichever comes first. It is never set back, so
  // an order that ran out needs a new one.
  const [isOver, setIsOver] = useState(false);
  const payment = useOrderPayment(order, () => setIsOver(true));
  const { termsUrl } = quote.providerInfo;
  // Without terms there is no checkbox to tick, so the agreement must start as given or the
  // confirm button would stay disabled.
  const [isAgreed, setIsAgreed] = useState(!termsUrl);
  // The payment state comes before the time limit: if the countdown ends after the state became
  // `paid`, the user still reads that it was paid and not that the price ran out. States missing
  // from `ENDS` leave the decision to `isOver`.
  const endKey = ENDS[payment.state] ?? (isOver ? 'swap_confirm_over' : undefined);
  // `endKey` switches text and buttons together. If it is set while the state is still `open`,
  // only the time has run out, so the button offers a new price; otherwise it just closes.
  // Confirming needs the state `open` as well as the agreement, which blocks a second press once
  // the payment is under way. The alert gets the coin that is paid, not the one received.
  return (
    <>
      <FormPage
        title={t('swap_confirm_title')}
        onBackPressed={goBack}
        // The user must see what they get before they reach the button.
        isReadFirst
        style={styles.content}
        foot={
          <>
            <LiveView role="status">
              {endKey ? (
                <Text variant="support" color="text2" style={styles.centred}>
                  {t(endKey)}
                </Text>
              ) : (
                <TenMinutesCountDownText startedAt={orderedAt} onTimeout={() => setIsOver(true)} />
              )}
            </LiveView>
            {endKey ? (
              <ContainedButton
                textKey={payment.state === 'open' ? 'swap_confirm_btnNewPrice' : 'cmm_close'}
                height={height.button}
                testId="swap_leave"
                onClicked={goBack}
              />
            ) : (
              <>
                {!!termsUrl && (
                  <CheckboxWithLink
                    text={t('exchangeOrder_des_terms', { provider: swapInfo.provider })}
                    isChecked={isAgreed}
                    onToggle={() => setIsAgreed(!isAgreed)}
                    onPressLink={() => followLink(termsUrl)}
                  />
                )}
                <ContainedButton
                  textKey="cmm_confirm"
                  height={height.button}
                  testId="swap_confirm"
                  disabled={!isAgreed || payment.state !== 'open'}
                  onClicked={() => void payment.pay()}
                />
              </>
            )}
          </>
        }
      >
        <TxPathView order={order} />
        <RecipientNotice coinType={swapInfo.toCurrency.coinType} address={order.toAddress} isWithoutMemo />
      </FormPage>
      {payment.element}
      <ExchangeOrderSuccessModal visible={payment.isCompleted} txId={payment.txId} />
      <SwapFailureAlert
        failure={
          payment.error && {
            error: payment.error,
            coinType: swapInfo.fromCurrency.coinType,
          }
        }
        onClose={payment.clearError}
      />
    </>
  );
}

/**
 * Centres the text that takes the place of the countdown.
 */
const useStyles = makeStyles(() => ({
  content: { gap: space.xs, paddingVertical: space.xs },
  centred: { textAlign: 'center' },
}));
