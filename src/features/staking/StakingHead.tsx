/*
 * Heads the staking page with the total and the rewards, followed by buttons that depend on the
 * state of the positions. The lists in the actions say what can be taken back, claimed or
 * unstaked, and each button only names its step to press. Listed positions decide the rewards and
 * the emphasis of the buttons; positions already sent but not listed yet also count when deciding
 * whether there is anything to show below the total.
 */
import { StyleSheet, View } from 'react-native';
import { CoinType } from '@/coins/coinType.table';
import { isFree, StakingStatus } from '@/database/delegations/userDelegation';
import type { WalletEntity } from '@/services/wallets/walletEntity';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { TextButton } from '@/ui/button/TextButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';
import { isStakedTogether, isStakedWhole } from './amountRules';
import { hasUnstakedAddress, totalRewardOf, type UserStakingDelegation } from './positions';
import { StakingTotalAssetView } from './StakingTotalAssetView';
import type { StakingActions } from './useStakingActions';
import { textFor } from './words';

interface Props {
  wallet: WalletEntity;
  /**
   * Undefined until loaded. The total is then withheld too, so that a placeholder is shown instead
   * of an amount.
   */
  positions: readonly UserStakingDelegation[] | undefined;
  /** Not listed yet. */
  sent: readonly UserStakingDelegation[];
  total: string;
  canPressStake: boolean;
  /** Whether the card can't sign for this coin yet. */
  isReadOnly?: boolean;
  actions: StakingActions;
}

/** The staked amount, and buttons for the next steps. */
export function StakingHead({ wallet, positions, sent, total, canPressStake, isReadOnly, actions }: Props) {
  const { t } = useTranslation();
  // The second button reads "claim" only if there is something to claim and nothing to take back,
  // yet it sends 'takeBack' either way. The handler therefore has to cover both cases.
  const { toTakeBack, toClaim, toUnstake, press } = actions;
  const { coinType } = wallet;
  const held = positions ?? [];
  // SOL has the second button even with nothing to take back. Other coins need coins to take back
  // or claim, or a position that hasn't voted.
  const hasSecond =
    coinType === CoinType.SOL ||
    !!toTakeBack.length ||
    !!toClaim.length ||
    held.some(({ status }) => status === StakingStatus.NOTVOTE);
  /** Coins that can be withdrawn or claimed come first. */
  const isReady = !!toTakeBack.length || (!!toClaim.length && !held.some(isFree));
  // Like coins that are ready, an unfinished position makes the stake button secondary, so that it
  // doesn't compete with the step that is due.
  const isUnfinished = held.some(({ status }) => status === StakingStatus.NOTFINISH);
  // Coins that aren't staked whole can always be topped up. For those that are, staking together
  // rules out more; otherwise an address without a stake must be left. Sent positions are counted
  // as well, so an address whose stake is on its way isn't offered again.
  const hasMore =
    !isStakedWhole(coinType) ||
    (!isStakedTogether(coinType) && hasUnstakedAddress(wallet.addresses, [...held, ...sent]));
  return (
    <View>
      <StakingTotalAssetView
        title={t(textFor(coinType, 'staking_total'))}
        wallet={wallet}
        total={positions && total}
        reward={totalRewardOf(held)}
      />
      {!!(held.length || sent.length) && !isReadOnly && (
        <>
          <View style={styles.buttons}>
            {hasMore && (
              <ContainedButton
                text={t(textFor(coinType, 'staking_btn_stake'))}
                color={isReady || isUnfinished ? 'secondary' : 'primary'}
                height={46}
                style={styles.button}
                disabled={!canPressStake}
                testId="staking_stake"
                onClicked={() => press('stake')}
              />
            )}
            {hasSecond && (
              <ContainedButton
                text={t(toTakeBack.length || !toClaim.length ? 'staking_btn_takeBack' : 'staking_btn_claim')}
                color={isReady ? 'primary' : 'secondary'}
                height={46}
                style={styles.button}
                testId="staking_take"
                onClicked={() => press('takeBack')}
              />
            )}
          </View>
          <View style={styles.heading}>
            <Text variant="heading" role="heading" style={styles.fill}>
              {t(textFor(coinType, 'staking_positions'))}
            </Text>
            {!!toUnstake.length && (
              <TextButton
                text={t(textFor(coinType, 'staking_btn_unstake'))}
                testId="staking_unstake"
                onClicked={() => press('unstake')}
              />
            )}
          </View>
        </>
      )}
    </View>
  );
}

/**
 * The heading takes the free width, which puts the unstake button at the end of the line.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  buttons: { flexDirection: 'row', gap: space.xs, paddingHorizontal: edge.card, paddingTop: space.m },
  button: { flex: 1 },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    paddingHorizontal: edge.text,
    paddingTop: space.s,
  },
});
