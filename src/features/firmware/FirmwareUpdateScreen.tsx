/*
 * Chooses the update flow by the card type in the route params and passes those params on as
 * props.
 */
import type { FirmwareUpdateRouteParams } from 'card/firmware/firmwareUpdateRouteParams';
import type { ComponentType } from 'react';
import { useRouteParams } from '@/features/navigation/hooks';
import { CardType } from '@/utils/cardId';
import { MFirmwareUpdateContainer } from './m/MFirmwareUpdateContainer';
import { RoFirmwareUpdateContainer } from './ro/RoFirmwareUpdateContainer';
import { UvoFirmwareUpdateContainer } from './UvoFirmwareUpdateContainer';

/**
 * The record is partial, so a card type without an entry compiles, and its lookup gives undefined.
 * The screen turns that into an error with the params in its message, instead of rendering an
 * undefined component.
 */
const containers: Partial<Record<CardType, ComponentType<FirmwareUpdateRouteParams>>> = {
  [CardType.RO]: RoFirmwareUpdateContainer,
  [CardType.UVO]: UvoFirmwareUpdateContainer,
  [CardType.M]: MFirmwareUpdateContainer,
};

/** Updates the firmware of any card model. */
export function FirmwareUpdateScreen() {
  const params = useRouteParams('FIRMWARE_UPDATE');
  const Container = containers[params.cardType];
  if (!Container) {
    throw new Error(`FirmwareUpdateScreen >>> unsupported route params: ${JSON.stringify(params)}`);
  }
  return <Container {...params} />;
}
