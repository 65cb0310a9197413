/*
 * Lists the developer switches of the swap feature, each with a title and a button that shows and
 * toggles the stored value.
 */
import { Fragment } from 'react';
import {
  SHOW_GET_ROUTE_BLOCK_KEY,
  SKIP_VALIDATE_TRANSACTION_KEY,
  SWAP_BUTTON_FORCE_ENABLED_KEY,
} from '@/features/swap/developerSwitches';
import { Divider, ScrollableBackgroundSafeAreaView, StyledTitle } from '../kit';
import { SwitchButton } from './SwitchButton';

/**
 * Each row holds title, button label and storage key, in screen order; as const keeps the rows as
 * tuples for the destructuring below. The storage key is also the React key, so no switch may
 * appear twice.
 */
const SWITCHES = [
  ['Swap Button', 'Swap Button Forced Enabled', SWAP_BUTTON_FORCE_ENABLED_KEY],
  ['Get Route Block', 'Show Get Route Block', SHOW_GET_ROUTE_BLOCK_KEY],
  ['Validate Transaction', 'Skip Validate Transaction', SKIP_VALIDATE_TRANSACTION_KEY],
] as const;

export const TestSwapOptionsScreen = () => (
  <ScrollableBackgroundSafeAreaView title="Swap Options">
    {SWITCHES.map(([title, label, storageKey]) => (
      <Fragment key={storageKey}>
        <StyledTitle title={title} />
        <SwitchButton label={label} storageKey={storageKey} />
        <Divider />
      </Fragment>
    ))}
  </ScrollableBackgroundSafeAreaView>
);
