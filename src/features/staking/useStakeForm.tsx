/*
 * Turns the route's wishes, the wallet's balances and the coin's known positions into one amount,
 * one possible fault and a flag for the button. The chosen address and validator feed the amount
 * field, whose maximum comes from `findLargest`. `goOn` may ask for a confirmation first, then
 * `stake` runs the transaction, waits for a stake that still lacks its validator, finishes it and
 * leaves the page. `isGoingOn` freezes the amount and its checks during all of this.
 */
import { useState } from 'react';
import { CoinType } from '@/coins/coinType.table';
import { equalIgnoreCase } from '@/coins/lists';
import type { UserDelegation } from '@/database/delegations/userDelegation';
import { useRouteParams } from '@/features/navigation/hooks';
import { getDecimal } from '@/services/coins/coinLookup';
import { DOT_REMAINING_BALANCE_RECOMMENDED } from '@/services/staking/stakeAssets';
import type { WalletEntity } from '@/services/wallets/walletEntity';
import { FeatureKey, useFeatureOn } from '@/state/remoteConfig';
import type { StakingValidator } from '@/state/stakingInfo';
import { useAddressChoice } from '@/ui/addressPicker/useAddressChoice';
import { useAsk } from '@/ui/alert/useAsk';
import { useAmountInFiat } from '@/ui/amount/useAmountInFiat';
import { useAmountWish } from '@/ui/amount/useAmountWish';
import { usePageNavigation } from '@/ui/hooks/usePageNavigation';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { toShownAmount, toShownFee } from '@/ui/numbers/shownAmount';
import { readDecimal, removeZeros } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import { findAmountFault, isInteger, isStakedTogether, isStakedWhole } from './amountRules';
import { useLargestStake } from './useLargestStake';
import type { StakedCoin } from './useStakedCoin';
import { useStakingRun } from './useStakingRun';

export interface StakeFormProps {
  coin: StakedCoin;
  wallet: WalletEntity;
  offer: NonNullable<StakedCoin['offer']>;
}

/**
 * With `b` undefined the names already differ, so its address isn't read.
 */
const isSameValidator = (a: StakingValidator, b: StakingValidator | undefined): boolean =>
  a.name === b?.name && a.address[0] === b.address[0];

/**
 * A balance that can't be read counts as 0, and the leading 0 makes the sum of an empty list '0'.
 */
const sumOfBalances = (addresses: WalletEntity['addresses']): string =>
  BigNumber.sum(0, ...addresses.map(({ balance }) => readDecimal(balance) ?? 0)).toFixed();

