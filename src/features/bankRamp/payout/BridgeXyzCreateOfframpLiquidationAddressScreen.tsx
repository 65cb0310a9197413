/*
 * Collects the amount of a payout and the address that pays it. The outer screen turns the route's
 * coin into a wallet and payout terms and shows loading rows until both exist. The inner container
 * then owns the amount and checks it against the minimum and the payer's balance, from which
 * follow the error text, the estimate and whether the button is enabled. Pressing the button hands
 * these values to usePayout, whose state drives the preview, the error alert and the element drawn
 * at the end.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useGoBack, useRouteParams } from '@/features/navigation/hooks';
import { AddressSelector } from '@/features/send/form/AddressSelector';
import { isUsdt } from '@/services/bankRamp/bridgeUtils';
import { useOfframpCurrencies } from '@/services/bankRamp/currencyHooks';
import { findCoin } from '@/services/coins/coinLookup';
import type { WalletEntity } from '@/services/wallets/walletEntity';
import { useOneWalletByFilter } from '@/services/wallets/walletHooks';
import { SelectAddressModalContainer } from '@/ui/addressPicker/SelectAddressModalContainer';
import { useAddressChoice } from '@/ui/addressPicker/useAddressChoice';
import { AmountField } from '@/ui/amount/AmountField';
import { useAmountWish } from '@/ui/amount/useAmountWish';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { IconButton } from '@/ui/button/IconButton';
import { ErrorAlert } from '@/ui/errors/ErrorAlert';
import { FormBody } from '@/ui/form/FormPage';
import { BackHeader } from '@/ui/header/BackHeader';
import { useShownCoins } from '@/ui/hooks/useShownCoins';
import { toSentences } from '@/ui/i18n/listText';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { LoadingRows } from '@/ui/list/LoadingShape';
import { CommonModal, useCommonModalRef } from '@/ui/modal/CommonModal';
import { stringToLocalForDisplay } from '@/ui/numbers/localNumbers';
import { toPercentText } from '@/ui/numbers/percentText';
import { toShownFee } from '@/ui/numbers/shownAmount';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { Text } from '@/ui/text/Text';
import { corner, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { readDecimal } from '@/utils/amounts';
import { useVoidableRef } from '@/utils/hooks/useVoidableRef';
import { RouteName } from '@/utils/routeName.table';
import { useShownError } from '../shared/shownError';
import { BridgeXyzOfframpPreviewModal } from './BridgeXyzOfframpPreviewModal';
import {
  type AmountFault,
  estimatePayout,
  findAmountFault,
  getPayoutTerms,
  type PayoutTerms,
} from './payoutFigures';
import { usePayout } from './usePayout';

/**
 * Typed by AmountFault, so a new kind of fault doesn't compile until it has a text. Both texts are
 * given the minimum and the symbol, whichever of them they use.
 */
const FAULTS: Record<AmountFault, TextKey> = {
  belowMinimum: 'bridgeXyz_offramp_error_minimum',
  aboveBalance: 'cmm_insufficientBalance',
};

/** Selects the amount of a payout and the address that pays it. */
export function BridgeXyzCreateOfframpLiquidationAddressScreen() {
  const { t } = useTranslation();
  const goBack = useGoBack();
  const { railCurrency, coinType, externalId } = useRouteParams(
    RouteName.BRIDGE_XYZ_CREATE_OFFRAMP_LIQUIDATION_ADDRESS,
  );
  // Hidden addresses must stay out of this wallet, because the payer is chosen from its addresses;
  // payer.test.tsx checks that.
  const wallet = useOneWalletByFilter({ coinType, includeAllAddresses: false });
  useShownCoins(coinType);
  // Undefined while the currencies aren't there and also for a coin that isn't among them; in both
  // cases the loading rows stay.
  const terms = getPayoutTerms(useOfframpCurrencies(railCurrency), coinType);
  return (
    <BackgroundSafeAreaView>
      <BackHeader
        title={t('bridgeXyz_offramp_amount_title', { symbol: wallet?.symbol ?? '' })}
        onBackPressed={goBack}
      />
      {wallet && terms ? (
        <CreateLiqudationAddressContainer wallet={wallet} terms={terms} externalId={externalId} />
      ) : (
        <LoadingRows />
      )}
    </BackgroundSafeAreaView>
  );
}

interface Props {
  wallet: WalletEntity;
  terms: PayoutTerms;
  externalId: string;
}

/**
 * Kept apart from the screen because its state needs the terms at the first render: it is mounted
 * only once the wallet and the terms exist, so the amount can start from a real minimum.
 */
