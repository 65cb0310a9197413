import { useEffect, useState } from 'react';
import { ApiFailedDialog } from '@/ui/errors/ApiFailedDialog';
import PopoverSlidingPanel from '@/ui/errors/PopoverSlidingPanel';
import { SeVersionNotSupportBumpFeeError } from './useBumpFeeUseCase';

/** Shows each error once. */
export function BumpFeeErrorDialog({ error }: { error?: Error }) {
  const [shown, setShown] = useState<Error>();
  useEffect(() => {
    if (error) setShown(error);
  }, [error]);
  const close = () => setShown(undefined);
  if (!(shown instanceof SeVersionNotSupportBumpFeeError))
    return <ApiFailedDialog error={shown} onPress={close} />;
  return (
    <PopoverSlidingPanel
      title="dialog_setting_firmware_update_str"
      message="spk_X_con_des_upadteInrto"
      buttonText="cmm_gotIt"
      onClick={close}
    />
  );
}
