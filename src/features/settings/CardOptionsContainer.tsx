/*
 * Draws the two rows that concern the current card: one opens its settings page, the other asks
 * the store to update its balances. Both are disabled together, depending on whether the current
 * card ID counts as recovered. A pressed row's key picks its function from `open`.
 */
import { useHasRecovered } from '@/database/cards/cardHooks';
import { useRootNavigation } from '@/features/navigation/hooks';
import { useCardIdV2, useIsQuendalionM } from '@/state/currentCard';
import { flowActions } from '@/state/flow';
import { getStore } from '@/state/store';
import { SettingOptionListView } from '@/ui/settingRows/SettingOptionListView';
import { SettingIconType } from '@/ui/settingRows/SettingOptionView';
import { RouteName } from '@/utils/routeName.table';

/** The settings section for the card itself. */
export function CardOptionsContainer() {
  const navigation = useRootNavigation();
  // `useCardIdV2` feeds `useHasRecovered`, so the rows follow the current card when it changes.
  const disabled = !useHasRecovered(useCardIdV2());
  const open = {
    CardSettings: () => navigation.navigate(RouteName.CARD_SETTINGS),
    // Dispatches a request and returns at once: the work isn't done or awaited here, and this
    // component shows neither its progress nor its outcome.
    UpdateBalance: () => getStore().dispatch(flowActions.updateCardBalancesRequested()),
  };
  // `useIsQuendalionM` is a hook within the options, so the row has to stay in the array on every
  // render and be hidden by its flag.
  return (
    <SettingOptionListView<keyof typeof open>
      options={{
        titleKey: 'settings_title_card',
        items: [
          {
            key: 'CardSettings',
            titleKey: 'cardSettings_title',
            contentKey: 'cardSettings_des',
            leftIcon: { iconType: SettingIconType.CARD },
            rightIcon: { iconType: SettingIconType.ARROW },
            disabled,
          },
          {
            key: 'UpdateBalance',
            titleKey: 'settings_title_updateCardBalances',
            leftIcon: { iconType: SettingIconType.UPDATE_BALANCE },
            disabled,
            // Only the M card shows balances.
            hidden: !useIsQuendalionM(),
          },
        ],
      }}
      onOptionClicked={({ key }) => open[key]()}
    />
  );
}
