import { Alert } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';

interface Props {
  isVisible: boolean;
  /** The card that the wallet belongs to on this phone. */
  knownCardId: string | undefined;
  /** The one that was held: it opens the same wallet. */
  newCardId: string | undefined;
  onKeep: () => void;
  onReplace: () => void;
}

/** For who may have lost the card of a wallet, and holds another one that opens it. */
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
