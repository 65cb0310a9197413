/*
 * Runs the payment screen: it loads the options for the link, lets the user select one, and hands
 * it to `usePaymentRun`, which gets the signer and the page for personal data as functions. The
 * received options are the source of the merchant, the rows and the selected payment. Once the
 * payment is done, a final screen replaces the form. Errors of a run wait until the confirmation
 * sheet has closed, while the other parts report to the alert through a shared ref.
 */
import { useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getMainCoin, getTokenAddress } from '@/coins/coinType';
import { findToken } from '@/features/addCoins/customToken/useTokenInfo';
import { callAddCoins } from '@/features/coinRecovery/addCoins';
import { useGoBack, useRouteParams } from '@/features/navigation/hooks';
import { followLink } from '@/platform/links';
import { findCoin } from '@/services/coins/coinLookup';
import { useDispatchIconUrl } from '@/state/wallet';
import { TextButton } from '@/ui/button/TextButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { EmptyState } from '@/ui/list/EmptyState';
import { CommonModal, useCommonModalRef } from '@/ui/modal/CommonModal';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { height } from '@/ui/theme/scale';
import { WC_PAY_INFO_REQUIRED_HELP_LINK } from './constants';
import { DataCollectionWebView, useDataCollectionWebViewRef } from './DataCollectionWebView';
import type { UiPaymentOption } from './paymentOptions';
import { useMerchantInfoMemo, usePaymentOptionsMemo, useSelectedPaymentMemo } from './paymentRows';
import { useActionSigner } from './useActionSigner';
import { useCallbackEffect } from './useCallbackEffect';
import { useGetPaymentOptionsUseCase } from './useGetPaymentOptionsUseCase';
import { usePaymentRun } from './usePaymentRun';
import { MerchantInfoSection, WalletConnectPayView } from './WalletConnectPayView';
import { useShowWcPayErrorAlertRef, WcPayErrorAlertContainer } from './WcPayErrorAlertContainer';

