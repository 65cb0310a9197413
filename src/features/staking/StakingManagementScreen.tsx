/*
 * Shows the staked positions of one coin, grouped under validator headings, and connects them with
 * the actions on them. One useStakedCoin result feeds the head, the rows, the actions and the
 * dialogs, so they all work from the same load. A press on a row goes either to the late payment
 * question or to the action for that position. Dialogs and running actions are rendered beside the
 * list, while the help is opened through a ref. If the wallet is missing or its firmware is too
 * old, the list is empty and an explanation takes its place.
 */
import { StyleSheet, View } from 'react-native';
import { useRouteParams } from '@/features/navigation/hooks';
import { getSymbol } from '@/services/coins/coinLookup';
import { getPositionBrandName, getProviderBrandName } from '@/services/staking/providers';
import { selectMaxFiniteApy } from '@/state/stakingInfo';
import { useMinute } from '@/ui/hooks/useMinute';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { HelpButton } from '@/ui/icon/HelpButton';
import { EmptyState } from '@/ui/list/EmptyState';
import { ListPage } from '@/ui/list/ListPage';
import { useCommonModalRef } from '@/ui/modal/CommonModal';
import { toShownApy } from '@/ui/numbers/shownApy';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';
import { ObjectUtils } from '@/utils/objects';
import { isElsewhere, isLate, sortByValidator, type UserStakingDelegation } from './positions';
import { StakedListItem } from './StakedListItem';
import { StakingHead } from './StakingHead';
import { StakingHelpModalView } from './StakingHelpModalView';
import { StakingQuestions } from './StakingQuestions';
import { StakingUnavailable } from './StakingUnavailable';
import { useLatePayments } from './useLatePayments';
import { useNeedFirmwareUpgrade } from './useNeedFirmwareUpgrade';
import { useStakedCoin } from './useStakedCoin';
import { useStakingActions } from './useStakingActions';
import { useTrackManageView } from './useTrackManageView';
import { ValidatorIcon } from './ValidatorItem';
import { textFor } from './words';

