/*
 * Collects the cards of a set by scanning them into three slots, and keeps the ID and firmware
 * version of each in component state. "Next" writes the IDs to the store, and
 * resolveNavigationAfterActivation then picks the password page or the list of cards to update.
 * That list reports an updated card back by setting the param firmwareUpdateCompleted on this
 * route. The card's version is then raised here, so that going back and pressing "Next" again
 * doesn't list it a second time.
 */
import { useRoute } from '@react-navigation/native';
import { CardHasWalletError } from 'card/errors/cardErrors';
import { NfcCardScannerContainer, useExecuteNfcCardCommandsRef } from 'card/nfc/NfcCardScannerContainer';
import { getNewSeVersion } from 'card/services/cardModels';
import { useEffect, useRef, useState } from 'react';
import {
  AlreadyOnboardedAlert,
  tellAlreadyOnboarded,
  useShowAlreadyOnboardedAlertRef,
} from '@/features/cardSetup/onboarding/AlreadyOnboardedAlert';
import { TitleSection } from '@/features/cardSetup/TitleSection';
import { useGoBack, useRootNavigation, useRouteParams } from '@/features/navigation/hooks';
import { PrimaryBackupCardType, selectSetupRoInfo, setupActions } from '@/state/setup';
import { getStore } from '@/state/store';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { SetupPage } from '@/ui/setupPage/SetupPage';
import { CardType } from '@/utils/cardId';
import { RouteName } from '@/utils/routeName.table';
import { type ActivatedCard, primaryCardActivationFlow } from '../cardWork/primaryCardActivationFlow';
import { SetupRoTestIds } from '../testIds.table';
import { type CardOption, OptionList } from './OptionList';
import { resolveNavigationAfterActivation } from './resolveNavigationAfterActivation';

const OPTIONS: CardOption[] = [
  { cardType: 'Primary', titleKey: 'enableCard_primary', descKey: 'enableCard_primary_des' },
  { cardType: 'Backup1', titleKey: 'enableCard_backup1', descKey: 'enableCard_backup_des' },
  { cardType: 'Backup2', titleKey: 'enableCard_backup2', descKey: 'enableCard_backup_des' },
];

/** By slot. Scanning again replaces the card. */
type ActivatedCards = Partial<Record<PrimaryBackupCardType, ActivatedCard>>;

/**
 * Picks one field out of each slot: { Primary: { cardId: 'A', seVersion: 5 } } with 'cardId'
 * becomes { Primary: 'A' }. A slot without a card stays absent. The cast is needed because
 * Object.fromEntries loses the slot names in its type.
 */
function fieldOf<K extends keyof ActivatedCard>(cards: ActivatedCards, field: K) {
  return Object.fromEntries(Object.entries(cards).map(([slot, card]) => [slot, card[field]])) as Partial<
    Record<PrimaryBackupCardType, ActivatedCard[K]>
  >;
}

/**
 * Finds the card by its ID, whichever slot it is in; an unknown ID changes nothing. The version
 * set here is the one getOutdatedRoCards compares with, and as that test is a strict "less than",
 * the card no longer counts as outdated.
 */
const withNewFirmware = (cards: ActivatedCards, cardId: string): ActivatedCards =>
  Object.fromEntries(
    Object.entries(cards).map(([slot, card]) => [
      slot,
      card.cardId === cardId ? { cardId, seVersion: getNewSeVersion(CardType.RO) } : card,
    ]),
  );

/** Says why "Next" is off, or that more cards can follow. */
function findHint({ Primary, Backup1, Backup2 }: ActivatedCards): TextKey | undefined {
  // One backup in either slot is enough. An empty set gets no hint, since neither case below
  // applies to it.
  const hasBackup = !!Backup1 || !!Backup2;
  if (Primary) return hasBackup ? undefined : 'enableCard_hint_noBackup';
  return hasBackup ? 'enableCard_hint_noPrimary' : undefined;
}

