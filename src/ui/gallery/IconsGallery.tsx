/*
 * Draws every icon of the icon table, then the separate SVG components. The first row follows the
 * table's keys, so a new icon appears without a change here, while the others are listed by hand.
 */
import { View } from 'react-native';
import { AlertIconSvg } from '@/ui/icon/AlertIconSvg';
import { ArrowIconSvg } from '@/ui/icon/ArrowIconSvg';
import { ArrowIconSvg2 } from '@/ui/icon/ArrowIconSvg2';
import { HelpIconSvg2 } from '@/ui/icon/HelpIconSvg2';
import { Icon } from '@/ui/icon/Icon';
import { type IconName, icons } from '@/ui/icon/icons.table';
import { MarovelIconSvg } from '@/ui/icon/MarovelIconSvg';
import { TopRightArrowSvg } from '@/ui/icon/TopRightArrowSvg';
import { useTheme } from '@/ui/theme/useTheme';

const row = { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 16 } as const;
/**
 * Literal types, since the arrows accept particular directions rather than any string. Both arrow
 * components go through this list, one as `type` and the other as `rotation`, so their drawings
 * can be compared.
 */
const DIRECTIONS = ['UP', 'RIGHT', 'DOWN', 'LEFT'] as const;

export function IconsGallery() {
  const { colors } = useTheme();
  return (
    <View style={{ gap: 16 }}>
      <View style={row}>
        {(Object.keys(icons) as IconName[]).map(name => (
          <Icon key={name} name={name} />
        ))}
      </View>
      <View style={row}>
        {DIRECTIONS.map(direction => (
          <ArrowIconSvg key={direction} type={direction} />
        ))}
        {DIRECTIONS.map(direction => (
          <ArrowIconSvg2 key={direction} rotation={direction} />
        ))}
        <TopRightArrowSvg />
        <AlertIconSvg />
        <AlertIconSvg width={16} height={16} fill={colors.warning} />
        <HelpIconSvg2 />
        <MarovelIconSvg />
        <MarovelIconSvg size={60} />
      </View>
    </View>
  );
}
