/*
 * Connects the page for choosing a card model to navigation. The view reports the pressed card: Ro
 * leads to its own setup pages, and the other two lead to the shared Bluetooth search, which isn't
 * told the model.
 */
import { useNavigateToBleSearchDevice } from '@/features/cardSetup/search/useNavigateToBleSearchDevice';
import { useGoBack, useRootNavigation } from '@/features/navigation/hooks';
import { followLink } from '@/platform/links';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { RouteName } from '@/utils/routeName.table';
import { Card, type CardEntry, SetupHardwareSelectCardTypeView } from './SetupHardwareSelectCardTypeView';

/**
 * The page shows the cards in this order. Titles are product names and stay untranslated, while
 * the descriptions are text keys.
 */
const CARDS: CardEntry[] = [
  { key: Card.Uvo, title: 'Quendalion Uvo', descKey: 'chooseCard_con_des_2_uvo' },
  { key: Card.M, title: 'Quendalion M', descKey: 'chooseCard_con_des_3_m' },
  { key: Card.Ro, title: 'Quendalion Ro', descKey: 'chooseCard_con_des_1_nolt' },
];

/** Selects the card's model. Two of them use Bluetooth, one uses NFC. */
export function SetupHardwareSelectCardType() {
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  const searchCard = useNavigateToBleSearchDevice();
  return (
    <SetupHardwareSelectCardTypeView
      cardInfoList={CARDS}
      onPressBack={useGoBack()}
      onPressCard={card =>
        card === Card.Ro ? navigation.navigate(RouteName.SETUP_RO_SELECT_CREATION_OR_RECOVERY) : searchCard()
      }
      onPressWebsite={() => {
        followLink(t('chooseCard_btn_goToWebsite_url'));
      }}
    />
  );
}
