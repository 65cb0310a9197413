/*
 * Shows checkboxes, switches, status labels, a toast and the loading overlay. The checkboxes and
 * switches hang on one shared state, so pressing any of the enabled ones moves them all, and both
 * looks of each kind are visible at once. The overlay has a state of its own, which a timer
 * resets.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { Checkbox as BoxCheckbox } from '@/ui/checkbox/boxCheckbox';
import Checkbox from '@/ui/checkbox/Checkbox';
import { HairlineSeparator } from '@/ui/divider/Divider';
import { LoadingView } from '@/ui/loading/LoadingView';
import { StatusLabel, StatusLabelType } from '@/ui/status/StatusLabel';
import { Switch } from '@/ui/switch/Switch';
import { Text } from '@/ui/text/Text';
import { useShowToast } from '@/ui/toast/useShowToast';

const row = { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 24 } as const;

/**
 * Of each pair, the second control shows the opposite of `isOn`. Its handler must therefore negate
 * what it receives: if the other switch reports true, `isOn` becomes false. `BoxCheckbox` gets
 * handlers that ignore any argument and flip the rendered state.
 */
export function ControlsGallery() {
  const [isOn, setIsOn] = useState(true);
  const [isLoading, setIsLoading] = useState(false);
  const showToast = useShowToast();
  const load = () => {
    setIsLoading(true);
    // Nothing real is loaded, so the timer is what takes the overlay away, 2 seconds after the
    // press.
    setTimeout(() => setIsLoading(false), 2000);
  };
  return (
    <View style={{ gap: 16 }}>
      <View style={row}>
        <Checkbox label="Small box" checked={isOn} onPress={setIsOn} />
        <Checkbox label="Other small box" checked={!isOn} onPress={checked => setIsOn(!checked)} />
        <BoxCheckbox label="Box" isSelected={isOn} onPress={() => setIsOn(!isOn)} />
        <BoxCheckbox label="Other box" isSelected={!isOn} onPress={() => setIsOn(!isOn)} />
        <Switch label="Switch" value={isOn} onValueChange={setIsOn} />
        <Switch label="Other switch" value={!isOn} onValueChange={value => setIsOn(!value)} />
        <Switch label="Disabled switch" value disabled />
      </View>
      <View style={row}>
        {Object.values(StatusLabelType).map(status => (
          <StatusLabel key={status} status={status} text={status} />
        ))}
      </View>
      <HairlineSeparator />
      <View style={row}>
        <ContainedButton text="Toast" size="medium" onClicked={() => showToast('Address copied')} />
        <ContainedButton text="Load" size="medium" onClicked={load} />
      </View>
      <View style={{ height: 160, justifyContent: 'center', overflow: 'hidden', borderRadius: 16 }}>
        <Text style={{ textAlign: 'center' }}>Something to wait for</Text>
        <LoadingView isLoading={isLoading} title="Restoring your wallet" />
      </View>
    </View>
  );
}
