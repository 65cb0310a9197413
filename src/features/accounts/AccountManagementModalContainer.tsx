/*
 * Runs the account switcher as a small state machine: `sheet` names the one sheet on display, and
 * the `sheets` table renders it while the store says that the switcher is visible. The list leads
 * to the other sheets, and dismissing one of those leads back to the list. The wallet whose menu
 * was opened is kept in `actionCardId`, which the menu, the alert and the deletion all read.
 * Deleting a card ends with a switch to another one, or with the welcome screen if none is left.
 */
import { type ReactElement, useEffect, useRef, useState } from 'react';
import { getCardRepository } from '@/database/cards/cardRepository';
import { navigateAfterModalBackOverlayFix } from '@/features/navigation/hooks';
import { RootNavigation } from '@/features/navigation/rootNavigation';
import { Config } from '@/platform/config/config';
import { followLink } from '@/platform/links';
import {
  describeDeletedAccount,
  trackWalletMultiWalletDeleteEvent,
} from '@/services/tracking/deletedWalletEvent';
import { selectMainCardId, useMainCardId } from '@/state/currentCard';
import { flowActions, useAccountManagementModalViewVisible } from '@/state/flow';
import { OnboardingSource, setupActions } from '@/state/setup';
import { getStore } from '@/state/store';
import { ActionSheet } from '@/ui/actionSheet/ActionSheet';
import { useAlertControllerRef } from '@/ui/alert/Alert';
import { ErrorAlert } from '@/ui/errors/ErrorAlert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import ModalView from '@/ui/modal/ModalView';
import { useTheme } from '@/ui/theme/useTheme';
import { CardTypeMapper } from '@/utils/cardId';
import { RouteName } from '@/utils/routeName.table';
import { AccountManagementHelpModalView } from './AccountManagementHelpModalView';
import { AccountManagementModalView } from './AccountManagementModalView';
import { AccountAction, useAccountList, useSwitchAccount } from './accountList';
import { DeleteAccountAlert } from './DeleteAccountAlert';
import { EditAccountModalContainer } from './EditAccountModalContainer';
import { ACCOUNTS_SHEET } from './sheetName';
import { useDeleteCardUseCase } from './useDeleteCardUseCase';

/**
 * Uses `||`, so that an empty label also falls back to the name of the card type.
 */
const cardLabelOf = (cardId: string): string =>
  getCardRepository().findOneById(cardId)?.cardLabel || CardTypeMapper.mapFromCardId(cardId);

type Sheet = 'accounts' | 'actions' | 'edit' | 'add' | 'help';

