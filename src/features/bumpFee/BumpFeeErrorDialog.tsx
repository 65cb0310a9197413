/*
 * Keeps the latest error in local state and shows it until the user closes it. Errors with their
 * own explanation get a sliding panel, and the others go to the general dialog.
 */
import { useEffect, useState } from 'react';
import { ApiFailedDialog } from '@/ui/errors/ApiFailedDialog';
import PopoverSlidingPanel from '@/ui/errors/PopoverSlidingPanel';
import type { TextKey } from '@/ui/i18n/translations';
import { PaymentNotReplaceableError, SeVersionNotSupportBumpFeeError } from './useBumpFeeUseCase';

/** Shows each error once. */
export function BumpFeeErrorDialog({ error }: { error?: Error }) {
  const [shown, setShown] = useState<Error>();
  // Runs only when the error object changes: a closed error doesn't return on a later render, and
  // an error that becomes undefined doesn't close the dialog.
  useEffect(() => {
    if (error) setShown(error);
  }, [error]);
  const close = () => setShown(undefined);
  const told = (error?: Error): [title: TextKey, message: TextKey] | undefined => {
    if (error instanceof SeVersionNotSupportBumpFeeError)
      return ['dialog_setting_firmware_update_str', 'spk_X_con_des_upadteInrto'];
    // The reason is part of the text key, as in bumpFee_des_arrived, so a new reason needs its own
    // translation.
    if (error instanceof PaymentNotReplaceableError)
      return ['bumpFee_title_notPossible', `bumpFee_des_${error.reason}`];
    return undefined;
  };
  const [title, message] = told(shown) ?? [];
  if (!title) return <ApiFailedDialog error={shown} onPress={close} />;
  return <PopoverSlidingPanel title={title} message={message} buttonText="cmm_gotIt" onClick={close} />;
}
