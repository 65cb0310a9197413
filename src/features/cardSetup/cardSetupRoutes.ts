/*
 * Makes a lazy component for each set-up route, so the screens load when one is first rendered.
 * All of them import the same module, which is loaded once.
 */
import { type ComponentType, lazy } from 'react';

/** The screens from a card's box to its wallet. */
const ROUTES = [
  'CARD_LOCKED',
  'FIRMWARE_UPDATE',
  'SETUP_BLE_SEARCH_DEVICE',
  'SETUP_UVO_APP_GENERATE_MNEMONIC',
  'SETUP_UVO_COPY_MNEMONIC_FROM_CARD_TUTORIAL',
  'SETUP_UVO_PAIRING_PASSWORD',
  'SETUP_UVO_RESTORE_MNEMONIC',
  'SETUP_UVO_SECURE_RECOVERY',
  'SETUP_UVO_SECURE_RECOVERY_TUTORIAL',
  'SETUP_UVO_SELECT_CREATION_METHOD',
  'SETUP_UVO_SELECT_CREATION_OR_RECOVERY',
  'SETUP_UVO_SELECT_MNEMONIC_LENGTH',
  'SETUP_UVO_SELECT_RECOVERY_METHOD',
  'SETUP_UVO_VERIFY_CHECKSUM_OF_MNEMONIC',
] as const;
/**
 * Derived from the list, so a name added there must also get a screen in the record typed with it.
 */
export type CardSetupRoute = (typeof ROUTES)[number];

export const cardSetupRoutes = Object.fromEntries(
  ROUTES.map(name => [
    name,
    lazy(async () => ({ default: (await import('./cardSetupScreens')).cardSetupScreens[name] })),
  ]),
) as unknown as Record<CardSetupRoute, ComponentType>;