/** The list of wallets on this phone, to switch, rename or remove them. */
export function AccountManagementModalContainer() {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const isVisible = useAccountManagementModalViewVisible();
  const currentCardId = useMainCardId();
  const accounts = useAccountList();
  const switchAccount = useSwitchAccount();
  const { deleteCardAsync } = useDeleteCardUseCase();
  const deleteAlert = useAlertControllerRef();
  // The wallet that the menu, the alert and the deletion refer to. Changing a ref renders nothing,
  // so it must be set before a state change that does.
  const actionCardId = useRef('');
  const [sheet, setSheet] = useState<Sheet>('accounts');
  const [error, setError] = useState<Error>();
  const backToAccounts = () => setSheet('accounts');
  const hideModal = () => void getStore().dispatch(flowActions.setIsAccountManagementModalVisible(false));
  // Links and notifications close it, too. The next time, it begins with the list again.
  useEffect(() => {
    // Without this, a switcher closed from the help sheet would open with the help sheet the next
    // time.
    if (!isVisible) setSheet('accounts');
  }, [isVisible]);

  // Stops an action that has no wallet, instead of passing on an id that doesn't exist. `caller`
  // only appears in the message.
  const requireActionCardId = (caller: string): string => {
    if (actionCardId.current) return actionCardId.current;
    throw new Error(`AccountManagementModalContainer.${caller} >>> card id is undefined.`);
  };

  const onPressActionItem = (action: AccountAction) => {
    console.log(`onPressActionItem >>> cardId=${actionCardId.current} actionId=${action}`);
    const cardId = requireActionCardId('onPressActionItem');
    if (action === AccountAction.Edit) return setSheet('edit');
    // A card is deleted here after a confirmation. A software wallet has its own screen for that,
    // so the switcher closes and nothing is deleted yet.
    if (!CardTypeMapper.isHotWallet(cardId)) {
      backToAccounts();
      // The alert is rendered beside the sheets, so it survives the change from the menu back to
      // the list.
      return deleteAlert.current?.showAlert();
    }
    hideModal();
    navigateAfterModalBackOverlayFix(() => RootNavigation.navigate(RouteName.SETTING_RESET_WALLET));
  };

  const onDeleteAccountConfirmed = async () => {
    // Copied once, because the ref may point to another wallet by the time the deletion has
    // finished.
    const cardIdToDelete = requireActionCardId('onDeleteAccountConfirmed');
    const cards = getCardRepository();
    // Both facts are collected before the deletion, as the card's data and the current card may be
    // different afterwards.
    const facts = describeDeletedAccount(cardIdToDelete);
    const wasCurrent = selectMainCardId(getStore().getState()) === cardIdToDelete;
    await deleteCardAsync({
      cardIdToDelete,
      toastMessage: t('cmm_delete_success'),
      onCardDeleted() {
        // Looked up after the deletion. If another wallet was current, it stays so and the
        // switcher just closes.
        const next = cards.findOtherHardwareOnboardedCard(cardIdToDelete);
        trackWalletMultiWalletDeleteEvent(facts);
        // After the current wallet is removed, the next one becomes current.
        if (wasCurrent && next)
          switchAccount(selectMainCardId(getStore().getState()), next.cardId, hideModal);
        else hideModal();
        // Software wallets count here as well, whereas `next` is a hardware card only. `reset`
        // replaces the whole navigation history, so there is no way back to screens that need a
        // wallet.
        if (!cards.findAllOnboarded().length) {
          RootNavigation.navigationRef.reset({ index: 0, routes: [{ name: RouteName.WELCOME }] });
        }
      },
    });
  };

  const addAccount = (kind: string) => {
    hideModal();
    // Set before the navigation, so that the setup screens find it in the store when they open.
    getStore().dispatch(setupActions.userSetupOnboardingSource(OnboardingSource.Onboarding));
    navigateAfterModalBackOverlayFix(() => {
      if (kind === 'card') RootNavigation.navigate(RouteName.SETUP_HARDWARE_SELECT_CARD_TYPE);
      else RootNavigation.navigate(RouteName.SETUP_SOFTWARE_WALLET_MAIN, { hideGuestButton: true });
    });
  };

  // Read from the ref during rendering. It is up to date because opening the menu sets the ref
  // first and then causes a render.
  const isSoftware = CardTypeMapper.isHotWallet(actionCardId.current);
  // The current wallet gets two entries, edit and delete, and any other wallet gets delete only.
  const actions = [
    // The rename sheet only supports the current wallet.
    ...(actionCardId.current === currentCardId
      ? [{ key: AccountAction.Edit, title: t('accountAction_edit') }]
      : []),
    {
      key: AccountAction.Delete,
      title: t(isSoftware ? 'accountAction_delete_software' : 'accountAction_delete'),
      isDestructive: true,
    },
  ];
  // The phone option is offered only while there is no software wallet. With one, a single kind
  // remains, and the add button starts the card setup directly.
  const kinds = [
    { key: 'card', title: t('addAccount_card'), description: t('addAccount_card_des') },
    ...(accounts.softwareAccounts.length
      ? []
      : [{ key: 'phone', title: t('addAccount_phone'), description: t('addAccount_phone_des') }]),
  ];

  // Render one sheet at a time: they share one host, and a hidden one would close the visible one.
  const sheets: Record<Sheet, () => ReactElement> = {
    accounts: () => (
      <ModalView
        visible
        name={ACCOUNTS_SHEET}
        onBackdropPress={hideModal}
        bottomSafeAreaColor={colors.surface}
        label={t('accounts_title')}
      >
        <AccountManagementModalView
          {...accounts}
          figmaModalHeight={716}
          hideModal={hideModal}
          onPressSwitchAccount={cardId => switchAccount(currentCardId, cardId, hideModal)}
          onPressActions={cardId => {
            // The order matters: the render caused by `setSheet` reads this id for the title and
            // the actions.
            actionCardId.current = cardId;
            setSheet('actions');
          }}
          // With one option only, skip the choice.
          onPressAdd={() => (kinds.length > 1 ? setSheet('add') : addAccount('card'))}
          onPressHelp={() => setSheet('help')}
        />
      </ModalView>
    ),
    actions: () => (
      <ActionSheet
        isModalVisible
        name={ACCOUNTS_SHEET}
        title={cardLabelOf(actionCardId.current)}
        actions={actions}
        dismiss={backToAccounts}
        onActionClicked={key => onPressActionItem(key as AccountAction)}
      />
    ),
    add: () => (
      <ActionSheet
        isModalVisible
        name={ACCOUNTS_SHEET}
        title={t('accounts_btn_add')}
        actions={kinds}
        dismiss={backToAccounts}
        onActionClicked={addAccount}
      />
    ),
    // Gets no card id, which fits the rule above that edit is only offered for the current wallet.
    edit: () => (
      <EditAccountModalContainer isVisible hideEditAccountModal={backToAccounts} hideAllModals={hideModal} />
    ),
    help: () => (
      <AccountManagementHelpModalView
        visible
        onBackdropPress={backToAccounts}
        onLearnMorePressed={() => followLink(Config.getMakerWebsiteUrl())}
      />
    ),
  };

  // The two alerts stay mounted whichever sheet is shown, and also after the switcher has closed.
  // An error of a deletion can thus still appear.
  return (
    <>
      {isVisible && sheets[sheet]()}
      <DeleteAccountAlert
        cardId={actionCardId.current}
        showAlertRef={deleteAlert}
        onRightButtonClicked={() =>
          void onDeleteAccountConfirmed().catch(() => setError(new Error(t('accounts_error_delete'))))
        }
      />
      <ErrorAlert error={error} />
    </>
  );
}
