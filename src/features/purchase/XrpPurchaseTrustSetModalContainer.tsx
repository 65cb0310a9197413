/*
 * Checks whether a payout address can receive the bought token, and gives the parent an imperative
 * method for it through a ref. The address is first looked up in the current wallet; the trust
 * line modal then decides, or an alert reports an unknown address.
 */
import type { RefObject } from 'react';
import { useLayoutEffect } from 'react';
import { isXrpToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { ServiceType } from '@/features/sign/txTrackingData';
import {
  useXrpTrustSetControllerRef,
  XrpTokenTrustSetModalContainer,
} from '@/features/trustLine/XrpTokenTrustSetModal';
import { useOneWalletByFilter } from '@/services/wallets/walletHooks';
import { ErrorAlert, useErrorAlertControllerRef } from '@/ui/errors/ErrorAlert';
import { useVoidableRef } from '@/utils/hooks/useVoidableRef';

interface Controller {
  /** False if the address can't receive the coins. The modal then explains why. */
  validateOrShowModal: (payoutAddress: string) => Promise<boolean>;
}

export const useXrpPurchaseTrustSetControllerRef = () => useVoidableRef<Controller>();

interface Props {
  coinType: CoinType;
  controllerRef: RefObject<Controller | undefined>;
}

/** On the XRP Ledger, an address needs a trust line for a token before it can receive it. */
export function XrpPurchaseTrustSetModalContainer({ coinType, controllerRef }: Props) {
  const wallet = useOneWalletByFilter({ coinType, includeAllAddresses: false });
  const trustSet = useXrpTrustSetControllerRef();
  const alert = useErrorAlertControllerRef();
  // Without a dependency list this runs after every render, so the method always sees the latest
  // wallet. As a layout effect it fills the ref before the screen is painted.
  useLayoutEffect(() => {
    controllerRef.current = {
      async validateOrShowModal(payoutAddress) {
        // The modal needs the wallet's address entity, not just its text. A wallet that isn't
        // there is treated like an unknown address.
        const entity = wallet?.addresses.find(({ address }) => address === payoutAddress);
        if (!entity) {
          alert.current?.showAlert(new Error(`Address not found in wallet: ${payoutAddress}`));
          return false;
        }
        // If no modal has filled the ref, the result is undefined, which is turned into a refusal.
        return !!(await trustSet.current?.canReceiveOrShow(entity));
      },
    };
  });
  return (
    <>
      {isXrpToken(coinType) && (
        <XrpTokenTrustSetModalContainer
          controllerRef={trustSet}
          coinType={coinType}
          serviceType={ServiceType.CryptoPurchase}
        />
      )}
      <ErrorAlert errorAlertControllerRef={alert} />
    </>
  );
}
