import regular from '../../../assets/fonts/Inter_400Regular.ttf';
import medium from '../../../assets/fonts/Inter_500Medium.ttf';
import semibold from '../../../assets/fonts/Inter_600SemiBold.ttf';
import bold from '../../../assets/fonts/Inter_700Bold.ttf';

const FACES = { 400: regular, 500: medium, 600: semibold, 700: bold };

/** The maximum time to wait for the fonts. */
const PATIENCE_MS = 400;

/**
 * Loads the fonts. Resolves once they are loaded, so that the first screen doesn't change its font, or after
 * the maximum time.
 */
export async function loadFonts(): Promise<void> {
  const loading = Object.entries(FACES).map(([weight, url]) => {
    const face = new FontFace('Inter', `url(${url})`, { weight, display: 'swap' });
    document.fonts.add(face);
    return face.load();
  });
  const patience = new Promise<void>(resolve => setTimeout(resolve, PATIENCE_MS));
  await Promise.race([Promise.allSettled(loading), patience]);
}
