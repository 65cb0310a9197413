/** What the user needs before entering a recovery phrase on the card. */
import type { RefObject } from 'react';
import { DoNotShowAgainAlert, type ShowAlert, useShowAlertRef } from '@/ui/alert/DoNotShowAgainAlert';
import { useTranslation } from '@/ui/i18n/useTranslation';

/**
 * The parent creates the ref, hands it to the alert and opens the alert through it, so the alert
 * must be rendered before it can be shown.
 */
interface Props {
  showAlertRef: RefObject<ShowAlert | undefined>;
}

export const useTakeOutMnemonicCardAlertRef = useShowAlertRef;

export function TakeOutMnemonicCardAlert({ showAlertRef }: Props) {
  const { t } = useTranslation();
  return (
    <DoNotShowAgainAlert
      showAlertRef={showAlertRef}
      storageKey="TAKE_OUT_MNEMONIC_CARD_USER_HAS_CHECKED"
      message={t('secure_recovery_tutorial_1')}
      centerButtonText={t('ok')}
    />
  );
}

/**
 * The same hook as for the other alert. A page that uses both alerts needs a separate ref for
 * each, because a ref holds one function to show an alert.
 */
export const useChargeCardWhenRecoveringAlertRef = useShowAlertRef;

export function ChargeCardWhenRecoveringAlert({ showAlertRef }: Props) {
  const { t } = useTranslation();
  return (
    <DoNotShowAgainAlert
      showAlertRef={showAlertRef}
      storageKey="CHARGE_CARD_WHEN_RECOVERING_USER_HAS_CHECKED"
      title={t('battery_title')}
      message={t('battery')}
      centerButtonText={t('ok')}
    />
  );
}
