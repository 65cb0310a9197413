import { useIsFocused } from '@react-navigation/native';
import { ListPage } from '@/ui/list/ListPage';
import { useEarnList } from './earnTab';

/** The same as the home's tab, for who comes from elsewhere. */
export function EarningMainScreen() {
  const list = useEarnList(useIsFocused());
  return <ListPage titleKey="earn_title" {...list} />;
}
