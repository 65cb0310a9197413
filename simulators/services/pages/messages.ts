/** What a simulated page and the application around it tell each other. A phone's web view needs none of this. */
export type FromPage =
  /** After each step of the page's way: it began, it is loaded, it shows another address or title. */
  | { kind: 'shown'; url: string; title: string; isLoaded: boolean; way: NavigationType | null }
  /** The page wants to go elsewhere. The application decides, as a phone's web view would ask it. */
  | { kind: 'leaving'; url: string }
  | { kind: 'message'; text: string };

export interface ToPage {
  kind: 'run';
  script: string;
}
