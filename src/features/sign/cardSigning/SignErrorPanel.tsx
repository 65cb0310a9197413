/*
 * Chooses how a failed signing is explained. Errors that need a special remedy get their own
 * alert, and the rest share one panel whose texts come from the failure table. Whichever is shown,
 * it ends by handing the same error to onErrorCanceled, which lets the request go on.
 */
import { DeviceChangedAlert, useDeviceChangedAlertControllerRef } from 'card/connection/DeviceChangedAlert';
import { FirmwareUpdateRequiredAlert } from 'card/firmware/FirmwareUpdateRequiredAlert';
import { useEffect } from 'react';
import { CardTooOldError } from '@/chains/wallet/errors';
import type { RawData } from '@/chains/wallet/rawData';
import { RepairSoftwareCardContainer } from '@/features/accounts/repair/RepairSoftwareCardContainer';
import { flowActions } from '@/state/flow';
import { getStore } from '@/state/store';
import PopoverSlidingPanel from '@/ui/errors/PopoverSlidingPanel';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { CardTypeMapper } from '@/utils/cardId';
import { getUnsentTitle } from '../sending/sendTxError';
import { findSignFailure } from './signFailures.table';
import { SignTxCoinDataIncompleteError, SignTxLostPairingError } from './signTxErrors';

interface Props {
  /** Whose wallet has signed. */
  cardId: string;
  /**
   * Needed for the title alone, when the failure table has none for the error.
   */
  rawData: RawData;
  error?: Error;
  onErrorCanceled: (error: Error) => void;
}

/** Shows why signing failed, and continues when the user closes it. */
export function SignErrorPanel({ cardId, rawData, error, onErrorCanceled }: Props) {
  const { t } = useTranslation();
  if (!error) return null;
  if (error instanceof SignTxCoinDataIncompleteError) {
    return <CoinDataIncompleteProxyAlert error={error} onErrorCanceled={onErrorCanceled} />;
  }
  if (error instanceof SignTxLostPairingError) {
    // The kind of the card named in the error decides, not the cardId prop: a hot wallet is
    // restored, a hardware card is paired again.
    const LostPairing = CardTypeMapper.isHotWallet(error.connectingCardId)
      ? SignTxLostPhraseAlert
      : SignTxLostPairingAlert;
    return <LostPairing error={error} onErrorCanceled={onErrorCanceled} />;
  }
  if (error instanceof CardTooOldError) {
    return <FirmwareUpdateRequiredAlert visible cardId={cardId} onDismissed={() => onErrorCanceled(error)} />;
  }
  // Title and text fall back separately. An entry with just a textKey keeps the title made from
  // the request, and an error without an entry shows its own message inside the general text.
  const { titleKey = getUnsentTitle(rawData), textKey } = findSignFailure(error) ?? {};
  return (
    <PopoverSlidingPanel
      title={titleKey}
      messageContent={textKey ? t(textKey) : t('cmm_error_signingFailed', { error: error.message })}
      buttonText="cmm_gotIt"
      onClick={() => onErrorCanceled(error)}
    />
  );
}

interface LostPairingProps {
  error: SignTxLostPairingError;
  onErrorCanceled: Props['onErrorCanceled'];
}

/** The phone's own wallet has no pairing, but a recovery phrase that brings its keys back. */
function SignTxLostPhraseAlert({ error, onErrorCanceled }: LostPairingProps) {
  const { connectingCardId } = error;
  return (
    <RepairSoftwareCardContainer cardId={connectingCardId} visible onClose={() => onErrorCanceled(error)} />
  );
}

/** Lists all wallets whose pairing with this phone is lost. */
function SignTxLostPairingAlert({ error, onErrorCanceled }: LostPairingProps) {
  const alert = useDeviceChangedAlertControllerRef();
  // React runs a child's effects before those of its parent, so the alert below has had the chance
  // to fill the ref. The alert is opened again if the error changes.
  useEffect(() => alert.current?.showAlert(error.connectingCardId), [error, alert]);
  return <DeviceChangedAlert alertControllerRef={alert} onDismissed={() => onErrorCanceled(error)} />;
}

/** The app shows this alert itself, because its button leads to another screen. */
function CoinDataIncompleteProxyAlert({
  error,
  onErrorCanceled,
}: Required<Omit<Props, 'cardId' | 'rawData'>>) {
  // Both steps run after rendering, since they change state elsewhere. onErrorCanceled has to keep
  // its identity between renders, or the effect would run again and dispatch a second time.
  useEffect(() => {
    getStore().dispatch(flowActions.signTxCoinDataIncompleteAlertShown());
    onErrorCanceled(error);
  }, [error, onErrorCanceled]);
  return null;
}
