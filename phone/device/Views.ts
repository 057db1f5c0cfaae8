export interface ViewNode {
  tag: number;
  name: string;
  props: Record<string, unknown>;
  children: ViewNode[];
  /** By which React knows whose event it is. */
  owner: unknown;
}

type EventHandler = (owner: unknown, type: string, event: object) => void;
type Props = Record<string, unknown> | null | undefined;

/** React sends what has changed; null takes a property away. */
function merge(props: Record<string, unknown>, changes: Props): Record<string, unknown> {
  return Object.fromEntries(Object.entries({ ...props, ...changes }).filter(([, value]) => value !== null));
}

const ignore = () => undefined;
const BOX = [0, 0, 100, 50] as const;

/** Without those that are hidden by `display: 'none'`: nobody sees them, and iPhones take them away, web pages too. */
function collect(nodes: readonly ViewNode[]): ViewNode[] {
  const shown = nodes.filter(({ props }) => props['display'] !== 'none');
  return shown.flatMap((node) => [node, ...collect(node.children)]);
}

/** The native half of React's renderer: it keeps the tree of views and draws nothing. */
export class Views {
  onCommand: (node: ViewNode, command: string, values: unknown[]) => void = ignore;
  onChange: () => void = ignore;
  private readonly roots = new Map<number, ViewNode[]>();
  private handleEvent: EventHandler = ignore;

  /** As `nativeFabricUIManager`, under the names by which React calls it. */
  readonly manager = {
    createNode: (tag: number, name: string, _root: number, props: Props, owner: unknown): ViewNode => ({
      tag,
      name,
      props: merge({}, props),
      children: [],
      owner,
    }),
    cloneNode: (node: ViewNode): ViewNode => ({ ...node }),
    cloneNodeWithNewProps: (node: ViewNode, props: Props): ViewNode => ({ ...node, props: merge(node.props, props) }),
    cloneNodeWithNewChildren: (node: ViewNode, children: ViewNode[] = []): ViewNode => ({ ...node, children }),
    cloneNodeWithNewChildrenAndProps: (node: ViewNode, first: unknown, second: unknown): ViewNode => {
      const [children, props] = Array.isArray(first) ? [first as ViewNode[], second] : [[], first];
      return { ...node, children, props: merge(node.props, props as Props) };
    },
    appendChild: (parent: ViewNode, child: ViewNode): ViewNode => {
      parent.children = [...parent.children, child];
      return parent;
    },
    createChildSet: (): ViewNode[] => [],
    appendChildToSet: (set: ViewNode[], child: ViewNode) => void set.push(child),
    completeRoot: (root: number, set: ViewNode[]) => {
      this.roots.set(root, set);
      this.onChange();
    },
    registerEventHandler: (handler: EventHandler) => void (this.handleEvent = handler),
    dispatchCommand: (node: ViewNode, command: string, values: unknown[]) => this.onCommand(node, command, values),
    findShadowNodeByTag_DEPRECATED: (tag: number) => this.all().find((node) => node.tag === tag),
    measure: (_node: ViewNode, callback: (...box: number[]) => void) => callback(...BOX, 0, 0),
    measureInWindow: (_node: ViewNode, callback: (...box: number[]) => void) => callback(...BOX),
    measureLayout: (_node: ViewNode, _other: ViewNode, _fail: unknown, callback: (...box: number[]) => void) =>
      callback(...BOX),
    getBoundingClientRect: () => BOX,
    getRelativeLayoutMetrics: () => ({ left: 0, top: 0, width: 411, height: 914 }),
    compareDocumentPosition: () => 0,
    setNativeProps: ignore,
    setIsJSResponder: ignore,
    sendAccessibilityEvent: ignore,
    configureNextLayoutAnimation: ignore,
    unstable_DefaultEventPriority: 32,
    unstable_DiscreteEventPriority: 2,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 268_435_456,
    unstable_getCurrentEventPriority: () => 32,
  };

  end(root: number): void {
    this.roots.delete(root);
    this.onChange();
  }

  all(): ViewNode[] {
    return collect([...this.roots.values()].flat());
  }

  named(name: string): ViewNode[] {
    return this.all().filter((node) => node.name === name);
  }

  /** What a person or the system does to a view, by the event's native name. */
  fire(node: ViewNode, type: string, event: object = {}): void {
    this.handleEvent(node.owner, type, { target: node.tag, ...event });
  }
}

export const textsOf = (nodes: readonly ViewNode[]): string[] =>
  collect(nodes).flatMap(({ name, props }) => (name === 'RCTRawText' ? [props['text'] as string] : []));

export function isControl({ props }: ViewNode): boolean {
  const state = props['accessibilityState'] as { disabled?: boolean } | undefined;
  return props['accessible'] === true && !state?.disabled;
}

/** What a screen reader would say of it. */
export function labelOf(node: ViewNode): string {
  const { accessibilityLabel } = node.props;
  return typeof accessibilityLabel === 'string' ? accessibilityLabel : textsOf([node]).join('');
}
