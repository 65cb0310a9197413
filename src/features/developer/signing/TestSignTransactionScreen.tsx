/*
 * Shows the groups of signing cases as lists and opens the screen of the tapped case. Just the
 * case's key goes into the route, and the next screen looks the case up by it, so functions such
 * as buildRawData stay out of the navigation parameters.
 */
import { useRootNavigation } from '@/features/navigation/hooks';
import { useCheckIsRecoveredCoinType } from '@/services/wallets/walletHooks';
import { SettingOptionListView } from '@/ui/settingRows/SettingOptionListView';
import { SettingIconType } from '@/ui/settingRows/SettingOptionView';
import { RouteName } from '@/utils/routeName.table';
import { GroupsPage } from '../GroupsPage';
import { signingCases } from './cases';

/** Lists the test cases for the current wallet. */
export function TestSignTransactionScreen() {
  const navigation = useRootNavigation();
  // A check by coin, called per item: cases whose coin the wallet lacks stay visible but disabled.
  const hasWallet = useCheckIsRecoveredCoinType();
  return (
    <GroupsPage title="Signing cases">
      {signingCases.map(({ title, items }) => (
        <SettingOptionListView
          key={title}
          options={{
            title,
            items: items.map(item => ({
              key: item.key,
              title: item.title,
              content: hasWallet(item.coinType) ? '' : 'The wallet lacks this coin',
              disabled: !hasWallet(item.coinType),
              rightIcon: { iconType: SettingIconType.ARROW },
            })),
          }}
          onOptionClicked={({ key }) => navigation.navigate(RouteName.TEST_SIGNING_CASE, { caseKey: key })}
        />
      ))}
    </GroupsPage>
  );
}
