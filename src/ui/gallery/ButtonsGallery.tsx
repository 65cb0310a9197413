/*
 * Lays out the button components in their sizes, colours and states, with a counter on top that
 * shows whether a press got through. The buttons with a handler share one `press`, so a disabled
 * or loading button that still reacted would change the number. Variants and types are drawn in
 * loops, one row for each.
 */
import { useState } from 'react';
import { View } from 'react-native';
import Button from '@/ui/button/Button';
import { ButtonType, ShapeType } from '@/ui/button/buttonTypes';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { CountButton } from '@/ui/button/CountButton';
import { FilledButton } from '@/ui/button/FilledButton';
import { IconButton } from '@/ui/button/IconButton';
import { OpenBrowserButton } from '@/ui/button/OpenBrowserButton';
import { OutlineButton } from '@/ui/button/OutlineButton';
import { TextButton } from '@/ui/button/TextButton';
import { TwoHorizontalButtons } from '@/ui/button/TwoHorizontalButtons';
import { drawing, Icon } from '@/ui/icon/Icon';
import { Text } from '@/ui/text/Text';

/**
 * Created once, outside the component. Made during rendering, it would be a new component type
 * each time, and React would mount the drawing again after every press.
 */
const Nfc = drawing('nfc');
/**
 * `as const` keeps the literal types. As plain strings, `'row'` and `'wrap'` wouldn't fit the
 * style of a `View`.
 */
const row = { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 } as const;

/**
 * Some examples have no handler at all and leave the counter as it is. The rows of `ButtonType`
 * come from the values of the enum, so a new type appears here without a change, while the
 * variants of `FilledButton` are listed by hand.
 */
export function ButtonsGallery() {
  const [presses, setPresses] = useState(0);
  // Counts from the latest state rather than from the rendered one, so two presses before the next
  // render add 2.
  const press = () => setPresses(count => count + 1);
  return (
    <View style={{ gap: 12 }}>
      <Text color="text3">Pressed: {presses}</Text>
      <ContainedButton textKey="btn_next" shape="rectangle" height={54} onClicked={press} />
      <ContainedButton textKey="btn_next" disabled onClicked={press} />
      <ContainedButton text="Working" loading onClicked={press} />
      <ContainedButton text="Ich habe meine Wiederherstellungsphrase sicher aufbewahrt" onClicked={press} />
      <OutlineButton textKey="btn_cancel" onClicked={press} />
      <View style={row}>
        <ContainedButton text="Compact" size="medium" onClicked={press} />
        <ContainedButton text="Oval" size="medium" shape="oval" color="secondary" />
        <ContainedButton
          text="Icon"
          size="medium"
          color="tertiary"
          icon={<Icon name="plus" size={20} color="onTertiary" />}
        />
        <TextButton textKey="passwordValidation_btn_forgotPassword" onClicked={press} />
        <TextButton text="Underlined" textUnderline disabled />
        <CountButton />
        <CountButton count={7} onPress={press} />
        <CountButton count={12} />
        <CountButton count={150} digit={2} />
        <OpenBrowserButton url="https://example.com" />
        <IconButton icon="pencil" label="Rename" onPress={press} />
        <IconButton icon="chevron-right" label="Next" disabled onPress={press} />
      </View>
      {(['primary', 'secondary', 'tertiary'] as const).map(variant => (
        <View key={variant} style={row}>
          <FilledButton title={variant} variant={variant} size="md" onPress={press} />
          <FilledButton title="Disabled" variant={variant} size="md" disabled />
          <FilledButton title="Loading" variant={variant} size="md" loading />
        </View>
      ))}
      {Object.values(ButtonType).map(type => (
        <View key={type} style={row}>
          <Button
            text={type}
            type={type}
            renderLeftIcon={color => <Nfc width={20} height={20} fill={color} />}
            onClicked={press}
          />
          <Button text="Oval" type={type} shapeType={ShapeType.OVAL} />
          <Button text="Disabled" type={type} disabled />
        </View>
      ))}
      <TwoHorizontalButtons
        leftButtonText="Reject"
        rightButtonText="Confirm"
        style={{ marginHorizontal: -16 }}
      />
      <TwoHorizontalButtons leftButtonText="Reject" style={{ marginHorizontal: -16 }} />
    </View>
  );
}