function CreateLiqudationAddressContainer({
  wallet,
  terms: { currency, feePercentage, minimumTransactionAmount },
  externalId,
}: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  const { coinType, symbol, usdRate, addresses } = wallet;
  // The minimum is read at mount only. If the terms change later, the fault is checked against the
  // new minimum, but the entered amount stays as it is.
  const [amount, setAmount] = useState(minimumTransactionAmount);
  // Handed to the address modal below and called by the address selector; the optional call makes
  // a press do nothing while the ref is empty.
  const showAddressesRef = useVoidableRef<() => void>();
  const payout = usePayout(wallet, externalId);
  const explanationRef = useCommonModalRef();

  // There may be no payer. Then the selector is left out, the balance is undefined and the button
  // stays disabled.
  const { address: payer, choose } = useAddressChoice(coinType, addresses);
  const balance = payer?.balance;
  // The coin table's decimals come first; the wallet's own count only for a coin that the lookup
  // doesn't find.
  const decimals = findCoin(coinType)?.decimals ?? wallet.decimals;
  // Works on the same amount state, so whatever it sets passes through the fault and the estimate
  // below like typed text.
  const wish = useAmountWish([amount, setAmount], { balance, decimals, isResting: payout.isBusy });
  // An empty field has no fault, so clearing it doesn't turn it red; the button is held back by
  // isReady instead.
  const fault = findAmountFault(amount, minimumTransactionAmount, balance);
  // An amount of 100 at a fee of 0.5 percent and a rate of 1.0001 is worth 100.01 dollars. The fee
  // of 0.50005 is shown as 0.51, so 99.50 arrive.
  const estimate = estimatePayout(amount, feePercentage, usdRate);
  // The balance is tested on its own because findAmountFault doesn't report an unknown one: 3
  // coins against a minimum of 2 and an empty balance have no fault, yet must not be paid out. The
  // same goes for an amount that can't be read.
  const isReady = !!payer && !!readDecimal(balance) && !!readDecimal(amount)?.gt(0) && !fault && !!estimate;
  // The dash stands for a missing estimate only. A zero arrives as the text "0.00", which isn't
  // empty, and is shown as a sum.
  const dollars = (value: string | undefined) => (value ? `${stringToLocalForDisplay(value)} USD` : '–');

  return (
    <>
      <FormBody
        foot={
          <ContainedButton
            textKey="btn_next"
            disabled={!isReady}
            loading={payout.isPreparing}
            onClicked={() => {
              // The handler doesn't inherit what isReady has established, so both values are
              // checked again before they are passed on as defined.
              if (payer && estimate)
                void payout.prepare({ coinType, symbol, currency, amount, payer, estimate });
            }}
            testId="payout_next"
          />
        }
      >
        <AmountField
          title={t('bridgeXyz_offramp_amount_label')}
          coin={wallet}
          {...wish.field}
          decimals={decimals}
          isInvalid={!!fault}
          error={fault && t(FAULTS[fault], { amount: toShownFee(minimumTransactionAmount), symbol })}
        />
        {payer && (
          <AddressSelector
            addressData={payer}
            coinType={coinType}
            onPress={() => showAddressesRef.current?.()}
          />
        )}
        <View style={styles.estimate}>
          <Line
            title={t('bridgeXyz_title_estimatedFee')}
            note={toPercentText(feePercentage)}
            value={dollars(estimate?.estimatedFee)}
            onExplain={() =>
              explanationRef.current?.showModal({
                title: t('bridgeXyz_title_estimatedFee'),
                content: toSentences(
                  t('bridgeXyz_offramp_fee_des'),
                  isUsdt(symbol) && t('bridgeXyz_editVirtualAccount_mintFee'),
                ),
              })
            }
          />
          <Line
            title={t('bridgeXyz_title_amountReceived')}
            value={dollars(estimate?.receiving)}
            onExplain={() =>
              explanationRef.current?.showModal({
                title: t('bridgeXyz_title_amountReceived'),
                content: t('bridgeXyz_offramp_received_des', { symbol }),
              })
            }
          />
        </View>
        {!estimate && !!readDecimal(amount) && (
          <Text variant="support" color="text3">
            {t('bridgeXyz_offramp_noRate', { symbol })}
          </Text>
        )}
      </FormBody>
      <SelectAddressModalContainer
        wallet={wallet}
        selectedAddress={payer}
        setSelectedAddress={({ address }) => choose(address)}
        showAddressSelectorModalRef={showAddressesRef}
        autoCloseWhenPressItem
      />
      <BridgeXyzOfframpPreviewModal
        payout={payout.payout}
        visible={payout.isPreviewVisible}
        onConfirm={payout.confirm}
        onDismiss={payout.hidePreview}
      />
      <CommonModal modalRef={explanationRef} />
      {payout.element}
      <ErrorAlert error={useShownError(payout.error)} />
    </>
  );
}

/**
 * The value comes ready to show, with its unit or a dash; the note is set behind the title after a
 * dot.
 */
interface LineProps {
  title: string;
  note?: string;
  value: string;
  onExplain: () => void;
}

/**
 * The help button's label includes the title, so that the buttons of the two rows can be told
 * apart when read aloud.
 */
function Line({ title, note, value, onExplain }: LineProps) {
  const styles = useStyles();
  const { t } = useTranslation();
  return (
    <View style={styles.line}>
      <Text variant="support" color="text2" style={styles.title}>
        {title}
        {note && <Text color="text3">{` · ${note}`}</Text>}
      </Text>
      <IconButton icon="info" label={`${title}: ${t('cmm_help')}`} size={16} onPress={onExplain} />
      <Text variant="bodyStrong" numeric style={styles.value}>
        {value}
      </Text>
    </View>
  );
}

/**
 * The title may shrink and the value takes the remaining width, which keeps the figures at the
 * right edge even beside a long title.
 */
const useStyles = makeStyles(({ colors }) => ({
  title: { flexShrink: 1 },
  value: { flexGrow: 1, textAlign: 'right' },
  estimate: {
    paddingVertical: space.xs,
    paddingHorizontal: space.m,
    borderRadius: corner.card,
    backgroundColor: colors.surface,
  },
  line: { flexDirection: 'row', alignItems: 'center' },
}));
