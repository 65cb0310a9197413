/*
 * Shows options as the rows of one setting group, without the hidden ones. A press hands back the
 * whole item, so one handler can serve the list and tell options apart by their `key`, which must
 * be unique among the items.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import type { TextKey } from '@/ui/i18n/translations';
import { SettingGroup } from './SettingGroup';
import { type SettingOptionItem, SettingOptionView } from './SettingOptionView';

interface Props<Key extends string> {
  style?: StyleProp<ViewStyle>;
  options: { title?: string; titleKey?: TextKey; note?: string | undefined; items: SettingOptionItem<Key>[] };
  onOptionClicked: (item: SettingOptionItem<Key>) => void;
}

export function SettingOptionListView<Key extends string>({ style, options, onOptionClicked }: Props<Key>) {
  // What is left in `group` is just the title and note that `SettingGroup` takes.
  const { items, ...group } = options;
  return (
    <SettingGroup {...group} style={style}>
      {items
        .filter(({ hidden }) => !hidden)
        .map(item => (
          <SettingOptionView key={item.key} item={item} onPress={() => onOptionClicked(item)} />
        ))}
    </SettingGroup>
  );
}
