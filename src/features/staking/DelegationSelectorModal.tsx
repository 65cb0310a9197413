/*
 * Asks which staked position to unstake, take back or claim and, where a stake can be divided, how
 * much of it to unstake. The outer component turns a question into an open sheet and remembers the
 * last one; the inner component holds the selected position and the typed amount. From those two
 * it derives a single amount, which feeds the fault check, the reward warning and the button. The
 * button only hands position and amount to onExecute; closing the sheet is left to the owner of
 * the question.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { getStakingRoad } from '@/chains/stakingRoads';
import { isOldStake } from '@/database/delegations/userDelegation';
import { getDecimal } from '@/services/coins/coinLookup';
import type { WalletEntity } from '@/services/wallets/walletEntity';
import { AmountField } from '@/ui/amount/AmountField';
import { useAmountInFiat } from '@/ui/amount/useAmountInFiat';
import { useAmountWish } from '@/ui/amount/useAmountWish';
import { ContainedButton } from '@/ui/button/ContainedButton';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Sheet } from '@/ui/modal/Sheet';
import { toShownAmount } from '@/ui/numbers/shownAmount';
import { WarningCard } from '@/ui/status/WarningCard';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { readDecimal } from '@/utils/amounts';
import { findUnstakeFault, hidesReward, isInteger } from './amountRules';
import type { UserStakingDelegation } from './positions';
import { StakedListItem } from './StakedListItem';
import { textFor } from './words';

/**
 * Each value is a key of both text tables below, so a new action needs an entry in each. Only
 * 'unstake' can bring up the amount field, the notes on waiting days and deposit, and the reward
 * warning.
 */
export type PositionAction = 'unstake' | 'takeBack' | 'claim';

export interface PositionQuestion {
  action: PositionAction;
  /**
   * The first one is selected at the start. With a single position the row is shown without a
   * radio group, and with none the button stays disabled.
   */
  positions: readonly UserStakingDelegation[];
}

interface Props {
  question?: PositionQuestion;
  wallet: WalletEntity;
  /** The number of days until the coins can be withdrawn. */
  lockedDays: number;
  /**
   * Mentioned only while unstaking, and only if it reads as a number above zero.
   */
  depositFee?: string;
  onClose: () => void;
  /**
   * Gets the typed text if part of a stake is unstaked, otherwise the whole amount of the
   * position.
   */
  onExecute: (position: UserStakingDelegation, amount: string) => void;
}

const TITLES: Readonly<Record<PositionAction, TextKey>> = {
  unstake: 'staking_select_unstake',
  takeBack: 'staking_select_takeBack',
  claim: 'staking_select_claim',
};
const BUTTONS: Readonly<Record<PositionAction, TextKey>> = {
  unstake: 'staking_btn_unstake',
  takeBack: 'staking_btn_takeBack',
  claim: 'staking_btn_claim',
};

/** Selects one of several positions, and the amount. */
export function DelegationSelectorModal({ question, onClose, ...rest }: Props) {
  const { t } = useTranslation();
  // Keeps the content during the closing animation.
  const [last, setLast] = useState(question);
  // Setting state while rendering makes React render again at once with the new question. The
  // comparison ends that after one round, and an undefined question leaves the last one in place.
  if (question && question !== last) setLast(question);
  // Empty only until the first question arrives, as nothing clears the remembered one.
  const title = last ? t(textFor(rest.wallet.coinType, TITLES[last.action])) : '';
  return (
    <Sheet visible={!!question} title={title} onClose={onClose}>
      {last && <Choice key={last.positions[0]?.address} {...rest} {...last} />}
    </Sheet>
  );
}

function Choice({
  action,
  positions,
  wallet: { coinType, symbol, usdRate },
  lockedDays,
  depositFee,
  onExecute,
}: Omit<Props, 'question' | 'onClose'> & PositionQuestion) {
  const { t } = useTranslation();
  const styles = useStyles();
  // The initial value is read only on mounting. The key that the sheet gives this component, the
  // address of the first position, is what makes it start afresh for another first address.
  const [position, setPosition] = useState(positions[0]);
  const [typed, setTyped] = useState('');
  // Taking back and claiming concern the whole position, even on chains where a stake can be
  // divided.
  const isPartial = action === 'unstake' && !!getStakingRoad(coinType).isDivisible;
  const staked = position?.amount ?? '0';
  const hasChoice = positions.length > 1;
  const decimals = getDecimal(coinType);
  // For coins that count in whole units the wish works with 0 decimals, while the field below is
  // still given the coin's own number.
  const wish = useAmountWish([typed, setTyped], {
    balance: staked,
    decimals: isInteger(coinType) ? 0 : decimals,
    // Whatever is left of an earlier stake goes along.
    findMaximum: async () => staked,
  });
  // With 12.5 staked and 3 typed, a divisible unstake takes 3; a claim, or an unstake on a chain
  // without division, takes 12.5 and ignores what was typed.
  const amount = isPartial ? typed : staked;
  const worthText = useAmountInFiat({ usdRate }, amount);
  const fault = findUnstakeFault(coinType, amount, staked);
  return (
    <>
      <ScrollView
        style={styles.scroll}
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
      >
        <View role={hasChoice ? 'radiogroup' : undefined}>
          {positions.map((row, index) => (
            <StakedListItem
              // biome-ignore lint/suspicious/noArrayIndexKey: positions have no IDs
              key={index}
              position={row}
              symbol={symbol}
              isOnSheet
              isSelected={hasChoice ? row === position : undefined}
              onPress={hasChoice ? () => setPosition(row) : undefined}
            />
          ))}
        </View>
        {isPartial && (
          <View style={styles.amount}>
            <AmountField
              title={t('staking_add_amount')}
              isOnSheet
              coin={{ coinType, symbol }}
              {...wish.field}
              decimals={decimals}
              worthText={worthText}
              isInvalid={!!fault}
              error={
                fault && t(textFor(coinType, fault.key), { amount: toShownAmount(fault.amount), symbol })
              }
            />
          </View>
        )}
        {action === 'unstake' && !!lockedDays && !(position && isOldStake(position)) && (
          <Text variant="support" color="text2" style={styles.note}>
            {t('staking_back_days', { days: lockedDays })}
          </Text>
        )}
        {action === 'unstake' && !!readDecimal(depositFee)?.gt(0) && (
          <Text variant="support" color="text2" style={styles.note}>
            {t('staking_back_deposit', { amount: toShownAmount(depositFee), symbol })}
          </Text>
        )}
      </ScrollView>
      <View style={styles.foot}>
        {action === 'unstake' && position && hidesReward(position, amount, positions) && (
          <WarningCard text={t('staking_alert_adaReward_title')} />
        )}
        <ContainedButton
          textKey={textFor(coinType, BUTTONS[action])}
          testId="staking_execute"
          disabled={!position || !!fault || wish.isWaiting || !readDecimal(amount)?.gt(0)}
          onClicked={() => position && onExecute(position, amount)}
        />
      </View>
    </>
  );
}

/**
 * The list is as high as its rows until space runs out, then it shrinks and scrolls, so the button
 * at the foot stays in view.
 */
const useStyles = makeStyles(() => ({
  scroll: { flexGrow: 0, flexShrink: 1 },
  content: { paddingVertical: space.s },
  amount: { paddingHorizontal: edge.card, paddingTop: space.xs },
  note: { paddingHorizontal: edge.text, paddingTop: space.xs },
  foot: { gap: space.s, paddingHorizontal: edge.card, paddingVertical: space.m },
}));
