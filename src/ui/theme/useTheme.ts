import { createContext, useContext, useMemo } from 'react';
import { type ImageStyle, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { hardWalletTheme, type Theme } from './theme';

/** The shell provides the theme of the current wallet. */
export const ThemeContext = createContext<Theme>(hardWalletTheme);

export function useTheme(): Theme {
  return useContext(ThemeContext);
}

type Styles = Record<string, ViewStyle | TextStyle | ImageStyle>;

/**
 * Styles that follow the theme, made once for each: `const useStyles = makeStyles(({ colors }) => ({ … }))` beside
 * the component, `const styles = useStyles()` in it.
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
