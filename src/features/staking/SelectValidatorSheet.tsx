import { ScrollView, StyleSheet } from 'react-native';
import type { StakingValidator } from '@/services/staking/stakingInfo';
import ModalView from '@/ui/modal/ModalView';
import { SheetPanel } from '@/ui/modal/SheetPanel';
import { edge, space } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';
import { ValidatorRow } from './ValidatorRow';

interface Props {
  title: string;
  isVisible: boolean;
  validators: readonly StakingValidator[];
  selected?: StakingValidator;
  onClose: () => void;
  onChoose: (validator: StakingValidator) => void;
}

export function SelectValidatorSheet({ title, isVisible, validators, selected, onClose, onChoose }: Props) {
  const { colors } = useTheme();
  return (
    <ModalView
      visible={isVisible}
      onBackdropPress={onClose}
      bottomSafeAreaColor={colors.surface}
      label={title}
    >
      <SheetPanel title={title} onClose={onClose}>
        <ScrollView style={styles.scroll} contentContainerStyle={styles.rows}>
          {validators.map(validator => (
            <ValidatorRow
              key={`${validator.name} ${validator.protocol} ${validator.address[0]}`}
              validator={validator}
              isSelected={validator === selected}
              onPress={() => {
                onChoose(validator);
                onClose();
              }}
            />
          ))}
        </ScrollView>
      </SheetPanel>
    </ModalView>
  );
}

const styles = StyleSheet.create({
  scroll: { flexGrow: 0, flexShrink: 1 },
  rows: { paddingHorizontal: edge.text, paddingBottom: space.m },
});
