/** Stands in for the phone's side of React Native's renderer: it keeps the views that the real renderer asks for. */

export type View = { tag: number; name: string; props: Record<string, unknown>; children: View[]; owner: unknown }
type Props = View['props']

let shown: View[] = []
let handler: (owner: unknown, type: string, event: object) => void
const parents = new Map<number, unknown>()
/** What each view was told last. */
const told = new Map<number, string>()

/** Nothing is really laid out: every view is told this size, but a list's content and its rows have their own height. */
const box = { x: 0, y: 0, width: 360, height: 640 }
const line = 20

/** What a view's style says, or all its parts one under the other. */
function heightOf({ name, props, children }: View): number {
  if (typeof props.height === 'number') return props.height
  if (props.display === 'none' || props.position === 'absolute') return 0
  if (!/RCT(ScrollContent)?View/.test(name)) return line
  return children.reduce((sum, part) => sum + heightOf(part), 0)
}

/** What an event changes is drawn at once, with its effects. */
const urgent = 1
let urgency = 0

/** Tells a view what the phone would: `send(view, 'topLoad')`. */
export function send(view: View, type: string, event: object = {}) {
  urgency = urgent
  handler(view.owner, type, { target: view.tag, ...event })
  urgency = 0
}

const within = (views: View[]): View[] =>
  views.flatMap(view => (view.props.display === 'none' ? [] : [view, ...within(view.children)]))

/** Every view on the display, or within one view. */
export const views = (top?: View) => within(top ? [top] : shown)

export const textOf = (top?: View) =>
  views(top)
    .map(({ name, props }) => (name === 'RCTRawText' ? props.text : ''))
    .join('')

/** Those out of sight as well. */
export const allViews = (top = shown): View[] => top.flatMap(view => [view, ...allViews(view.children)])

/** What a screen reader says for it, or its text. */
export const nameOf = (view: View) => String(view.props.accessibilityLabel ?? textOf(view))

/**
 * What a screen reader says for a button that has no name of its own. A part that only has a name is no view on a phone,
 * and Android leaves out what can be reached by itself.
 */
export function heard(view: View): string {
  const { name, props, children } = view
  const isView = props.collapsable === false || props.accessible || props.backgroundColor
  if (isView && props.accessibilityLabel) return String(props.accessibilityLabel)
  if (name === 'RCTText') return textOf(view)
  const parts = children.filter(
    ({ props }) => !props.accessibilityElementsHidden && !(phone.isAndroid && props.accessible),
  )
  return parts.map(heard).filter(Boolean).join(', ')
}

export const buttons = () =>
  views().filter(({ props }) =>
    /button|link|tab$|checkbox|radio|switch/.test(`${props.role ?? props.accessibilityRole}`),
  )

function pathTo(view: View, among = shown): View[] {
  for (const part of among) {
    const rest = part.tag === view.tag ? [] : pathTo(view, part.children)
    if (part.tag === view.tag || rest.length) return [part, ...rest]
  }
  return []
}

/** An Android text takes every touch, whatever its style says. Whoever starts the phone says which one it is. */
export const phone = { isAndroid: false }
const letsThrough = ({ name, props }: View) =>
  props.pointerEvents === 'none' && !(name === 'RCTText' && phone.isAndroid)

/** The view itself, or what covers the same place beneath it. */
function reached(view: View) {
  const path = pathTo(view)
  for (let at = path.findIndex(letsThrough); at > 0; at--) {
    const { props, children } = path[at - 1]!
    const under = children.slice(0, children.indexOf(path[at]!)).findLast(part => part.props.position === 'absolute')
    if (under || props.pointerEvents !== 'box-none') return under ?? path[at - 1]!
  }
  return view
}

/** A finger goes down on it and up again. */
export function touch(on: View) {
  const view = reached(on)
  const finger = { identifier: 0, target: view.tag, pageX: 1, pageY: 1, timestamp: Date.now() }
  send(view, 'topTouchStart', { ...finger, touches: [finger], changedTouches: [finger] })
  send(view, 'topTouchEnd', { ...finger, touches: [], changedTouches: [finger] })
}

