/*
 * Reads the state of a card, then runs the firmware transfer and exposes its percentage.
 * `updateFirmware` opens the card session through `executeRef` and runs `update` inside it, which
 * hands `setProgress` to the card service. The two indicators take turns: the root loading view
 * covers the read, `progress` the transfer.
 */
import { CardInfoValidator } from 'card/connection/cardInfoValidator';
import { DeviceChangedError } from 'card/errors/cardErrors';
import type { FirmwareUpdateRouteParams } from 'card/firmware/firmwareUpdateRouteParams';
import { getCardServiceByCardId } from 'card/registry';
import { CardService, type FirmwareUpdateResult } from 'card/services/cardService';
import { useState } from 'react';
import { useRootLoadingView } from '@/ui/loading/useRootLoadingView';
import type { ExecuteRef } from '../useCardStep';

type Request = FirmwareUpdateRouteParams & { cardId: string };

async function readCardInfo(card: CardService) {
  // The applet must be selected before the card info is read. A false status gives undefined
  // instead of an error, which `update` passes on as `noApplet: true`.
  const { status } = await card.selectApplet();
  return status ? card.getCardInfo() : undefined;
}

/** Installs the firmware that this build carries on a card, whatever state an earlier update has left it in. */
export function useUpdateFirmwareUseCase(executeRef: ExecuteRef) {
  const { setLoading } = useRootLoadingView();
  const [progress, setProgress] = useState<number>();

  const update = async ({ cardId, cardType, checkCardRecognized, ...request }: Request) => {
    const card = getCardServiceByCardId(cardId);
    setLoading(true);
    const info = await readCardInfo(card).finally(() => setLoading(false));
    // Without an applet there is no info to compare, so such a card goes on to the update even if
    // `checkCardRecognized` is set.
    if (info && checkCardRecognized && CardInfoValidator.isDeviceChanged(info)) {
      throw new DeviceChangedError(cardId);
    }
    setProgress(0);
    // Versions that the card has just told win over those of the route, which only fill in when
    // `info` is undefined.
    return card.firmwareUpdate(
      {
        testMode: false,
        cardId,
        currentSeVersion: info?.SEVersion ?? request.currentSeVersion,
        currentMcuVersion: info?.MCUVersion ?? request.currentMcuVersion,
        newSeVersion: CardService.getNewSeVersion(cardType),
        newMcuVersion: CardService.getNewMcuVersion(cardType),
        noApplet: !info,
        forceUpdateSE: request.forceUpdateSE,
      },
      setProgress,
    );
  };

  const updateFirmware = async (request: Request): Promise<FirmwareUpdateResult> => {
    const { cardId, bleDeviceId } = request;
    try {
      // An update leaves the card on other ground than its commands stand on. The next one connects anew.
      return await executeRef.current(() => update(request), {
        skipVerify: true,
        cardId,
        bleDeviceId,
        disconnectBleCardWhenDone: true,
      });
    } finally {
      // Runs after a failure too. Undefined means that no update runs, while 0 is one that has
      // just begun.
      setProgress(undefined);
    }
  };

  /** In percent, while an update runs. */
  return { progress, updateFirmware };
}
