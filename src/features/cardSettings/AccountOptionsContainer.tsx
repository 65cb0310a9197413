/*
 * Shows the reset row and decides on tap where it leads. A Ro card goes straight to a selection
 * page, while another card must connect over Bluetooth before its checklist opens. The ref ties
 * the two halves together: openReset runs commands through it, and the container rendered below
 * the list receives the same ref.
 */
import {
  BleCardConnectionContainer,
  useExecuteBleCardCommandsRef,
} from 'card/connection/BleCardConnectionContainer';
import type { StyleProp, ViewStyle } from 'react-native';
import { useRootNavigation } from '@/features/navigation/hooks';
import { useCardIdV2 } from '@/state/currentCard';
import { SettingOptionListView } from '@/ui/settingRows/SettingOptionListView';
import { SettingIconType } from '@/ui/settingRows/SettingOptionView';
import { CardTypeMapper } from '@/utils/cardId';
import { ObjectUtils } from '@/utils/objects';
import { RouteName } from '@/utils/routeName.table';

/** Opens the reset of a card. For Ro cards, the user first selects one of the set. */
export function AccountOptionsContainer({ style }: { style?: StyleProp<ViewStyle> }) {
  const navigation = useRootNavigation();
  const currentCardId = useCardIdV2();
  const executeRef = useExecuteBleCardCommandsRef();

  const openReset = async () => {
    // Checked on tap and not during rendering, so the row can be shown while there is no current
    // card.
    const cardId = ObjectUtils.checkNotNil(
      currentCardId,
      'AccountOptionsContainer.onOptionClicked cardId is null',
    );
    // No connection and no card id here, because the card to reset is not chosen yet.
    if (CardTypeMapper.isRoCard(cardId)) return navigation.navigate(RouteName.RESET_CARD);
    try {
      // There is no action to run: the call only has to establish the connection. If it rejects,
      // the navigation below is skipped and the user stays on this page.
      await executeRef.current(undefined, { skipVerify: true });
      navigation.navigate(RouteName.RESET_CARD_CHECKLIST, { cardId, isPrimaryCard: true });
    } catch (error) {
      console.log('AccountOptionsContainer connect with BleCardConnectionContainer error: ', error);
    }
  };

  return (
    <>
      <SettingOptionListView
        style={style}
        options={{
          titleKey: 'cardSettings_title_account',
          items: [
            {
              key: 'ResetCard',
              titleKey: 'cardSettings_con_title_resetCard',
              rightIcon: { iconType: SettingIconType.ARROW },
            },
          ],
        }}
        onOptionClicked={() => void openReset()}
      />
      <BleCardConnectionContainer executeRef={executeRef} />
    </>
  );
}
