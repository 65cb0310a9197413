import { type NavigationProp, StackActions, useNavigation } from '@react-navigation/native';
import { type RefObject, useLayoutEffect, useState } from 'react';
import { getCardRepository } from '@/database/cards/cardRepository';
import { currentCardActions } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { Alert } from '@/ui/alert/Alert';
import { i18n } from '@/ui/i18n/i18n';
import { toListText } from '@/ui/i18n/listText';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { CardTypeMapper } from '@/utils/cardId';
import { useVoidableRef } from '@/utils/hooks/useVoidableRef';
import { RouteName } from '@/utils/routeName.table';
import { afterAlert } from '../afterAlert';
import type { CardUnfitness } from '../errors/connectionErrorMapper';
import { note } from '../note';
import type { OpenedScreens } from '../openedScreens';

export interface DeviceChangedAlertController {
  /** Lists this card and all others that have lost their pairing. */
  showAlert: (connectingCardId?: string, unfitness?: CardUnfitness) => void;
  dismissAlert: () => void;
}

export const useDeviceChangedAlertControllerRef = () => useVoidableRef<DeviceChangedAlertController>();

interface Message {
  title: string;
  message: string;
  /** A known card that this phone can't use at the moment. */
  unfitCardId?: string | undefined;
  /** The card has no wallet any more. It can be restored with its recovery phrase. */
  isEmpty?: boolean;
  /** The wallet home offers to pair it again. */
  canPair?: boolean;
}

function sayLostPairing(connectingCardId?: string): Message {
  const title = i18n.t('lostPairing_title');
  const isOfSet = !!connectingCardId && CardTypeMapper.isRoCard(connectingCardId);
  if (isOfSet && !getCardRepository().isOnboarded(connectingCardId)) {
    return { title, message: i18n.t('lostPairing_des_set', { cards: connectingCardId }) };
  }
  const cardIds = new Set(getCardRepository().findAllLostPairingCardIds());
  if (connectingCardId) cardIds.add(connectingCardId);
  const names = [...cardIds].map(id => (CardTypeMapper.isHotWallet(id) ? i18n.t('cmm_softwareWallet') : id));
  return {
    title,
    message: i18n.t('lostPairing_des', { cards: toListText(names) }),
    unfitCardId: connectingCardId,
    // Not while it is being set up.
    canPair: !!connectingCardId && getCardRepository().isOnboarded(connectingCardId),
  };
}

function say(unfitness: CardUnfitness = 'notPaired', cardId?: string): Message {
  if (!cardId || unfitness === 'notPaired') return sayLostPairing(cardId);
  const isEmpty = unfitness === 'empty';
  const key = isEmpty ? 'emptyCard' : 'otherWallet';
  // Of a set, another card can be used instead. Cards with a screen have no copies.
  const description = CardTypeMapper.isRoCard(cardId) ? 'des_set' : 'des';
  return {
    title: i18n.t(`${key}_title`),
    message: i18n.t(`${key}_${description}`, { cardId }),
    unfitCardId: cardId,
    isEmpty,
  };
}

interface Props {
  alertControllerRef: RefObject<DeviceChangedAlertController | undefined>;
  /** The parent closes the alert here. */
  onDismissed: () => void;
}

/** Says which wallets this phone can't use any more, and how to restore them. */
export function DeviceChangedAlert({ alertControllerRef, onDismissed }: Props) {
  const { t } = useTranslation();
  const navigation = useNavigation<NavigationProp<OpenedScreens>>();
  const [text, setText] = useState<Message>();
  const [isVisible, setIsVisible] = useState(false);

  useLayoutEffect(() => {
    alertControllerRef.current = {
      showAlert(cardId, unfitness) {
        setText(say(unfitness, cardId));
        setIsVisible(true);
      },
      dismissAlert: () => setIsVisible(false),
    };
  });

  const leave = () => {
    // The wallet home then warns before somebody sends coins to this wallet.
    const cardId = text?.unfitCardId;
    if (cardId) note(() => getCardRepository().markAsLostPairing(cardId));
    onDismissed();
  };
  const restore = () => {
    leave();
    afterAlert(() => navigation.navigate(RouteName.SETUP_HARDWARE_SELECT_CARD_TYPE));
  };
  const pair = () => {
    leave();
    afterAlert(() => {
      navigation.dispatch(StackActions.popTo(RouteName.WALLET_HOME_TAB, { screen: RouteName.WALLET }));
      getStore().dispatch(currentCardActions.cardSwitched(text?.unfitCardId));
    });
  };
  const buttons =
    text?.isEmpty || text?.canPair
      ? {
          leftButtonText: t('btn_maybeLater'),
          onLeftButtonClicked: leave,
          rightButtonText: t(text.canPair ? 'repairCard_btn' : 'emptyCard_btn'),
          onRightButtonClicked: text.canPair ? pair : restore,
        }
      : { centerButtonText: t('cmm_gotIt'), onCenterButtonClicked: leave };
  return <Alert isVisible={isVisible} title={text?.title} message={text?.message} {...buttons} />;
}
