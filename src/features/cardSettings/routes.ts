/*
 * Declares the routes of the card settings with their parameters and ties each one to a loader for
 * its page. The loaders use dynamic imports, so a page's module is requested only when its loader
 * is called.
 */
import { screens } from '@/features/navigation/screens';

/**
 * `undefined` stands for a page that is opened without parameters. A new page needs its key both
 * here and among the loaders below.
 */
export interface CardSettingsRoutes {
  CARD_ALLOW_NEW_PAIRING: undefined;
  CARD_FULL_ADDRESS: undefined;
  CARD_PAIRED_DEVICES: undefined;
  CARD_PAIRING_PASSWORD: undefined;
  CARD_SETTINGS: undefined;
  RESET_CARD: undefined;
  /** The primary card is the one with the current wallet. */
  RESET_CARD_CHECKLIST: { cardId: string; isPrimaryCard: boolean };
}

/**
 * Each loader picks the component by name, because the modules use named exports. Renaming a
 * component means changing it here too.
 */
export const cardSettingsScreens = screens<CardSettingsRoutes>({
  CARD_ALLOW_NEW_PAIRING: async () =>
    (await import('./AllowNewDevicesPairingContainer')).AllowNewDevicesPairingContainer,
  CARD_FULL_ADDRESS: async () =>
    (await import('./DisplayFullAddressOnCardContainer')).DisplayFullAddressOnCardContainer,
  CARD_PAIRED_DEVICES: async () => (await import('./DeviceManagement')).DeviceManagement,
  CARD_PAIRING_PASSWORD: async () => (await import('./DisplayPairingPassword')).DisplayPairingPassword,
  CARD_SETTINGS: async () => (await import('./CardSettings')).CardSettings,
  RESET_CARD: async () => (await import('./reset/ResetCard')).ResetCard,
  RESET_CARD_CHECKLIST: async () => (await import('./reset/ResetCardCheckList')).ResetCardCheckList,
});
