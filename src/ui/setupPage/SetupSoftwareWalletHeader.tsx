/*
 * Passes a title and a back action to `BackHeader`, and adds a text button on the right only if a
 * text or a text key is given for it. `skip` alone shows no button.
 */
import { TextButton } from '@/ui/button/TextButton';
import { BackHeader } from '@/ui/header/BackHeader';
import type { TextKey } from '@/ui/i18n/translations';
import { useText } from '@/ui/i18n/useText';
import type { SolidColorRole } from '@/ui/theme/useColors';

interface Props {
  goBack: () => void;
  skip?: () => void;
  title?: string;
  titleKey?: TextKey;
  rightText?: string;
  rightTextKey?: TextKey;
  color?: SolidColorRole;
}

/** A `BackHeader` with a text on the right that skips the page. */
export function SetupSoftwareWalletHeader({
  goBack,
  skip,
  title,
  titleKey,
  rightText,
  rightTextKey,
  color,
}: Props) {
  // `useText` is a hook, although it is called among the props. It has to run on each render, so
  // don't put it behind a condition.
  return (
    <BackHeader
      title={useText(title, titleKey)}
      color={color}
      onBackPressed={goBack}
      rightComponent={
        (rightText || rightTextKey) && (
          <TextButton text={rightText} textKey={rightTextKey} onColor="onSecondary2" onClicked={skip} />
        )
      }
    />
  );
}
