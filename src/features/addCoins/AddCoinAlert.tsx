import { useCurrentCard } from '@/database/cards/cardHooks';
import { navigateAfterModalBackOverlayFix, useRootNavigation } from '@/features/navigation/hooks';
import { UiAddCoinWalletItemStatus as Status } from '@/services/wallets/addCoinStatus';
import { Alert } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { CardTypeMapper } from '@/utils/cardId';
import { RouteName } from '@/utils/routeName.table';

/** What a card has to go through before it can hold a coin. */
export type CardObstacle = Status.CannotSelect_NeedFirmwareUpdate | Status.CannotSelect_NeedResetCard;

export const isCardObstacle = (status: Status): status is CardObstacle =>
  status === Status.CannotSelect_NeedFirmwareUpdate || status === Status.CannotSelect_NeedResetCard;

interface Props {
  obstacle: CardObstacle | undefined;
  onClose: () => void;
}

export function AddCoinAlert({ obstacle, onClose }: Props) {
  const { t } = useTranslation();
  const card = useCurrentCard();
  const navigation = useRootNavigation();

  const updateCard = () => {
    onClose();
    if (!card) return;
    const { cardId, bleDeviceId, seVersion = 0, mcuVersion = '' } = card;
    navigateAfterModalBackOverlayFix(() =>
      navigation.navigate(RouteName.FIRMWARE_UPDATE, {
        cardType: CardTypeMapper.mapFromCardId(cardId),
        cardId,
        bleDeviceId,
        checkCardRecognized: true,
        forceUpdateSE: false,
        currentSeVersion: seVersion,
        currentMcuVersion: mcuVersion,
      }),
    );
  };

  return (
    <>
      <Alert
        isVisible={obstacle === Status.CannotSelect_NeedFirmwareUpdate}
        title={t('tv_warning_firmware_update_required')}
        message={t('addCoin_des_firmware')}
        leftButtonText={t('cmm_cancel')}
        onLeftButtonClicked={onClose}
        rightButtonText={t('btn_next')}
        onRightButtonClicked={updateCard}
      />
      <Alert
        isVisible={obstacle === Status.CannotSelect_NeedResetCard}
        title={t('tv_setting_reset_card_str')}
        message={t('ada_1_des_resetcard')}
        centerButtonText={t('cmm_gotIt')}
        onCenterButtonClicked={onClose}
      />
    </>
  );
}
