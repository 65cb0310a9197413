/*
 * Holds the state of the sheets that lead a customer to an account, and returns them as `sheets`
 * for the caller to render. `showCreateVaDisclaimerModal` starts with the fees for a currency; its
 * button then leads either to the form for a new account or to the provider's page for terms or
 * documents. Closing that page calls `refresh`, so that the next attempt is judged by the current
 * profile.
 */
import { type ReactNode, useState } from 'react';
import { useDispatch } from 'react-redux';
import type { BridgeFiatCurrency } from '@/coins/bankRamp.table';
import {
  BridgeXyzTosStatus,
  bridgeXyzActions,
  useCurrentCustomerId,
  useCustomerProfile,
} from '@/state/bridgeXyz';
import { useAsk } from '@/ui/alert/useAsk';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { delay } from '@/utils/delay';
import { RouteName } from '@/utils/routeName.table';
import { useBridgeXyzNavigation } from '../bankRampNavigation';
import { BridgeXyzCreateVaDisclaimerView } from './BridgeXyzCreateVaDisclaimerView';
import { type CustomerPage, CustomerPageSheet } from './CustomerPageSheet';
import { EndorsementValidator } from './endorsements';
import { UiKycInfoMapper } from './uiKycInfo';

/** Enough time to read the page's confirmation. */
const SIGNED_PAGE_STAYS_MS = 500;

/** The steps before an account can be opened: accept the terms, submit documents, accept the fees. */
export function useCustomerSteps(refresh: () => Promise<unknown>) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { navigate } = useBridgeXyzNavigation();
  const customerId = useCurrentCustomerId();
  const profile = useCustomerProfile();
  // Stays set after closing; only the visibility below changes. The same holds for `currency`.
  const [page, setPage] = useState<CustomerPage>();
  const [isPageVisible, setIsPageVisible] = useState(false);
  const [currency, setCurrency] = useState<BridgeFiatCurrency>();
  const [isAccountVisible, setIsAccountVisible] = useState(false);
  const { ask, question } = useAsk();

  const isAbnormal = !!profile && UiKycInfoMapper.checkIsKycStatusAbnormal(profile.kycStatus);
  const refuseAbnormal = () =>
    void ask({
      message: t('bridgeXyz_alert_des_accountAbnormal', { customerId, status: profile?.kycStatus ?? '' }),
    });

  const showTosOrKycWebView = () => {
    // The links come from the profile, so there is no page to open before it is loaded.
    if (!profile) return;
    const isAccepted = profile.tosStatus === BridgeXyzTosStatus.Approved;
    // Terms come first here, as in `UiKycInfoMapper`: a suspended customer who hasn't accepted
    // them still gets to the terms page.
    if (isAccepted && isAbnormal) return refuseAbnormal();
    setPage(isAccepted ? { kind: 'papers', url: profile.kycLink } : { kind: 'terms', url: profile.tosLink });
    setIsPageVisible(true);
  };
  const closePage = () => {
    setIsPageVisible(false);
    // The customer may have signed or submitted something on the page, which only a new load
    // reveals.
    void refresh();
  };

  const showCreateVaDisclaimerModal = (wanted: BridgeFiatCurrency) => {
    // Refuses a suspended customer whatever the state of the terms, unlike `showTosOrKycWebView`.
    if (isAbnormal) return refuseAbnormal();
    // Without a profile there are no endorsements, which counts as available.
    if (EndorsementValidator.isUnavailableRegion(profile?.endorsements, wanted)) {
      return void ask({ message: t('bridgeXyz_onboardingPage_error_regionNotSupport') });
    }
    setCurrency(wanted);
    setIsAccountVisible(true);
  };

  // No info from the mapper means that no step is left. The check for a profile is needed because
  // a missing one must not pass as ready.
  const canCreate = !!profile && !UiKycInfoMapper.fromCustomerProfile(profile);
  const sheets: ReactNode = (
    <>
      <CustomerPageSheet
        page={page}
        visible={isPageVisible}
        onClose={closePage}
        onAgreementSigned={() => {
          // Updates the store at once, while the page stays open for another 500 ms and the
          // refresh starts only when it closes.
          dispatch(bridgeXyzActions.userTosSigned());
          void delay(SIGNED_PAGE_STAYS_MS).then(closePage);
        }}
      />
      {currency && (
        <BridgeXyzCreateVaDisclaimerView
          // Each currency has its own terms to accept.
          key={currency}
          currency={currency}
          visible={isAccountVisible}
          canCreateVa={canCreate}
          onClose={() => setIsAccountVisible(false)}
          onPressCreateVaBtn={() => {
            setIsAccountVisible(false);
            // `canCreate` is worked out on each render, so a profile refreshed while the sheet is
            // open already counts here.
            if (canCreate) navigate(RouteName.BRIDGE_XYZ_CREATE_VIRTUAL_ACCOUNT, { railCurrency: currency });
            else showTosOrKycWebView();
          }}
        />
      )}
      {question}
    </>
  );
  return { showTosOrKycWebView, showCreateVaDisclaimerModal, sheets };
}
