import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getStakingRoad } from '@/chains/stakingRoads';
import type { HeldPosition } from '@/chains/wallet/stakingRoad';
import { getMainCoin } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { StakingStatus } from '@/database/delegations/userDelegation';
import { useRouteParams } from '@/features/navigation/hooks';
import { openExternalUrl } from '@/platform/links';
import { getCoinName, getSymbol } from '@/services/coins/coinLookup';
import { selectMaxFiniteApy } from '@/services/staking/stakingInfo';
import { ActionSheet } from '@/ui/actionSheet/ActionSheet';
import { Alert } from '@/ui/alert/Alert';
import { FilledButton } from '@/ui/button/FilledButton';
import { TextButton } from '@/ui/button/TextButton';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { HelpButton } from '@/ui/icon/HelpButton';
import { EmptyState } from '@/ui/list/EmptyState';
import { ListPage } from '@/ui/list/ListPage';
import { useCommonModalRef } from '@/ui/modal/CommonModal';
import { toShownAmount } from '@/ui/numbers/shownAmount';
import { toShownApy } from '@/ui/numbers/shownApy';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';
import { ObjectUtils } from '@/utils/objects';
import { missingToEarn } from './amountRules';
import { findStakingObstacle, type Obstacle, type StakingPress } from './obstacles';
import { PositionRow } from './PositionRow';
import { type PositionAction, type PositionQuestion, PositionSheet } from './PositionSheet';
import {
  hasReward,
  isFree,
  isStaked,
  sortByValidator,
  totalOf,
  totalRewardOf,
  type UserStakingDelegation,
} from './positions';
import { StakingHelpModal } from './StakingHelpModal';
import { StakingSummary } from './StakingSummary';
import { StakingUnavailable } from './StakingUnavailable';
import { useStakedCoin } from './useStakedCoin';
import { useStakingNavigation } from './useStakingNavigation';
import { useStakingRun } from './useStakingRun';
import { nameOf, ValidatorIcon } from './ValidatorRow';

const { SOL, TRX, DOT, KSM } = CoinType;

