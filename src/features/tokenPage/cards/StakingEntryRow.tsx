/*
 * Shows a pressable card that leads from a token page to the staking pages of one coin. The remote
 * feature flag, the list of coins that support staking and the coin's own offer decide whether it
 * appears at all. The offer also supplies the percentage, while the user's delegations only change
 * the wording of the link.
 */
import { StyleSheet, View } from 'react-native';
import type { CoinType } from '@/coins/coinType.table';
import { includes } from '@/coins/lists';
import { useRootNavigation } from '@/features/navigation/hooks';
import { navigateToStakingManagementByCoinType } from '@/features/pageActions/stakingPages';
import { sumStaked } from '@/services/staking/stakeAssets';
import {
  useCurrentUserDelegations,
  useSpecifiedStakingInfo,
  useStakingSupportedCoinTypes,
} from '@/services/staking/stakingHooks';
import { FeatureKey, useFeatureOn } from '@/state/remoteConfig';
import { isOffered } from '@/state/stakingInfo';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { toShownApy } from '@/ui/numbers/shownApy';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';
import { Touchable } from '@/ui/touchable/Touchable';
import { InfoCard } from './InfoCard';

/** The best return for this coin, with a link to its staking page. Hidden if it can't be staked. */
export function StakingEntryRowContainer({ coinType }: { coinType: CoinType }) {
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  const isOpen = useFeatureOn(FeatureKey.FeaturesOnAfterAppReview);
  const canStake = includes(useStakingSupportedCoinTypes(true), coinType);
  const offer = useSpecifiedStakingInfo(coinType);
  // Delegations are looked up for this coin alone. The sum is compared as a plain number, which is
  // precise enough because only "more than zero" matters here.
  const hasStaked = Number(sumStaked(useCurrentUserDelegations({ coinTypes: [coinType] }))) > 0;
  // This return has to stay below the hooks, since React needs them to run in the same order on
  // every render. An offer that is still undefined doesn't hide the row: it appears at once, with
  // whatever toShownApy gives for undefined.
  if (!isOpen || !canStake || (offer && !isOffered(offer))) return null;
  return (
    <Touchable
      testID="token_earn"
      onPress={() => navigateToStakingManagementByCoinType(navigation, coinType)}
    >
      <InfoCard>
        <Text variant="support" color="text3">
          {t('tokenPage_con_label_earn')}
        </Text>
        <View style={styles.row}>
          <Text variant="bodyStrong" numeric>
            {t('cmm_percent', { value: toShownApy(offer?.maxEstAPY) })}
          </Text>
          <Text variant="support" color="text3" style={styles.fill}>
            {t('earn_apy_label')}
          </Text>
          <Text variant="supportStrong" color="highlight">
            {t(hasStaked ? 'tokenPage_con_btn_openStaking' : 'tokenPage_con_btn_goToStaking')}
          </Text>
          <Icon name="chevron-right" size={16} color="highlight" />
        </View>
      </InfoCard>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.xxs },
  fill: { flex: 1 },
});
