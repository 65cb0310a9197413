import { Alert } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';

interface Props {
  isVisible: boolean;
  /** The card that has this wallet on this phone. */
  knownCardId: string | undefined;
  /** The tapped card, which has the same wallet. */
  newCardId: string | undefined;
  onKeep: () => void;
  onReplace: () => void;
}

/** Asks whether another card with the same wallet should replace the known one, which may be lost. */
export function TakePlaceAlert({ isVisible, knownCardId, newCardId, onKeep, onReplace }: Props) {
  const { t } = useTranslation();
  return (
    <Alert
      isVisible={isVisible}
      title={t('takePlace_title', { newCardId })}
      message={t('takePlace_des', { knownCardId })}
      leftButtonText={t('takePlace_btn_keep')}
      onLeftButtonClicked={onKeep}
      rightButtonText={t('takePlace_btn_replace')}
      onRightButtonClicked={onReplace}
    />
  );
}
