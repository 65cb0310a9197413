import { StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/icon/Icon';
import { Text } from '@/ui/text/Text';
import { edge, height, space } from '@/ui/theme/scale';
import { Touchable } from '@/ui/touchable/Touchable';
import { Sheet } from './Sheet';

export interface SortOption<Value> {
  title: string;
  subtitle?: string;
  value: Value;
}

interface Props<Value> {
  title: string;
  visible: boolean;
  onClose: () => void;
  items: readonly SortOption<Value>[];
  selectedValue: Value;
  onSelect: (value: Value) => void;
}

export function SortOptionSheet<Value>({
  title,
  visible,
  onClose,
  items,
  selectedValue,
  onSelect,
}: Props<Value>) {
  return (
    <Sheet visible={visible} title={title} onClose={onClose}>
      <View role="radiogroup" style={styles.options}>
        {items.map(({ title: option, subtitle, value }) => (
          <Touchable
            key={String(value)}
            role="radio"
            aria-checked={value === selectedValue}
            style={styles.option}
            onPress={() => {
              onClose();
              onSelect(value);
            }}
          >
            <View style={styles.texts}>
              <Text variant="bodyStrong">{option}</Text>
              {!!subtitle && (
                <Text variant="support" color="text3">
                  {subtitle}
                </Text>
              )}
            </View>
            {value === selectedValue && <Icon name="check" size={24} />}
          </Touchable>
        ))}
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  options: { paddingBottom: space.m },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: height.input,
    paddingHorizontal: edge.text,
  },
  texts: { flex: 1 },
});
