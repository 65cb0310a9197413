/*
 * Turns the reason why a wallet can't hold a coin into one of two alerts. A needed firmware update
 * goes to the alert made for it, any other obstacle to a text looked up in a table, and without an
 * obstacle both stay hidden. Nothing is remembered here: the parent holds the obstacle and has to
 * clear it in `onClose`, which both alerts call.
 */
import { FirmwareUpdateRequiredAlert } from 'card/firmware/FirmwareUpdateRequiredAlert';
import { type HoldObstacle, UiAddCoinWalletItemStatus as Status } from '@/services/wallets/canHold';
import { Alert } from '@/ui/alert/Alert';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';

/**
 * A constant of its own, so that `typeof UPDATE` can take this case out of the table's keys, while
 * the compiler still demands a text for the other obstacles.
 */
const UPDATE = Status.CannotSelect_NeedFirmwareUpdate;

/** An update has an alert of its own, which leads there. */
const MESSAGES: Readonly<Record<Exclude<HoldObstacle, typeof UPDATE>, TextKey>> = {
  [Status.CannotSelect_NeedResetCard]: 'ada_1_des_resetcard',
  [Status.CannotSelect_UvoOnly]: 'addCoin_error_otherWallet',
  [Status.CannotSelect_CardOnly]: 'addCoin_error_otherWallet',
  [Status.CannotSelect_Retired]: 'addCoin_error_retired',
  [Status.CannotSelect_NetworkGone]: 'addCoin_error_networkGone',
  [Status.CannotSelect_Unknown]: 'addCoin_error_unknown',
};

interface Props {
  obstacle: HoldObstacle | undefined;
  /** Needed where the obstacle isn't the card's. */
  coinName?: string;
  onClose: () => void;
}

/** Says why a wallet can't hold a coin, and what to do. */
export function AddCoinAlert({ obstacle, coinName, onClose }: Props) {
  const { t } = useTranslation();
  // Also undefined for an update, so the two alerts can't be visible together.
  const told = obstacle === UPDATE ? undefined : obstacle;
  return (
    <>
      <FirmwareUpdateRequiredAlert visible={obstacle === UPDATE} onDismissed={onClose} />
      <Alert
        isVisible={!!told}
        title={told === Status.CannotSelect_NeedResetCard ? t('tv_setting_reset_card_str') : undefined}
        message={told && t(MESSAGES[told], { coinName })}
        centerButtonText={t('cmm_gotIt')}
        onCenterButtonClicked={onClose}
      />
    </>
  );
}
