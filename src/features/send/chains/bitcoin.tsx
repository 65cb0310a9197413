import { useState } from 'react';
import { useRefreshBtcUtxoBalancesUseCase } from '@/chains/bitcoin/useRefreshBtcUtxoBalancesUseCase';
import { useSendContext } from '../sendContext';
import { WalletSendContainer } from '../WalletSendContainer';

/** Outputs with inscriptions can be worth more than their amount, so by default they aren't spent. */
export function BtcSendContainer() {
  const { fromAddress, wallet } = useSendContext();
  const [excludeInscription, setExcludeInscription] = useState(true);
  const { loading, error } = useRefreshBtcUtxoBalancesUseCase(wallet.coinType, fromAddress.address);
  return (
    <WalletSendContainer
      excludeInscription={excludeInscription}
      setExcludeInscription={setExcludeInscription}
      isInscriptionLoading={loading}
      isInscriptionFailed={!!error}
    />
  );
}
