import { TextButton } from '@/ui/button/TextButton';
import { BaseHeader } from '@/ui/header/BaseHeader';
import { HeaderBtnType, HeaderButton } from '@/ui/header/HeaderButton';
import type { TextKey } from '@/ui/i18n/translations';
import { textStyle } from '@/ui/theme/scale';
import type { SolidColorRole } from '@/ui/theme/useColors';

interface Props {
  goBack?: () => void;
  skip?: () => void;
  title?: string;
  titleKey?: TextKey;
  rightText?: string;
  rightTextKey?: TextKey;
  color?: SolidColorRole;
}

export function SetupSoftwareWalletHeader({
  goBack,
  skip,
  title,
  titleKey,
  rightText,
  rightTextKey,
  color = 'background',
}: Props) {
  return (
    <BaseHeader
      title={title}
      titleKey={titleKey}
      titleStyle={textStyle.heading}
      color={color}
      leftComponent={<HeaderButton btnType={HeaderBtnType.back} onPressed={goBack} />}
      rightComponent={
        (rightText || rightTextKey) && (
          <TextButton text={rightText} textKey={rightTextKey} onColor="onSecondary2" onClicked={skip} />
        )
      }
    />
  );
}
