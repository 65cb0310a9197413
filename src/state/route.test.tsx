/*
 * Drives the real store through a few navigations and records what `useRouteShownEffect` reports
 * for one of the routes.
 */
import { act, renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';
import { RouteName } from '@/utils/routeName.table';
import { routeActions, useRouteShownEffect } from './route';
import { store } from './store';
import { WithStore } from './testing';

test('a page gets each visit once, with the page before it', () => {
  const { WALLET, STAKING_MANAGEMENT, ADD_STAKING } = RouteName;
  const visits: unknown[] = [];
  const goTo = (routeName: RouteName) =>
    act(() => void store.dispatch(routeActions.routeNavigated({ routeName })));
  goTo(WALLET);
  renderHook(() => useRouteShownEffect(STAKING_MANAGEMENT, from => visits.push(from)), {
    wrapper: WithStore,
  });
  // ADD_STAKING in between makes `isShown` false, so the second visit runs the effect again, now
  // with ADD_STAKING as the route before.
  for (const routeName of [STAKING_MANAGEMENT, ADD_STAKING, STAKING_MANAGEMENT]) goTo(routeName);
  expect(visits).toEqual([WALLET, ADD_STAKING]);
});
