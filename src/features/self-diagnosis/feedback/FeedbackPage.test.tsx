/*
 * Checks that the form can't be sent while the message or the name holds a recovery phrase. It
 * fills the fields through their test IDs and reads the state of the button.
 */
import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, screen } from '@testing-library/react';
import { knownPhrase } from 'simulators/card/prepared';
import { expect, test } from 'vitest';
import { WithStore } from '@/state/testing';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { FeedbackPage } from './FeedbackPage';

test('a recovery phrase isn’t sent with feedback', () => {
  renderOnPhone(
    <WithStore>
      <NavigationContainer>
        <FeedbackPage />
      </NavigationContainer>
    </WithStore>,
  );
  const fill = (name: string, value: string) =>
    fireEvent.change(screen.getByTestId(`feedback_${name}`), { target: { value } });
  // Read from the accessibility state, since the button is rendered for the web here.
  const canSend = () => screen.getByTestId('feedback_send').getAttribute('aria-disabled') !== 'true';
  fill('email', 'ann@example.com');
  fill('message', 'My coins are gone. Here’s my phrase:');
  expect(canSend()).toBe(true);
  fill('message', `My coins are gone. Here’s my phrase: ${knownPhrase}`);
  expect(canSend()).toBe(false);
  screen.getByText(/looks like a recovery phrase/);
  // The message is harmless again, so only the name can block the button now.
  fill('message', 'My coins are gone.');
  fill('name', knownPhrase);
  expect(canSend()).toBe(false);
});
