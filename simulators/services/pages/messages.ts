/** Messages between a simulated page and the application around it. Not needed for a phone's web view. */
export type FromPage =
  /** The page has started or finished loading, or its address or title has changed. */
  | { kind: 'shown'; url: string; title: string; isLoaded: boolean; way: NavigationType | null }
  /** The page wants to go elsewhere. The application decides, as a phone's web view would ask it. */
  | { kind: 'leaving'; url: string }
  | { kind: 'message'; text: string };

export interface ToPage {
  kind: 'run';
  script: string;
}
