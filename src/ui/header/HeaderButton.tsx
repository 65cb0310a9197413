import { useRef } from 'react';
import type { View } from 'react-native';
import { DOUBLE_PRESS_MS } from '@/ui/gestures/secondPress';
import { useNewsOnceGone } from '@/ui/gestures/useNewsOnceGone';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { Text } from '@/ui/text/Text';
import { AppStyles } from '@/ui/theme/appStyles';
import { face } from '@/ui/theme/scale';
import { Touchable } from '@/ui/touchable/Touchable';
import { useThrottle } from '@/utils/hooks/useThrottle';
import { runAfterInteractions } from '@/utils/interactions';
import { HEADER_ICON_SIZE } from './headerSizes';
import { useFocusOnOpening } from './useFocusOnOpening';

export enum HeaderBtnType {
  close = 'close',
  back = 'chevron-left',
  enter = 'chevron-right',
  none = 'none',
  cancel = 'cancel',
}

/**
 * The type of a header's button together with its handler. The handler is required, so that no button does
 * nothing by mistake. With `undefined`, there is no button.
 */
export type PressOf<Type extends string, Press extends string> =
  | ({ [type in Type]?: HeaderBtnType } & { [press in Press]: (() => void) | undefined })
  | ({ [type in Type]: HeaderBtnType.none } & { [press in Press]?: undefined });

type Props = { testID?: string } & PressOf<'btnType', 'onPressed'>;

const LABELS = {
  [HeaderBtnType.close]: 'cmm_close',
  [HeaderBtnType.back]: 'cmm_back',
  [HeaderBtnType.enter]: 'btn_next',
  [HeaderBtnType.cancel]: 'cmm_cancel',
} satisfies Partial<Record<HeaderBtnType, TextKey>>;

/** Waits for running animations, because a screen mustn't close while it is still opening. */
export function HeaderButton({ btnType = HeaderBtnType.none, onPressed, testID }: Props) {
  const { t } = useTranslation();
  const button = useRef<View>(null);
  useFocusOnOpening(button, btnType === HeaderBtnType.back);
  const markPressed = useNewsOnceGone();
  // Two presses that wait for the same animation would leave two pages. And on a page with several steps, the one before has
  // the same button.
  const press = useThrottle(() => onPressed && runAfterInteractions(onPressed), DOUBLE_PRESS_MS);
  if (btnType === HeaderBtnType.none || !onPressed) return null;
  return (
    <Touchable
      ref={button}
      aria-label={t(LABELS[btnType])}
      hitSlop={AppStyles.hitSlop}
      testID={testID}
      onPress={() => {
        markPressed();
        press();
      }}
    >
      <HeaderIcon btnType={btnType} />
    </Touchable>
  );
}

export function HeaderIcon({ btnType }: { btnType: HeaderBtnType }) {
  const { t } = useTranslation();
  switch (btnType) {
    case HeaderBtnType.none:
      return null;
    case HeaderBtnType.close:
      return <Icon name="x" size={HEADER_ICON_SIZE} />;
    case HeaderBtnType.back:
    case HeaderBtnType.enter:
      return <Icon name={btnType} size={HEADER_ICON_SIZE} />;
    case HeaderBtnType.cancel:
      return <Text style={{ ...face.medium, fontSize: 16 }}>{t('cmm_cancel')}</Text>;
    default:
      throw new Error(`HeaderIcon not supported for btnType: ${btnType}`);
  }
}