/** A finger goes down on it, moves to each place, and up again: `[x, y]`. */
export function swipe(view: View, places: [number, number][], whileDown = () => {}) {
  const tell = (type: string, [pageX, pageY]: [number, number], time: number) => {
    const finger = { identifier: 0, target: view.tag, pageX, pageY, timestamp: Date.now() + time }
    send(view, type, { ...finger, touches: type === 'topTouchEnd' ? [] : [finger], changedTouches: [finger] })
  }
  tell('topTouchStart', places[0]!, 0)
  whileDown()
  for (const [index, place] of places.entries()) if (index) tell('topTouchMove', place, 100 * index)
  tell('topTouchEnd', places.at(-1)!, 100 * places.length)
}

function layOut() {
  const all = views()
  const places = new Map<View, { y: number; height: number }>()
  for (const content of all.flatMap(({ name, children }) => (name.endsWith('ScrollView') ? children : []))) {
    let y = 0
    for (const row of content.children) {
      const height = heightOf(row)
      places.set(row, { y, height })
      y += height
    }
    places.set(content, { y: 0, height: Math.max(content.props.flexGrow ? box.height : 0, y) })
  }
  for (const view of all) {
    const layout = { ...box, ...places.get(view) }
    const said = `${layout.y} ${layout.height}`
    if (!view.props.onLayout || told.get(view.tag) === said) continue
    told.set(view.tag, said)
    send(view, 'topLayout', { layout })
  }
}

const changed = (view: View, props: Props, children: View[]) => ({
  ...view,
  props: { ...view.props, ...props },
  children,
})

export const renderer = {
  createNode: (tag: number, name: string, _root: number, props: Props | null, owner: unknown): View => ({
    tag,
    name,
    props: props ?? {},
    children: [],
    owner,
  }),
  cloneNodeWithNewChildren: (view: View) => changed(view, {}, []),
  cloneNodeWithNewProps: (view: View, props: Props) => changed(view, props, view.children),
  cloneNodeWithNewChildrenAndProps: (view: View, props: Props) => changed(view, props, []),
  appendChild(parent: View, child: View) {
    parent.children.push(child)
    parents.set(child.tag, parent.owner)
  },
  createChildSet: () => [],
  appendChildToSet: (set: View[], child: View) => set.push(child),
  completeRoot(_root: number, set: View[]) {
    shown = set
    setImmediate(layOut)
  },
  registerEventHandler(given: typeof handler) {
    handler = given
  },
  unstable_DiscreteEventPriority: urgent,
  unstable_getCurrentEventPriority: () => urgency,
  dispatchCommand() {},
  setIsJSResponder() {},
  configureNextLayoutAnimation() {},
  findShadowNodeByTag_DEPRECATED: (tag: number) => views().find(view => view.tag === tag),
}

const { x, y, width, height } = box

/** What a `ref` can ask about its view. */
export const measures = {
  getParentNode: (view: View) => parents.get(view.tag),
  /** Only whether it contains the other one: 16. */
  compareDocumentPosition: (view: View, { tag }: View) =>
    allViews(view.children).some(part => part.tag === tag) ? 16 : 0,
  getTagName: ({ name }: View) => `RN:${name.includes('TextInput') ? 'TextInput' : name}`,
  getBoundingClientRect: (_: View) => [x, y, width, height],
  getScrollPosition: () => [0, 0],
  getScrollSize: ({ children }: View) => [width, Math.max(height, ...children.map(heightOf))],
  getInnerSize: () => [width, height],
  measure: (_: View, tell: (...sizes: number[]) => void) => tell(x, y, width, height, x, y),
  measureInWindow: (_: View, tell: (...sizes: number[]) => void) => tell(x, y, width, height),
  measureLayout() {},
  setNativeProps(view: View, props: Props) {
    Object.assign(views().find(({ tag }) => tag === view.tag)?.props ?? {}, props)
  },
  linkRootNode() {},
}
