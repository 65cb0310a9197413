/*
 * Puts a warning card on the page of a hidden address, with a button that shows the address again
 * under the same limits as in the address selector. If a limit refuses this, its text opens a
 * panel here.
 */
import { useState } from 'react';
import PopoverSlidingPanel from '@/ui/errors/PopoverSlidingPanel';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { WarningCard } from '@/ui/status/WarningCard';
import type { ReceiveAddressItem } from '../receiveContext';
import { useReceiveContext } from '../receiveContext';
import { useShowOrHideAddress } from './useShowOrHideAddress';

/** Warns that payments to a hidden address don't show in the wallet. */
export function HiddenAddressNotice({ address }: { address: ReceiveAddressItem }) {
  const { t } = useTranslation();
  const { wallet } = useReceiveContext();
  // No panel is open while this is undefined. A later success doesn't clear it; the button of the
  // panel does.
  const [error, setError] = useState<string>();
  const { showOrHideAddress } = useShowOrHideAddress(wallet.coinType, setError);
  return (
    <>
      <WarningCard
        text={t('receive_des_hidden')}
        actionText={t('receive_btn_showHidden')}
        onPress={() => showOrHideAddress(address)}
      />
      {!!error && (
        <PopoverSlidingPanel
          messageContent={error}
          buttonText="cmm_gotIt"
          onClick={() => setError(undefined)}
        />
      )}
    </>
  );
}
