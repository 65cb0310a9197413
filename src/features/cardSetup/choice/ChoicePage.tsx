/*
 * Lays out a set-up page with a title, a column of radio options and one button. The page keeps no
 * selection of its own: a tap hands the option's key to the parent, which passes it back as
 * `chosen`, and that marks the option and enables the button. Texts arrive as translation keys and
 * are translated here or in the option rows.
 */
import { View } from 'react-native';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { SetupPage } from '@/ui/setupPage/SetupPage';
import { space } from '@/ui/theme/scale';
import { TitleSection } from '../TitleSection';
import { type OptionTexts, PressableOptionView } from './PressableOptionView';

interface Props<Key extends string> {
  titleKey: TextKey;
  descKey?: TextKey;
  hintKey?: TextKey;
  /** In display order. */
  options: readonly (OptionTexts & { key: Key })[];
  /**
   * Undefined until the user has chosen. The button tests for a truthy value, so keys must be
   * non-empty strings.
   */
  chosen: Key | undefined;
  onChoose: (key: Key) => void;
  onPressConfirm: () => void;
  onPressBack: () => void;
  buttonTestId?: string;
}

/** A page with several options. The user must select one to continue. */
export function ChoicePage<Key extends string>({
  titleKey,
  descKey,
  hintKey,
  options,
  chosen,
  onChoose,
  onPressConfirm,
  onPressBack,
  buttonTestId,
}: Props<Key>) {
  const { t } = useTranslation();
  return (
    <SetupPage
      goBack={onPressBack}
      buttonTextKey="btn_next"
      buttonTestId={buttonTestId}
      isButtonDisabled={!chosen}
      onButtonClicked={onPressConfirm}
      hint={hintKey && t(hintKey)}
    >
      <TitleSection title={t(titleKey)} desc={descKey && t(descKey)} />
      <View style={{ gap: space.m }}>
        {options.map(({ key, ...texts }) => (
          <PressableOptionView key={key} {...texts} isFocus={chosen === key} onPress={() => onChoose(key)} />
        ))}
      </View>
    </SetupPage>
  );
}
