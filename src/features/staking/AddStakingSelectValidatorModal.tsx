/*
 * Lists the validators in a sheet, in the order given, and marks the selected one. A press reports
 * the choice and closes the sheet; the sheet keeps no state, so the parent has to change isVisible
 * and selected.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { findProviderPage } from '@/services/staking/providers';
import type { StakingValidator } from '@/state/stakingInfo';
import { OpenBrowserButton } from '@/ui/button/OpenBrowserButton';
import { Sheet } from '@/ui/modal/Sheet';
import { edge, space } from '@/ui/theme/scale';
import { ValidatorItem } from './ValidatorItem';

interface Props {
  title: string;
  isVisible: boolean;
  validators: readonly StakingValidator[];
  /**
   * Compared by identity, so it has to be an element of validators. A copy with the same values
   * wouldn't be marked.
   */
  selected?: StakingValidator;
  /** Whether to link to the validators' websites. */
  hasLinks?: boolean;
  onClose: () => void;
  onChoose: (validator: StakingValidator) => void;
}

export function AddStakingSelectValidatorModal({
  hasLinks,
  title,
  isVisible,
  validators,
  selected,
  onClose,
  onChoose,
}: Props) {
  return (
    <Sheet visible={isVisible} title={title} onClose={onClose}>
      <ScrollView style={styles.scroll} contentContainerStyle={styles.rows}>
        {validators.map(validator => {
          // False without hasLinks. As with a validator that has no page, the row then goes
          // without a button.
          const url = hasLinks && findProviderPage(validator);
          return (
            <View key={`${validator.name} ${validator.protocol} ${validator.address[0]}`} style={styles.row}>
              <ValidatorItem
                validator={validator}
                isSelected={validator === selected}
                style={styles.validator}
                onPress={() => {
                  // The choice is reported before the sheet closes.
                  onChoose(validator);
                  onClose();
                }}
              />
              {url && <OpenBrowserButton url={url} />}
            </View>
          );
        })}
      </ScrollView>
    </Sheet>
  );
}

/**
 * The list is only as high as its rows, and shrinks and scrolls if there isn't enough room.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  validator: { flex: 1 },
  scroll: { flexGrow: 0, flexShrink: 1 },
  rows: { paddingHorizontal: edge.text, paddingBottom: space.m },
});