/** Pays a shop from its link or QR code. The user selects a coin and signs the payment. */
export function WalletConnectPay() {
  const { t } = useTranslation();
  const { paymentLink } = useRouteParams('WALLET_CONNECT_PAY');
  const goBack = useGoBack();
  const showErrorRef = useShowWcPayErrorAlertRef();
  const { paymentOptions, paymentOptionsReceivedAtMs, getPaymentOptions, loading, hasFailed } =
    useGetPaymentOptionsUseCase(showErrorRef);
  // Loads the options for the current link again. The first load, the retry button, the payment
  // run, the alert and a newly added coin all use it.
  const reload = () => getPaymentOptions(paymentLink);
  useCallbackEffect(reload, [paymentLink]);

  const merchantInfo = useMerchantInfoMemo(paymentOptions);
  const rows = usePaymentOptionsMemo(paymentOptions);
  // Only the user's own choice. What is shown as selected also depends on the lock of the payment
  // run.
  const [chosenOptionId, setChosenOptionId] = useState<string>();

  const signer = useActionSigner(paymentOptions, merchantInfo.name);
  const information = useInformation();
  // Keeps the options together with the time they arrived. The memo gives the same object until
  // one of them changes, and it is undefined before the first answer.
  const received = useMemo(
    () => paymentOptions && { response: paymentOptions, receivedAt: paymentOptionsReceivedAtMs },
    [paymentOptions, paymentOptionsReceivedAtMs],
  );
  // The confirmation sheet would cover the alert, so wait until it has closed.
  const [error, setError] = useState<Error>();
  const isSigning = !!signer.element;
  // An error that arrives during signing stays in the state, and the change of `isSigning` runs
  // this again when the sheet is gone. Clearing it afterwards keeps the next signature from
  // showing the old error once more.
  useEffect(() => {
    if (!error || isSigning) return;
    showErrorRef.current?.(error);
    setError(undefined);
  }, [error, isSigning, showErrorRef]);
  // `onError` only stores the error, because a run can fail while the confirmation sheet is still
  // open.
  const { pay, isBusy, isPaid, signedBefore, lockedOptionId } = usePaymentRun({
    received,
    reload,
    checkActions: signer.checkActions,
    signTx: signer.signTx,
    collectInformation: information.collect,
    onError: setError,
  });
  // The lock wins over the user's choice. If the run is locked to option A and B was pressed
  // earlier, A is displayed and A is what the button passes to `pay`.
  const selectedOptionId = lockedOptionId ?? chosenOptionId;
  const selectedPayment = useSelectedPaymentMemo(paymentOptions, selectedOptionId);

  const noteIconUrl = useDispatchIconUrl();
  // A coin that `findCoin` knows needs no lookup. For an unknown token, `ask` reads its details by
  // contract on the main coin's chain. The options are loaded again only if the coin was added, so
  // that its row can become payable.
  const addCoin = async ({ coinType, tokenInfo }: UiPaymentOption) => {
    if (tokenInfo.iconUrl) noteIconUrl(coinType, tokenInfo.iconUrl);
    // Its own contract tells what a token is called, and not the shop's service.
    const ask = async () => ({
      [coinType]: await findToken(getMainCoin(coinType), getTokenAddress(coinType)),
    });
    if (await callAddCoins([coinType], findCoin(coinType) ? undefined : ask)) reload();
  };
  const helpRef = useCommonModalRef();

  // The view hears of a failure only if no load is running and no options are there, so a failed
  // reload leaves the earlier rows in place. It counts as loading before the first answer too,
  // which avoids a short glimpse of the empty list.
  return (
    <BackgroundSafeAreaView>
      {isPaid ? (
        <View style={styles.paid}>
          <MerchantInfoSection merchantInfo={merchantInfo} />
          <EmptyState
            icon="circle-check"
            title={t('wc_pay_title_paid')}
            description={t('wc_pay_des_paid', { name: merchantInfo.name })}
            buttonText={t('cmm_done')}
            testID="pay_done"
            onPress={goBack}
          />
        </View>
      ) : (
        <WalletConnectPayView
          merchantInfo={merchantInfo}
          paymentOptions={rows}
          selectedPayment={selectedPayment}
          selectedOptionId={selectedOptionId}
          isLoading={loading || !paymentOptions}
          hasFailed={hasFailed && !loading && !paymentOptions}
          onRetry={reload}
          isBusy={isBusy}
          isLocked={!!lockedOptionId}
          signedBefore={signedBefore}
          isAllowanceAwaited={signer.isAllowanceAwaited}
          setSelectedOptionId={setChosenOptionId}
          onPressBack={goBack}
          onPressAddCoin={addCoin}
          onPressConfirm={() => selectedOptionId && void pay(selectedOptionId)}
          onPressInfoRequiredIcon={() =>
            helpRef.current?.showModal({
              title: t('wc_pay_infoRequiredModal_title'),
              content: t('wc_pay_infoRequiredModal_desc'),
            })
          }
        />
      )}
      {signer.element}
      <DataCollectionWebView
        ref={information.ref}
        onCompleted={() => information.end(true)}
        onDismissed={() => information.end(false)}
        onError={error => showErrorRef.current?.(error)}
      />
      <WcPayErrorAlertContainer
        paymentLink={paymentLink}
        showAlertRef={showErrorRef}
        onReloadPaymentOptions={reload}
      />
      <CommonModal
        modalRef={helpRef}
        contentElement={
          <TextButton
            height={height.touch}
            textKey="wc_pay_btn_more"
            onClicked={() => followLink(WC_PAY_INFO_REQUIRED_HELP_LINK)}
          />
        }
      />
    </BackgroundSafeAreaView>
  );
}

/** Opens the page for personal data. Resolves to whether the user has completed it. */
function useInformation() {
  const ref = useDataCollectionWebViewRef();
  // The resolver of the page that is open. It sits in a ref because changing it needs no render.
  const waiting = useRef<(isGiven: boolean) => void>(undefined);
  return {
    ref,
    collect: (url: string) =>
      new Promise<boolean>(resolve => {
        // Store the resolver before the page opens, so that an answer finds it.
        waiting.current = resolve;
        ref.current?.showWebView(url);
      }),
    // Answers the waiting `collect` once. The resolver is then dropped, so a further call does
    // nothing. An error from the page doesn't end the wait, which lasts until the user completes
    // or closes the page.
    end(isGiven: boolean) {
      waiting.current?.(isGiven);
      waiting.current = undefined;
    },
  };
}

const styles = StyleSheet.create({ paid: { flex: 1, justifyContent: 'center' } });
