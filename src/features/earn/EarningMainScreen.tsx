import { useIsFocused } from '@react-navigation/native';
import { ListPage } from '@/ui/list/ListPage';
import { useEarnList } from './earnTab';

/** Everything that earns, and what the person's own brings in sum. */
export function EarningMainScreen() {
  return <ListPage titleKey="earn_title" {...useEarnList(useIsFocused(), 'main')} />;
}
