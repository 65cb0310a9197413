import { useIsFocused } from '@react-navigation/native';
import { ListPage } from '@/ui/list/ListPage';
import { useEarnList } from './earnTab';

/** Lists all offers, below the total of the user's positions. */
export function EarningMainScreen() {
  return <ListPage titleKey="earn_title" {...useEarnList(useIsFocused(), 'main')} />;
}
