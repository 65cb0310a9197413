/*
 * Renders the hooks over a prepared database and changes the networks through the service, to see
 * that the hooks follow. The steps build on each other: network 5001 is added, edited and deleted,
 * so the list ends as empty as it began.
 */
import { act, renderHook } from '@testing-library/react';
import { beforeAll, expect, test } from 'vitest';
import { prepareDatabase } from '@/platform/database';
import { getCustomEvmService, useCustomEvm, useCustomEvms } from './customEvmService';

beforeAll(prepareDatabase);

const five = { chainId: 5001, name: 'Five', symbol: 'V', rpcUrl: 'https://node.example' };
/**
 * A token on network 5001. The hook and the service must both find the network from it.
 */
const token = 'CustomEvm=5001:0xabc';

test('screens follow the custom networks, and get the same list until one changes', () => {
  const service = getCustomEvmService();
  const { result, rerender } = renderHook(() => ({ all: useCustomEvms(), one: useCustomEvm(token) }));
  expect(result.current).toEqual({ all: [], one: undefined });

  act(() => service.createOrUpdate(five));
  const { all } = result.current;
  expect(result.current).toEqual({ all: [five], one: five });
  rerender();
  // `toBe` compares identity: rendering again without a write must not produce a new array, even
  // one with equal contents.
  expect(result.current.all).toBe(all);
  expect([service.getCustomEvm(token), service.getCustomEvm('3C')]).toEqual([five, undefined]);

  // The chain ID is unchanged, so this must replace the stored network and not add a second one.
  const edited = { ...five, name: 'Cinq', explorerUrl: 'https://scan.example/' };
  act(() => service.createOrUpdate(edited));
  expect(result.current.all).toEqual([edited]);

  act(() => service.delete([5001]));
  expect(result.current).toEqual({ all: [], one: undefined });
});
