import { createContext, useContext, useMemo } from 'react';
import { type ImageStyle, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { hardWalletTheme, type Theme } from './theme';

/** Provided by the application's root. */
export const ThemeContext = createContext<Theme>(hardWalletTheme);

export function useTheme(): Theme {
  return useContext(ThemeContext);
}

type Styles = Record<string, ViewStyle | TextStyle | ImageStyle>;

/**
 * Creates styles that depend on the theme, once for each theme: `const useStyles = makeStyles(({ colors }) =>
 * ({ … }))` beside the component and `const styles = useStyles()` inside.
 */
export function makeStyles<S extends Styles>(create: (theme: Theme) => S): () => S {
  const made = new Map<Theme, S>();
  const stylesOf = (theme: Theme): S => {
    const styles = made.get(theme) ?? (StyleSheet.create(create(theme)) as S);
    made.set(theme, styles);
    return styles;
  };
  return () => {
    const theme = useTheme();
    return useMemo(() => stylesOf(theme), [theme]);
  };
}