/** Selects the cards of a new set. Nothing is written to them yet. */
export function SetupRoActivateCards() {
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  const executeRef = useExecuteNfcCardCommandsRef();
  const showAlreadyOnboarded = useShowAlreadyOnboardedAlertRef();
  const [cards, setCards] = useState<ActivatedCards>({});
  // The slot of the latest scan. The scanner's onError receives only the error, so it reads here
  // which slot the scan was for.
  const activating = useRef<PrimaryBackupCardType>(undefined);
  const { key: activationRouteKey } = useRoute();
  // The page is first opened without params, hence the fallback to an empty object.
  const { firmwareUpdateCompleted: updated } = useRouteParams('SETUP_RO_ACTIVATE_CARDS') ?? {};
  useEffect(() => {
    if (updated) setCards(known => withNewFirmware(known, updated.cardId));
  }, [updated]);
  // Decided anew at each scan error, so a later error of another kind, or one in a backup slot,
  // takes the option away again.
  const [canOpenWallet, setCanOpenWallet] = useState(false);
  const hint = findHint(cards);

  const activate = async (slot: PrimaryBackupCardType) => {
    activating.current = slot;
    // Leaves out the slot's own card, which this scan would replace. With A as Primary and B as
    // Backup1, a scan for Backup1 hands only [A] to the flow.
    const others = Object.entries(cards).filter(([other]) => other !== slot);
    const activatedCardIds = others.map(([, { cardId }]) => cardId);
    const restoresPhrase =
      slot === PrimaryBackupCardType.Primary &&
      selectSetupRoInfo(getStore().getState()).creationOrRecovery === 'recovery';
    // If the flow rejects, setCards isn't reached and the slot keeps the card it had.
    try {
      const card = await executeRef.current(
        () => primaryCardActivationFlow({ activatedCardIds, restoresPhrase }),
        { skipVerify: true },
      );
      setCards(known => ({ ...known, [slot]: card }));
    } catch (error) {
      // The error ends here, which lets the caller drop the promise with "void". What the user
      // sees of it is up to onError below.
      console.log('SetupRoActivateCards.activate >>> error: ', (error as Error).name);
    }
  };

  const goOn = () => {
    const { dispatch, getState } = getStore();
    const activatedCardIdMap = fieldOf(cards, 'cardId');
    // Only the IDs go to the store. The versions just help to choose the next page, and travel on
    // with the outdated cards.
    dispatch(setupActions.userSetupRoCardsActivated(activatedCardIdMap));
    const next = resolveNavigationAfterActivation({
      creationOrRecovery: selectSetupRoInfo(getState()).creationOrRecovery,
      activatedCardIdMap,
      activatedCardSeVersionMap: fieldOf(cards, 'seVersion'),
    });
    // The list gets this route's key, because it has to set params on this page while it is open
    // on top of it.
    if (next.type === 'createPassword') navigation.navigate(RouteName.SETUP_RO_CREATE_PASSWORD);
    else
      navigation.navigate(RouteName.SETUP_RO_FIRMWARE_UPDATE_LIST, { cards: next.cards, activationRouteKey });
  };

  return (
    <>
      <SetupPage
        goBack={useGoBack()}
        buttonTextKey="btn_next"
        buttonTestId={SetupRoTestIds.setup_ro_activate_confirm_btn}
        isButtonDisabled={!cards.Primary}
        onButtonClicked={goOn}
        hint={hint && t(hint)}
      >
        <TitleSection title={t('enableCard_title')} desc={t('enableCard_des')} />
        <OptionList
          activatedCards={fieldOf(cards, 'cardId')}
          cardOptions={OPTIONS}
          onPress={slot => void activate(slot)}
        />
      </SetupPage>
      <NfcCardScannerContainer
        executeRef={executeRef}
        onError={error => {
          // If a used card is scanned as the primary one, the user may want to open its wallet instead.
          setCanOpenWallet(
            error instanceof CardHasWalletError && activating.current === PrimaryBackupCardType.Primary,
          );
          return tellAlreadyOnboarded(showAlreadyOnboarded, error);
        }}
        recoverWalletOptionVisibleOnErrorModal={canOpenWallet}
      />
      <AlreadyOnboardedAlert navigation={navigation} showAlertRef={showAlreadyOnboarded} />
    </>
  );
}
