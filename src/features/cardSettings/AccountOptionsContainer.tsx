import { BleErrorUtils } from 'card/bluetooth/bleErrorUtils';
import { CardConnectionContainer, useExecuteCardCommandsRef } from 'card/connection/CardConnectionContainer';
import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { getCardRepository } from '@/database/cards/cardRepository';
import { useDeleteCardUseCase } from '@/features/accounts/useDeleteCardUseCase';
import {
  useResetAndNavigateToWallet,
  useResetAndNavigateToWelcome,
  useRootNavigation,
} from '@/features/navigation/hooks';
import { useCardIdV2 } from '@/state/currentCard';
import { Alert } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { SettingOptionListView } from '@/ui/settingRows/SettingOptionListView';
import { SettingIconType } from '@/ui/settingRows/SettingOptionView';
import { ObjectUtils } from '@/utils/objects';
import { RouteName } from '@/utils/routeName.table';

/** Empties the card, and removes its wallet from this phone. */
export function AccountOptionsContainer({ style }: { style?: StyleProp<ViewStyle> }) {
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  const goToWallet = useResetAndNavigateToWallet(navigation);
  const goToWelcome = useResetAndNavigateToWelcome(navigation);
  const cardId = useCardIdV2();
  const executeRef = useExecuteCardCommandsRef();
  const { deleteCardAsync } = useDeleteCardUseCase(executeRef);
  const [isAsking, setIsAsking] = useState(false);

  const reset = async () => {
    setIsAsking(false);
    try {
      await deleteCardAsync({
        cardIdToDelete: ObjectUtils.checkNotNil(
          cardId,
          'AccountOptionsContainer.onOptionClicked cardId is null',
        ),
        resetCard: true,
        entryPoint: 'CardSettings',
        currentRouteName: RouteName.CARD_SETTINGS,
        onCardDeleted: getCardRepository().findAllOnboarded().length > 1 ? goToWallet : goToWelcome,
      });
    } catch (error) {
      // The connection has shown what went wrong.
      if (!BleErrorUtils.isUserCancel(error)) console.log('AccountOptionsContainer reset error: ', error);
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
        onOptionClicked={() => setIsAsking(true)}
      />
      <Alert
        isVisible={isAsking}
        title={t('dialog_setting_confirm_reset_title')}
        message={t('dialog_setting_remove_account_content1')}
        leftButtonText={t('btn_cancel')}
        onLeftButtonClicked={() => setIsAsking(false)}
        isDestructive
        rightButtonText={t('cardSettings_con_title_resetCard')}
        onRightButtonClicked={reset}
      />
      <CardConnectionContainer executeCardCommandsRef={executeRef} />
    </>
  );
}
