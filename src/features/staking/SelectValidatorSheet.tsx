/*
 * Shows validators as rows on a sheet and reports the one pressed. It keeps no state: the owner
 * decides whether it is visible and which validator is selected.
 */
import { ScrollView, StyleSheet } from 'react-native';
import type { StakingValidator } from '@/services/staking/stakingInfo';
import { Sheet } from '@/ui/modal/Sheet';
import { edge, space } from '@/ui/theme/scale';
import { ValidatorRow } from './ValidatorRow';

interface Props {
  title: string;
  isVisible: boolean;
  validators: readonly StakingValidator[];
  /**
   * Compared by identity, so it must be the very object from the list; an equal copy would mark no
   * row.
   */
  selected?: StakingValidator;
  onClose: () => void;
  onChoose: (validator: StakingValidator) => void;
}

/**
 * React needs a distinct key for each row, so name, protocol and address[0] have to differ in at
 * least one part between two validators.
 */
export function SelectValidatorSheet({ title, isVisible, validators, selected, onClose, onChoose }: Props) {
  return (
    <Sheet visible={isVisible} title={title} onClose={onClose}>
      <ScrollView style={styles.scroll} contentContainerStyle={styles.rows}>
        {validators.map(validator => (
          <ValidatorRow
            key={`${validator.name} ${validator.protocol} ${validator.address[0]}`}
            validator={validator}
            isSelected={validator === selected}
            onPress={() => {
              // The choice is reported before the sheet is asked to close.
              onChoose(validator);
              onClose();
            }}
          />
        ))}
      </ScrollView>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  scroll: { flexGrow: 0, flexShrink: 1 },
  rows: { paddingHorizontal: edge.text, paddingBottom: space.m },
});
