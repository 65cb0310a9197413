/*
 * Declares the parameters of the password change screens and how each screen is loaded. The
 * checked cards are a parameter from the creation of the password onwards, and the sealed password
 * joins them for confirming and resetting.
 */
import type { FirmwareUpdateReport } from 'card/firmware/firmwareUpdateRouteParams';
import { screens } from '@/features/navigation/screens';
import type { Sealed } from '@/utils/sealed';
import type { CheckedCards } from './cardCheck';

/**
 * Shared by the confirm and reset routes, so a field added here is required by both.
 */
interface NewPassword {
  checkedCards: CheckedCards;
  newPassword: Sealed;
}

/** Changes the password of all cards in a set, one after another. */
export interface CardPasswordRoutes {
  /** The firmware update returns its result here. */
  CHANGE_RO_PWD_CHECK_CARD: { firmwareUpdated?: FirmwareUpdateReport } | undefined;
  CHANGE_RO_PWD_CONFIRM_NEW: NewPassword;
  CHANGE_RO_PWD_CREATE_NEW: { checkedCards: CheckedCards };
  CHANGE_RO_PWD_INTRO: undefined;
  CHANGE_RO_PWD_RESET: NewPassword;
}

/**
 * Each import runs when its loader is called, not when this module is evaluated. The create and
 * confirm screens come from the same module.
 */
export const cardPasswordScreens = screens<CardPasswordRoutes>({
  CHANGE_RO_PWD_CHECK_CARD: async () =>
    (await import('./ChangeRoPwdCheckCardScreen')).ChangeRoPwdCheckCardScreen,
  CHANGE_RO_PWD_CONFIRM_NEW: async () =>
    (await import('./ChangeRoPwdNewScreens')).ChangeRoPwdConfirmNewScreen,
  CHANGE_RO_PWD_CREATE_NEW: async () => (await import('./ChangeRoPwdNewScreens')).ChangeRoPwdCreateNewScreen,
  CHANGE_RO_PWD_INTRO: async () => (await import('./ChangeRoPwdIntroScreen')).ChangeRoPwdIntroScreen,
  CHANGE_RO_PWD_RESET: async () => (await import('./reset/ChangeRoPwdResetScreen')).ChangeRoPwdResetScreen,
});
