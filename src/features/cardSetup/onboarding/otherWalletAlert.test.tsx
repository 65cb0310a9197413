/*
 * Renders a small page around useOtherWalletAlert and follows the path where replacing the wallet
 * fails. The error carries a function that rejects, so confirming must end in a message, and
 * onReplaced must stay uncalled.
 */
import { fireEvent, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, test, vi } from 'vitest';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { useOtherWalletAlert } from './OtherWalletAlert';
import { CardHoldsOtherWalletError } from './onboardCardService';

const error = new CardHoldsOtherWalletError('RO1', () => Promise.reject(new Error('disk full')));

function Page({ onReplaced }: { onReplaced: () => void }) {
  const { tell, alert } = useOtherWalletAlert(onReplaced);
  return (
    <>
      <Text onPress={() => tell(error)}>Hold the card</Text>
      {alert}
    </>
  );
}

test('an alert says when a wallet couldn’t replace another one', async () => {
  const onReplaced = vi.fn();
  renderOnPhone(<Page onReplaced={onReplaced} />);
  fireEvent.click(screen.getByText('Hold the card'));
  // The last button is the alert's one that confirms. Pressing it runs the function given to the
  // error, which rejects.
  fireEvent.click(screen.getAllByRole('button').at(-1) as HTMLElement);
  expect(await screen.findByText(/couldn’t save the wallet/)).toBeTruthy();
  expect(onReplaced).not.toHaveBeenCalled();
});
