import {
  BleCardConnectionContainer,
  useExecuteBleCardCommandsRef,
} from 'card/connection/BleCardConnectionContainer';
import { CardPicture } from 'card/connection/CardPicture';
import {
  CardConnectionErrorMapper,
  CardConnectionErrorActionType as Type,
} from 'card/errors/connectionErrorMapper';
import type { FirmwareUpdateRouteParams } from 'card/firmware/firmwareUpdateRouteParams';
import { CardService } from 'card/services/cardService';
import { useAlertControllerRef } from '@/ui/alert/Alert';
import { CardType } from '@/utils/cardId';
import { FirmwareUpdateFailedAlert } from './FirmwareUpdateFailedAlert';
import { FirmwareUpdateView } from './FirmwareUpdateView';
import { useFirmwareUpdateFlow } from './useFirmwareUpdateFlow';

/** New firmware for a card with a microcontroller, which gets its own as well. */
export function UvoFirmwareUpdateContainer(params: FirmwareUpdateRouteParams) {
  const { cardType } = params;
  const executeRef = useExecuteBleCardCommandsRef();
  const failedAlert = useAlertControllerRef();
  const flow = useFirmwareUpdateFlow(params);
  // The M card's microcontroller keeps what it has.
  const hasNewMcu =
    cardType === CardType.UVO && flow.current.mcuVersion !== CardService.getNewMcuVersion(cardType);

  // The connection has told what went wrong.
  const update = () => void flow.update(executeRef.current).catch(() => {});

  /** Whether the update itself was cut off, or the card never reached. */
  const showFailure = (error: unknown) => {
    flow.reportConnectionError(error);
    const { type } = CardConnectionErrorMapper.toBleAction(error);
    const isCutOff = type === Type.ShowConnectFailedPanel || type === Type.ShowMessageAlert;
    if (isCutOff) failedAlert.current?.showAlert();
    return isCutOff;
  };

  return (
    <>
      <FirmwareUpdateView
        flow={flow}
        picture={<CardPicture width={130} height={208} />}
        cardType={cardType}
        state={flow.stateOf(hasNewMcu)}
        offerKey="firmwareUpdate_available_des"
        progressKey="firmwareUpdate_progress_des"
        onPressUpdate={update}
      />
      <BleCardConnectionContainer executeRef={executeRef} onError={showFailure} />
      <FirmwareUpdateFailedAlert
        alertControllerRef={failedAlert}
        onSkip={() => failedAlert.current?.dismissAlert()}
        onRetry={update}
      />
    </>
  );
}
