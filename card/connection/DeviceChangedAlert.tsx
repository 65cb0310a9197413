import { type RefObject, useLayoutEffect, useState } from 'react';
import { getCardRepository } from '@/database/cards/cardRepository';
import { Alert } from '@/ui/alert/Alert';
import { i18n } from '@/ui/i18n/i18n';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { CardTypeMapper } from '@/utils/cardId';
import { useVoidableRef } from '@/utils/hooks/useVoidableRef';

export interface DeviceChangedAlertController {
  /** Names the card that has just been found out, beside those that are known to have lost their pairing. */
  showAlert: (connectingCardId?: string, isCardEmpty?: boolean) => void;
  dismissAlert: () => void;
}

export const useDeviceChangedAlertControllerRef = () => useVoidableRef<DeviceChangedAlertController>();

interface Message {
  title: string;
  message: string;
}

function sayLostPairing(connectingCardId?: string): Message {
  const cardIds = new Set(getCardRepository().findAllLostPairingCardIds());
  if (connectingCardId) cardIds.add(connectingCardId);
  const names = [...cardIds].map(id => (CardTypeMapper.isHotWallet(id) ? i18n.t('cmm_softwareWallet') : id));
  return {
    title: i18n.t('lostPairing_title'),
    message: i18n.t('lostPairing_des', { cards: names.join(', ') }),
  };
}

/** Any card of a set serves; a card with a screen is alone. */
const sayEmpty = (cardId: string): Message => ({
  title: i18n.t('emptyCard_title'),
  message: i18n.t(CardTypeMapper.isRoCard(cardId) ? 'emptyCard_des_set' : 'emptyCard_des', { cardId }),
});

interface Props {
  alertControllerRef: RefObject<DeviceChangedAlertController | undefined>;
  /** The holder closes the alert there. */
  onDismissed: () => void;
}

/** Says which wallets this phone can no longer use, and how it can again. */
export function DeviceChangedAlert({ alertControllerRef, onDismissed }: Props) {
  const { t } = useTranslation();
  const [text, setText] = useState<Message>();
  const [isVisible, setIsVisible] = useState(false);

  useLayoutEffect(() => {
    alertControllerRef.current = {
      showAlert(cardId, isCardEmpty) {
        setText(cardId && isCardEmpty ? sayEmpty(cardId) : sayLostPairing(cardId));
        setIsVisible(true);
      },
      dismissAlert: () => setIsVisible(false),
    };
  });

  return (
    <Alert
      isVisible={isVisible}
      title={text?.title}
      message={text?.message}
      centerButtonText={t('cmm_gotIt')}
      onCenterButtonClicked={onDismissed}
    />
  );
}
