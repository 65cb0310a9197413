import { NavigationContainer } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react';
import { useState } from 'react';
import { Provider } from 'react-redux';
import { expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { store } from '@/state/store';
import { useMemoUseCase } from '../memo/useMemoUseCase';
import { useAddressInput } from './useAddressInput';

const SHOP = 'UQBFXqn0cSxtdzB0DIHZ1jaZbXZ2nPm9qZ9IcU0yQ5xGNFc9';
const EXCHANGE = 'UQCD39VS5jcptHL8vMjEXrzGaRcCVYto7HUn4bpAOg8xqEBI';

test('the comment of a payment link goes with its address, a typed one stays', () => {
  const { result } = renderHook(
    () => {
      const [address, setAddress] = useState('');
      const memo = useMemoUseCase(CoinType.TON);
      const { props } = useAddressInput({ coinType: CoinType.TON, address, setAddress, memo });
      return { memo, enter: props.onChangeText };
    },
    {
      wrapper: ({ children }) => (
        <Provider store={store}>
          <NavigationContainer>{children}</NavigationContainer>
        </Provider>
      ),
    },
  );
  const enter = (text: string) => {
    act(() => result.current.enter?.(text));
    return result.current.memo.memo;
  };
  expect(enter(`ton://transfer/${SHOP}?text=order-17`)).toBe('order-17');
  expect(enter(SHOP)).toBe('order-17');
  expect(enter(EXCHANGE)).toBe('');
  act(() => result.current.memo.onChangeMemo('mine'));
  expect(enter(SHOP)).toBe('mine');
});