/** Everything that the form for a stake shows, and what its buttons do. */
export function useStakeForm({ coin, wallet, offer }: StakeFormProps) {
  const { t } = useTranslation();
  const navigation = usePageNavigation();
  const { coinType, address: wantedAddress, amount: wantedAmount } = useRouteParams('ADD_STAKING');
  const { validators, positions, waitForIdleStake } = coin;
  const { findLargest, withItsFee } = useLargestStake(coinType);
  const { symbol, usdRate, addresses } = wallet;
  const { stakeRule } = offer;

  // Keeps the shown address and validator, even if a refresh changes which are the best.
  const { address: holder, choose: chooseAddress } = useAddressChoice(coinType, addresses, wantedAddress);
  const open = validators.filter(({ supportStake }) => supportStake);
  const [chosenValidator, setChosenValidator] = useState<StakingValidator>();
  const validator = open.find(one => isSameValidator(one, chosenValidator)) ?? open[0];
  // Setting state while rendering makes React render again at once. The condition ends this as
  // soon as the validator is stored. If the chosen one no longer takes stakes, the first open one
  // replaces it here.
  if (validator && !isSameValidator(validator, chosenValidator)) setChosenValidator(validator);
  // The route's amount only fills the first render; afterwards the field owns the text.
  const [typed, setTyped] = useState(wantedAmount ?? '');
  const [isGoingOn, setIsGoingOn] = useState(false);
  const { ask, question } = useAsk();

  const balance = holder?.balance ?? '0';
  const isOwn = ({ address }: UserDelegation) => equalIgnoreCase(address, holder?.address);
  const own = positions?.filter(isOwn) ?? [];
  // What was staked or unstaked a moment ago counts, too, though nobody lists it yet.
  const known = [...own, ...coin.sent.filter(isOwn)];
  const decimals = getDecimal(coinType);
  // Limits the input to whole numbers for some coins, while the returned `decimals` stays that of
  // the coin.
  const places = isInteger(coinType) ? 0 : decimals;
  const wish = useAmountWish([typed, setTyped], {
    balance,
    decimals: places,
    request: [holder?.address, validator?.address],
    async findMaximum() {
      if (!holder || !validator) return undefined;
      const order = { coinType, holder, validator, offer, positions: own };
      return removeZeros(await findLargest(order, balance), places);
    },
    isResting: isGoingOn,
  });
  const isWhole = isStakedWhole(coinType);
  const isTogether = isStakedTogether(coinType);
  // The fee and the deposit are paid by the selected address, whatever the others hold.
  const ownAmount = isWhole ? balance : typed;
  // With 3 on the selected address and 2 on another, a coin that is staked whole and together gets
  // the amount '5', while the checks below still judge the 3.
  const amount = isTogether ? sumOfBalances(addresses) : ownAmount;
  const isTesting = useFeatureOn(FeatureKey.FeaturesOnForTesting);
  // Where "Max" gives nothing, all there is may be less than the minimum.
  const judged = wish.field.isUsedUp ? balance : ownAmount;
  // The balance drops while the steps run, which would otherwise look like a fault in an amount
  // that was already accepted.
  const fault = isGoingOn
    ? undefined
    : findAmountFault({ coinType, amount: judged, balance, stakeRule, positions: known, isTesting });
  const { run, element } = useStakingRun(coinType);
  const worthText = useAmountInFiat({ usdRate }, amount);
  // A coin that is staked whole can't be staked a second time. If the addresses share one stake, a
  // position of any of them counts, otherwise only those of the selected address.
  const isStakedAlready = isWhole && !!(isTogether ? [...(positions ?? []), ...coin.sent] : known).length;
  // Unknown positions block the button, since an existing stake couldn't be ruled out. A balance
  // of 0 passes its own line, which only asks for a readable number; the amount must be above 0. A
  // fault marked `isAllowed` is shown but doesn't block.
  const isReady =
    !!holder &&
    !!validator &&
    !!positions &&
    !isStakedAlready &&
    !wish.isWaiting &&
    !!readDecimal(balance) &&
    !!readDecimal(ownAmount)?.gt(0) &&
    (!fault || !!fault.isAllowed);
  // Rounded up, unless it is what there is: whoever types the amount shown isn't told it again.
  const toShown = fault?.key === 'staking_error_balance' ? toShownAmount : toShownFee;
  const faultText = fault && t(fault.key, { amount: toShown(fault.amount), symbol });

  const stake = async () => {
    if (!holder || !validator) return;
    const order = { coinType, holder, amount, validator, offer, positions: known };
    const purpose = { validator: validator.name, amount };
    // Until the page closes: each step changes the balance, but the amount is decided.
    setIsGoingOn(true);
    // The step is built first. `withItsFee` then replaces its fee only if this amount and the
    // step's target match the last estimate, so a typed amount normally keeps the step's own fee.
    const isStaked = await run(
      async (road, prepare) => withItsFee(await road.stake(order, prepare), amount),
      purpose,
    );
    if (!isStaked) return setIsGoingOn(false);
    // Undefined if the coin has no finishing step, if the stake already has its validator, or if
    // the wait takes too long. The page then closes without a second transaction.
    const idle = await waitForIdleStake(holder);
    // The result is ignored on purpose of order: the stake itself has gone through, so the page
    // closes whether or not this step succeeds.
    if (idle) await run(road => road.finish?.(idle, validator));
    navigation.goBack();
  };
  const goOn = async () => {
    // Looks at what stays on the selected address. Exactly the recommended rest gives no warning,
    // and an empty amount counts as 0.
    const isLow =
      coinType === CoinType.DOT &&
      new BigNumber(balance).minus(amount || 0).lt(DOT_REMAINING_BALANCE_RECOMMENDED);
    const warning = {
      title: t('staking_alert_dotLow_title'),
      message: t('staking_alert_dotLow_des', { amount: DOT_REMAINING_BALANCE_RECOMMENDED, symbol }),
      yes: t('staking_alert_dotLow_btn'),
    };
    // Declining the warning leaves the form as it was, since `isGoingOn` is only set inside
    // `stake`.
    if (!isLow || (await ask(warning))) await stake();
  };

  return {
    holder,
    chooseAddress,
    validators: open,
    validator,
    chooseValidator: setChosenValidator,
    /** The chain stakes everything that the address holds. */
    isWhole,
    isStakedAlready,
    amountField: wish.field,
    amount,
    decimals,
    fault,
    faultText,
    worthText,
    isReady,
    isBusy: isGoingOn,
    goOn,
    /** Belongs somewhere in the page. */
    element: (
      <>
        {element}
        {question}
      </>
    ),
  };
}
