import { useStoredSwitch } from '@/platform/keyValueStore/useStoredValue';
import { StyledButton } from '../kit';
import { toggleSwitch, toOnOff } from '../switches';

/** Shows a stored switch and toggles it. */
export const SwitchButton = ({ label, storageKey }: { label: string; storageKey: string }) => (
  <StyledButton
    title={`${label}: ${toOnOff(useStoredSwitch(storageKey))}`}
    onPress={() => toggleSwitch(storageKey)}
  />
);
