/*
 * Serves as both the first and the last page of changing the primary card. Without parameters it
 * explains the steps and leads to the password screen; once ChangePrimaryCard pops back with
 * isChanged, it shows the confirmation and leads to the card settings. If the stored firmware
 * version of the current card is outdated, the explanation also offers an update, which doesn't
 * block the Next button.
 */
import { FirmwareUpdateRouteParamsService } from 'card/firmware/firmwareUpdateRouteParams';
import { CardVersionSupport } from 'card/services/cardVersionSupport';
import { useState } from 'react';
import { getCardRepository } from '@/database/cards/cardRepository';
import { StepList } from '@/features/cardSetup/StepList';
import { TitleSection } from '@/features/cardSetup/TitleSection';
import { useGoBack, useRootNavigation, useRouteParams } from '@/features/navigation/hooks';
import { selectCurrentCardId, useCardIdV2 } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { TextButton } from '@/ui/button/TextButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { SetupPage } from '@/ui/setupPage/SetupPage';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';
import { CardTypeMapper } from '@/utils/cardId';
import { ObjectUtils } from '@/utils/objects';
import { RouteName } from '@/utils/routeName.table';

/**
 * Works from the version stored in the database, so no tap is needed to decide whether the update
 * hint is shown.
 */
function isTheLatestFirmwareVersion(): boolean {
  const cardId = ObjectUtils.checkNotNil(
    selectCurrentCardId(getStore().getState()),
    'ChangePrimaryCardStart cardId not found.',
  );
  const seVersion = getCardRepository().findOneById(cardId)?.seVersion;
  // Unknown version: don't ask for an update, the card may be lost.
  return (
    !seVersion ||
    new CardVersionSupport(CardTypeMapper.mapFromCardId(cardId), seVersion).isTheLatestSeVersion()
  );
}

/** Read only once, because there is no current card for a moment while the cards are switched. */
const useIsTheLatestFirmwareVersion = (): boolean => useState(isTheLatestFirmwareVersion)[0];

/** Explains how to make a backup card the primary card, and afterwards confirms the change. */
export function ChangePrimaryCardStart() {
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  const goBack = useGoBack();
  // Follows the current card, unlike the firmware check below. After the change, the confirmation
  // title therefore names the new primary card.
  const cardId = useCardIdV2();
  const { isChanged = false } = useRouteParams('CHANGE_PRIMARY_CARD_START') ?? {};
  // Has to stay above the early return for isChanged: React needs the same hooks in the same order
  // on each render, and this screen can stay mounted while isChanged turns from false to true.
  const isLatest = useIsTheLatestFirmwareVersion();
  // The parameters are built at the press, from the store and database as they are then.
  const update = () => {
    const { fromFirmwareUpdateRequiredAlert } = FirmwareUpdateRouteParamsService;
    const params = fromFirmwareUpdateRequiredAlert(getStore().getState(), getCardRepository());
    navigation.navigate(RouteName.FIRMWARE_UPDATE, params);
  };
  // Nothing is changed here. The switch was finished before ChangePrimaryCard navigated back, so
  // this branch just reports it.
  if (isChanged) {
    return (
      <SetupPage
        goBack={goBack}
        buttonTextKey="cmm_done"
        isButtonDisabled={false}
        onButtonClicked={() => navigation.popTo(RouteName.CARD_SETTINGS)}
      >
        <TitleSection
          title={t('changePrimaryCard_title_changed', { cardId })}
          desc={t('changePrimaryCard_des_changed')}
        />
      </SetupPage>
    );
  }
  return (
    <SetupPage
      goBack={goBack}
      buttonTextKey="btn_next"
      isButtonDisabled={false}
      onButtonClicked={() => navigation.navigate(RouteName.CHANGE_PRIMARY_CARD_IMPORT_PASSWORD)}
    >
      <TitleSection title={t('changePrimaryCard_title')} desc={t('changePrimaryCard_des')} />
      <StepList steps={[t('changePrimaryCard_step_1'), t('changePrimaryCard_step_2')]} />
      {!isLatest && (
        <>
          <Text variant="support" color="text3" style={{ paddingHorizontal: space.xs }}>
            {t('changePrimaryCard_des_firmware', { cardId })}
          </Text>
          <TextButton textKey="changePrimaryCard_btn_firmware" onClicked={update} />
        </>
      )}
    </SetupPage>
  );
}
