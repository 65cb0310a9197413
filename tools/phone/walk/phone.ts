interface Fiber {
  type?: { name?: string };
  return?: Fiber;
  alternate?: Fiber;
  memoizedProps?: Record<string, unknown>;
  /** `canonical` is there for native elements. */
  stateNode?: { canonical?: { currentProps: Record<string, unknown> } };
}

/** The interface to the phone that the scripts in `system/` simulate. */
export interface Node {
  tag: number;
  name: string;
  /** Its place in React's tree. */
  instance: Fiber;
  children: Node[];
  /** How often something was typed into it. */
  typed?: number;
  props: {
    accessible?: boolean;
    accessibilityElementsHidden?: boolean;
    accessibilityLabel?: string;
    accessibilityRole?: string;
    accessibilityState?: { disabled?: boolean; selected?: boolean };
    activityState?: number;
    display?: string;
    flexDirection?: string;
    hidden?: boolean;
    importantForAccessibility?: string;
    onClick?: unknown;
    onStartShouldSetResponder?: unknown;
    placeholder?: string;
    returnKeyType?: string;
    role?: string;
    statusBarStyle?: string;
    testID?: string;
    text?: string;
  };
}

interface Phone {
  platform: 'android' | 'ios';
  roots: Map<number, Node[]>;
  faults: { where: string; text: string }[];
  locales: Record<string, unknown>[];
  priority: number | undefined;
  hasFinger: boolean;
  /** Android's code for what ends the next prompt for the owner, if that isn't the owner's finger. */
  promptEndsWith: number | undefined;
  /** As Android was last told. */
  statusBar: 'light-content' | 'dark-content' | undefined;
  /** The titles of all prompts so far. */
  prompts: string[];
  /** What a screen reader was asked to say. */
  announced: string[];
  /** Done once the database can be opened. */
  sqlReady: Promise<void>;
  /** Whether it has a native view, with those of its content inside. */
  holds(node: Node): boolean;
  /** The components around it, the nearest first. */
  ownersOf(node: Node): string;
  now(): number;
  /** Milliseconds of work since the engine began. */
  worked(): number;
  after(milliseconds: number): Promise<void>;
  call(module: string, method: string, parts: unknown[]): void;
  send(node: Node, type: string, data?: object): void;
  tell(event: string, data?: unknown): void;
  fault(where: string, error: unknown): void;
  stop(): void;
}

export const phone = (globalThis as unknown as { phone: Phone }).phone;
export const print = (globalThis as unknown as { print: (line: string) => void }).print;