/** The staked positions and rewards of one coin, with all actions. */
export function StakingManagementScreen() {
  const { t } = useTranslation();
  // The hooks below all need a coin type, so a route without one is caught here with a message
  // that names the cause.
  const coinType = ObjectUtils.checkNotNull(
    useRouteParams('STAKING_MANAGEMENT')?.coinType,
    'StakingManagementScreen.inputCoinType is undefined.',
  );
  // Loaded once and handed on to the actions and the dialogs; a second call there could leave them
  // with another state than the rows.
  const coin = useStakedCoin(coinType);
  const { wallet, offer, validators, isClosed, positions, sent, total, loading, error, refetch } = coin;
  const actions = useStakingActions(coinType, coin);
  // Gets refetch so that the positions can be loaded again. For a late position its question takes
  // precedence over the usual action of the row.
  const late = useLatePayments(refetch);
  const helpRef = useCommonModalRef();
  useTrackManageView(coinType, positions);

  // A single time for all rows, so that their states and day counts agree with each other.
  const now = useMinute();
  const symbol = getSymbol(coinType);
  const isTooOld = useNeedFirmwareUpgrade(coinType);
  // With old firmware the wallet can still exist. The head then shows the total but no buttons,
  // and the list gets no rows.
  const isUsable = !!wallet && !isTooOld;
  // The order matters: headings are found by comparing a row only with the one before it, so rows
  // of one validator must be neighbours. While the positions are undefined this holds just the
  // sent ones, which is why the list checks the positions before it takes the rows.
  const rows = sortByValidator([...sent, ...(positions ?? [])], validators);
  // Only for new stakes. Existing positions are matched against the full list, since a validator
  // that no longer accepts stakes still has its own.
  const open = validators.filter(({ supportStake }) => supportStake);
  // With nothing open, the empty page has no press handler. The button in the head can still be
  // pressed if the coin is closed.
  const canStake = open.length > 0;
  // The offer's own maximum may be that of a partner's product, which has its own page.
  const bestApy = selectMaxFiniteApy(open.map(({ estAPY }) => estAPY));

  return (
    <>
      <ListPage
        titleKey="staking_title"
        title={t(textFor(coinType, 'staking_title'), { symbol })}
        headerEnd={
          <HelpButton
            onPress={() => helpRef.current?.showModal({ title: t(textFor(coinType, 'staking_help_title')) })}
          />
        }
        task={{ data: isUsable ? positions && rows : [], loading, error, fetch: refetch }}
        headerComponent={
          wallet && (
            <StakingHead
              wallet={wallet}
              positions={positions}
              sent={sent}
              total={total}
              // Closed, the button says so.
              canPressStake={canStake || isClosed}
              isReadOnly={isTooOld}
              actions={actions}
            />
          )
        }
        rowRenderer={({ item, index }) => {
          // Also looks up the yield for the heading, from the first validator whose provider brand
          // name includes this one.
          const brandName = getPositionBrandName(item);
          // Undefined for the first row, which counts as the start of a group.
          const before = rows[index - 1];
          const isOther = isElsewhere(item, validators);
          // Rows with brands A, A, B followed by two from elsewhere get headings at indexes 0, 2
          // and 3. The ones from elsewhere share a single heading whatever their brands, and a row
          // without a brand name gets no validator heading.
          const isFirst = isOther
            ? !before || !isElsewhere(before, validators)
            : !!brandName && (!before || getPositionBrandName(before) !== brandName);
          return (
            <View>
              {isFirst && isOther && <OthersHeading />}
              {isFirst && !isOther && (
                <ValidatorHeading
                  position={item}
                  apy={validators.find(one => getProviderBrandName(one).includes(brandName))?.estAPY}
                />
              )}
              <StakedListItem
                position={item}
                symbol={symbol}
                now={now}
                shouldAddMore={!!actions.missingOf(item)}
                onPress={isLate(item) ? () => late.ask(item) : actions.pressOf(item)}
              />
            </View>
          );
        }}
        empty={
          isUsable ? (
            <EmptyState
              icon="landmark"
              title={t(textFor(coinType, 'staking_empty_title'))}
              description={
                isClosed
                  ? t(textFor(coinType, 'staking_validator_none'))
                  : bestApy
                    ? t(textFor(coinType, 'staking_empty_des'), { symbol, apy: toShownApy(bestApy) })
                    : t(textFor(coinType, 'staking_empty_desUnknown'), { symbol })
              }
              buttonText={t(textFor(coinType, 'staking_empty_btn'), { symbol })}
              onPress={canStake ? () => actions.press('stake') : undefined}
              testID="staking_stake"
            />
          ) : (
            <StakingUnavailable coinType={coinType} />
          )
        }
      />
      {actions.element}
      {late.element}
      <StakingQuestions coinType={coinType} coin={coin} actions={actions} />
      <StakingHelpModalView
        modalRef={helpRef}
        coinType={coinType}
        entryAmount={offer?.stakeRule.entryAmount}
      />
    </>
  );
}

/**
 * Stands once above all positions whose validator isn't among those offered here.
 */
function OthersHeading() {
  const { t } = useTranslation();
  return (
    <View style={styles.others}>
      <Text variant="supportStrong">{t('sk_2_des_otherValidator')}</Text>
      <Text variant="support" color="text3">
        {t('sk_2_des_otherValidatorDetail')}
      </Text>
    </View>
  );
}

/** The heading above the positions with one validator. */
function ValidatorHeading({ position, apy }: { position: UserStakingDelegation; apy?: string }) {
  const { t } = useTranslation();
  // Renamed to the fields that ValidatorIcon expects, as a position carries its validator's
  // details under longer names.
  const { validatorName: name, validatorProtocol: protocol, validatorIconUrl: iconUrl } = position;
  return (
    <View style={styles.validator}>
      <ValidatorIcon size={20} validator={{ name, protocol, iconUrl }} />
      <Text variant="supportStrong" numberOfLines={1} style={styles.name}>
        {getPositionBrandName(position)}
      </Text>
      <Text variant="support" color="text3" numeric>
        {t('staking_validator_facts', { apy: toShownApy(apy) })}
      </Text>
    </View>
  );
}

/**
 * The name takes the free width, which moves the yield to the end of the line and cuts a long name
 * to fit.
 */
const styles = StyleSheet.create({
  name: { flex: 1 },
  others: { gap: space.xxs, paddingHorizontal: edge.text, paddingVertical: space.xs },
  validator: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: edge.text,
    paddingVertical: space.xs,
  },
});
