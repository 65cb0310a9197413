/*
 * Lays out a shortened address with an optional name above it, and puts whatever the parent passes
 * as children next to them. It has no press handling or state.
 */
import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';
import { shortenAddress } from '@/ui/names/shortenAddress';
import { EndsText } from '@/ui/text/EndsText';
import { Text } from '@/ui/text/Text';
import { besideOrBelow } from '@/ui/theme/besideOrBelow';

interface Props {
  /**
   * An empty name counts as none: its line is left out and only the address is shown.
   */
  name?: string | undefined;
  nameVariant?: ComponentProps<typeof Text>['variant'];
  address: string;
  /** The balance or amount. */
  children?: ReactNode;
}

/** An address below its label, with an amount beside them. */
export const AddressLine = ({ name, nameVariant = 'bodyStrong', address, children }: Props) => (
  <View style={besideOrBelow.line}>
    <View style={besideOrBelow.name}>
      {!!name && (
        <Text variant={nameVariant} numberOfLines={1}>
          {name}
        </Text>
      )}
      <EndsText variant="support" color="text3" text={shortenAddress(address)} />
    </View>
    {children}
  </View>
);