/** What one coin has earned its owner, and all that can be done about it. */
export function StakingManagementScreen() {
  const { t } = useTranslation();
  const coinType = ObjectUtils.checkNotNull(
    useRouteParams('STAKING_MANAGEMENT')?.coinType,
    'StakingManagementScreen.inputCoinType is undefined.',
  );
  const coin = useStakedCoin(coinType);
  const { wallet, offer, validators, positions, loading, error, refetch } = coin;
  const { run, element, isPreparing } = useStakingRun(coinType, refetch);
  const navigation = useStakingNavigation();
  const helpRef = useCommonModalRef();
  const [question, setQuestion] = useState<PositionQuestion>();
  const [obstacle, setObstacle] = useState<Obstacle>();
  const [unfinished, setUnfinished] = useState<UserStakingDelegation>();
  const [small, setSmall] = useState<UserStakingDelegation>();

  const symbol = getSymbol(coinType);
  const networkName = getCoinName(getMainCoin(coinType)) ?? symbol;
  const road = getStakingRoad(coinType);
  const held = positions ?? [];
  const stakeRule = offer?.stakeRule;
  const lockedDays = validators[0]?.lockedDays ?? 0;
  const rows = sortByValidator(held);
  const toUnstake = held.filter(isStaked);
  const toTakeBack = road.withdraw ? held.filter(isFree) : [];
  const toClaim = road.claim ? held.filter(hasReward) : [];
  const missing = (position: UserStakingDelegation) => missingToEarn(position, held, stakeRule);

  const toHeld = (position: UserStakingDelegation): HeldPosition => ({
    position,
    holder: position.holder,
    positions: held.filter(({ address }) => address === position.address),
  });

  const execute = async (action: PositionAction, position: UserStakingDelegation, amount: string) => {
    setQuestion(undefined);
    const done = await run((roads, prepare) => {
      if (action === 'unstake') return roads.unstake(toHeld(position), amount, prepare);
      return action === 'claim'
        ? roads.claim?.(toHeld(position))
        : roads.withdraw?.(toHeld(position), prepare);
    });
    // Coins that have stopped earning still have to be asked back.
    const isHalfway =
      done && [DOT, KSM].includes(coinType as typeof DOT) && position.status !== StakingStatus.NOTFINISH;
    if (isHalfway && action === 'unstake') setUnfinished({ ...position, status: StakingStatus.NOTFINISH });
  };

  /** Asks which one, and how much, unless there is nothing to choose. */
  const choose = (action: PositionAction, choices: readonly UserStakingDelegation[]) => {
    const [only] = choices;
    if (only && choices.length === 1 && action !== 'unstake') void execute(action, only, only.amount);
    else if (only) setQuestion({ action, positions: choices });
  };

  const press = (what: StakingPress) => {
    const found = findStakingObstacle(what, { coinType, positions: held, stakeRule });
    if (found) return setObstacle(found);
    if (what === 'stake') return navigation.navigate('ADD_STAKING', { coinType });
    if (what === 'unstake') return choose('unstake', toUnstake);
    return toTakeBack.length ? choose('takeBack', toTakeBack) : choose('claim', toClaim);
  };

  const vote = () => {
    const position = held.find(({ status }) => status === StakingStatus.NOTVOTE);
    if (position) void run(roads => roads.vote?.(toHeld(position)));
  };

  const finish = (position: UserStakingDelegation) => {
    setUnfinished(undefined);
    if (coinType === TRX) {
      const { address } = position;
      navigation.navigate('STAKING_SELECT_VALIDATOR', { coinType, address });
      return;
    }
    const found = findStakingObstacle('stake', { coinType, positions: held, stakeRule });
    const [validator] = validators.filter(({ supportStake }) => supportStake);
    if (found) setObstacle(found);
    else if (validator) void run(roads => roads.finish?.(toHeld(position), validator));
  };

  /** What a press on a position leads to; nothing where nothing can be done. */
  const pressOf = (position: UserStakingDelegation): (() => void) | undefined => {
    const { status, extra } = position;
    if (isFree(position) && road.withdraw) return () => choose('takeBack', [position]);
    if (status === StakingStatus.NOTFINISH)
      return () => (coinType === TRX ? finish(position) : setUnfinished(position));
    if (status === StakingStatus.NOTVOTE) return () => press('takeBack');
    if (missing(position)) return () => setSmall(position);
    const account = extra?.stakeAccount;
    if (coinType === SOL && account)
      return () => void openExternalUrl(`https://solscan.io/account/${encodeURIComponent(account)}#rewards`);
    return undefined;
  };

  const open = validators.filter(({ supportStake }) => supportStake);
  const canStake = open.length > 0;
  // The offer's own best may be a partner's, who is on another page.
  const bestApy = selectMaxFiniteApy(open.map(({ estAPY }) => estAPY));
  const secondKey: TextKey =
    toTakeBack.length || !toClaim.length ? 'staking_btn_takeBack' : 'staking_btn_claim';
  const hasSecond =
    !!held.length &&
    (coinType === SOL ||
      !!toTakeBack.length ||
      !!toClaim.length ||
      held.some(({ status }) => status === StakingStatus.NOTVOTE));
  /** Something waits for its owner: that comes first. */
  const isReady = !!toTakeBack.length || (!!toClaim.length && !held.some(isFree));
  const close = () => setObstacle(undefined);

  return (
    <>
      <ListPage
        titleKey="staking_title"
        title={t('staking_title', { symbol })}
        headerEnd={
          <HelpButton onPress={() => helpRef.current?.showModal({ title: t('staking_help_title') })} />
        }
        task={{ data: wallet ? positions && rows : [], loading, error, fetch: refetch }}
        headerComponent={
          wallet && (
            <View>
              <StakingSummary
                wallet={wallet}
                total={positions && totalOf(held)}
                reward={totalRewardOf(held)}
              />
              {!!held.length && (
                <>
                  <View style={styles.buttons}>
                    <FilledButton
                      title={t('staking_btn_stake')}
                      variant={isReady ? 'secondary' : 'primary'}
                      size="md"
                      containerStyle={styles.button}
                      disabled={!canStake || isPreparing}
                      testId="staking_stake"
                      onPress={() => press('stake')}
                    />
                    {hasSecond && (
                      <FilledButton
                        title={t(secondKey)}
                        variant={isReady ? 'primary' : 'secondary'}
                        size="md"
                        containerStyle={styles.button}
                        disabled={isPreparing}
                        testId="staking_take"
                        onPress={() => press('takeBack')}
                      />
                    )}
                  </View>
                  <View style={styles.heading}>
                    <Text variant="heading" role="heading" style={styles.fill}>
                      {t('staking_positions')}
                    </Text>
                    {!!toUnstake.length && (
                      <TextButton
                        text={t('staking_btn_unstake')}
                        testId="staking_unstake"
                        onClicked={() => press('unstake')}
                      />
                    )}
                  </View>
                </>
              )}
            </View>
          )
        }
        rowRenderer={({ item, index }) => {
          const { validatorName, validatorProtocol, validatorIconUrl } = item;
          const isFirst = !!validatorName && rows[index - 1]?.validatorName !== validatorName;
          const listed = validators.find(({ name }) => name.includes(validatorName));
          return (
            <View>
              {isFirst && (
                <View style={styles.validator}>
                  <ValidatorIcon
                    size={20}
                    validator={{
                      name: validatorName,
                      protocol: validatorProtocol,
                      iconUrl: validatorIconUrl,
                    }}
                  />
                  <Text variant="supportStrong" numberOfLines={1} style={styles.fill}>
                    {nameOf({ name: validatorName, protocol: validatorProtocol })}
                  </Text>
                  <Text variant="support" color="text3" numeric>
                    {t('staking_validator_facts', { apy: toShownApy(listed?.estAPY) })}
                  </Text>
                </View>
              )}
              <PositionRow
                position={item}
                symbol={symbol}
                networkName={networkName}
                shouldAddMore={!!missing(item)}
                onPress={pressOf(item)}
              />
            </View>
          );
        }}
        empty={
          wallet ? (
            <EmptyState
              icon="landmark"
              title={t('staking_empty_title')}
              description={
                bestApy
                  ? t('staking_empty_des', { symbol, apy: toShownApy(bestApy) })
                  : t('staking_empty_desUnknown', { symbol })
              }
              buttonText={t('staking_empty_btn', { symbol })}
              onPress={canStake ? () => press('stake') : undefined}
              testID="staking_stake"
            />
          ) : (
            <StakingUnavailable coinType={coinType} />
          )
        }
      />
      {element}
      {wallet && (
        <PositionSheet
          question={question}
          wallet={wallet}
          networkName={networkName}
          lockedDays={lockedDays}
          depositFee={stakeRule?.depositFee}
          onClose={() => setQuestion(undefined)}
          onExecute={(position, amount) => question && execute(question.action, position, amount)}
        />
      )}
      <ActionSheet
        title={t('staking_continue_title')}
        isModalVisible={!!unfinished}
        dismiss={() => setUnfinished(undefined)}
        actions={[
          {
            key: 'nominate',
            title: t('staking_continue_nominate'),
            description: t('staking_continue_nominate_des'),
          },
          {
            key: 'unstake',
            title: t('staking_continue_unstake'),
            description: t('staking_continue_unstake_des'),
          },
        ]}
        onActionClicked={key => {
          if (!unfinished) return;
          if (key === 'nominate') return finish(unfinished);
          setUnfinished(undefined);
          void execute('unstake', unfinished, unfinished.amount);
        }}
      />
      <Alert
        isVisible={!!obstacle}
        title={obstacle && t(obstacle.title)}
        message={obstacle && t(obstacle.message)}
        {...(obstacle?.remedy
          ? {
              leftButtonText: t('btn_cancel'),
              onLeftButtonClicked: close,
              rightButtonText: t(obstacle.remedy.textKey),
              onRightButtonClicked: () => {
                close();
                if (obstacle.remedy?.press === 'vote') vote();
                else press('unstake');
              },
            }
          : { centerButtonText: t('cmm_gotIt'), onCenterButtonClicked: close })}
      />
      <Alert
        isVisible={!!small}
        title={t('staking_alert_dotMore_title')}
        message={t('staking_alert_dotMore_des', {
          amount: toShownAmount(stakeRule?.nominationLowestAmount),
          symbol,
        })}
        leftButtonText={t('btn_cancel')}
        onLeftButtonClicked={() => setSmall(undefined)}
        rightButtonText={t('staking_alert_dotMore_btn')}
        onRightButtonClicked={() => {
          setSmall(undefined);
          if (small)
            navigation.navigate('ADD_STAKING', { coinType, address: small.address, amount: missing(small) });
        }}
      />
      <StakingHelpModal modalRef={helpRef} coinType={coinType} entryAmount={stakeRule?.entryAmount} />
    </>
  );
}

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
  validator: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: edge.text,
    paddingVertical: space.xs,
  },
});
