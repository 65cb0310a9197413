/*
 * Loads a web page into a view with a script injected, and drives it from buttons outside.
 * Navigation state and messages come up from the view through callbacks into state, while commands
 * go down through a controller kept in a ref.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import type { WebController, WebState } from '@/platform/webView/webView';
import { IconButton } from '@/ui/button/IconButton';
import { TextButton } from '@/ui/button/TextButton';
import { TextField } from '@/ui/input/TextField';
import { Text } from '@/ui/text/Text';
import { Web2View } from '@/ui/webPage/Web2View';
import marks from './marks.page?text';

/** Shows a web page and its messages. Replies to the site that sent the last one, even after a change. */
export function WebPageGallery() {
  const [address, setAddress] = useState('https://first.example/');
  // Kept apart from the typed address, so the view doesn't load something new at each keystroke.
  // Only "Open" copies the address over.
  const [uri, setUri] = useState(address);
  // Undefined until the view reports for the first time; both arrows are disabled until then.
  const [state, setState] = useState<WebState>();
  // Text and origin are stored together, so the reply goes to the sender of the message that is
  // shown.
  const [said, setSaid] = useState<{ text: string; origin: string }>();
  // A ref, because the arrival of the controller needs no new render. The buttons do nothing while
  // it is empty.
  const controller = useRef<WebController>(undefined);
  const answer = `document.querySelector('output').textContent = 'Answered ${said?.origin}';`;
  return (
    <View style={{ gap: 16 }}>
      <TextField label="Web address" value={address} onChangeText={setAddress} />
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 16 }}>
        <TextButton text="Open" onClicked={() => setUri(address)} />
        <IconButton
          icon="chevron-left"
          label="Previous"
          disabled={!state?.canGoBack}
          onPress={() => controller.current?.goBack()}
        />
        <IconButton
          icon="chevron-right"
          label="Next"
          disabled={!state?.canGoForward}
          onPress={() => controller.current?.goForward()}
        />
        <TextButton text="Reload" onClicked={() => controller.current?.refresh()} />
        <TextButton text="Answer" onClicked={() => controller.current?.run(answer, said?.origin ?? '')} />
      </View>
      <Text testID="page_state">{`${state?.title} ${state?.url}`}</Text>
      <Text testID="page_message">{said && `${said.origin} says: ${said.text}`}</Text>
      <View style={{ height: 440 }}>
        <Web2View
          source={{ uri }}
          injectedScript={marks}
          onMessage={(text, origin) => setSaid({ text, origin })}
          onWebStateChange={setState}
          webControllerRef={made => {
            // The prop is given a function here, so without this assignment the ref would stay
            // empty and the buttons would have no effect.
            controller.current = made;
          }}
        />
      </View>
    </View>
  );
}
