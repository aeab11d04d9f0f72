import {
  codegenNativeCommands,
  type GestureResponderEvent,
  type HostInstance,
  type ViewProps,
} from 'react-native'
import { isSecondTap } from './pressPlaces'

/** How far a list goes on that is let go while it moves. */
const GLIDE_MS = 250
/** Further than a finger moves that taps, in points. */
const TAP_DISTANCE = 10

type Element = NonNullable<HostInstance['parentElement']>
type Place = Pick<GestureResponderEvent['nativeEvent'], 'pageX' | 'pageY'>

const scrollView = codegenNativeCommands<{
  scrollTo: (view: Element, x: number, y: number, isAnimated: boolean) => void
}>({ supportedCommands: ['scrollTo'] })

const shields = new Set<HostInstance>()

/** Screens stay below others and in the tabs that are left. One that has just come into view has a shield. */
const isOutOfView = (element: Element) =>
  element.tagName === 'RN:RNSScreen' && ![...shields].some(shield => element.contains(shield))

/** All elements of one kind at a place, the one on top last. */
const findAll = (element: Element, tagName: string, place: { x: number; y: number }): Element[] => {
  if (isOutOfView(element)) return []
  const below = [...element.children].flatMap(child => findAll(child, tagName, place))
  if (element.tagName !== tagName) return below
  const { left, right, top, bottom } = element.getBoundingClientRect()
  const isHit = left <= place.x && place.x <= right && top <= place.y && place.y <= bottom
  return isHit ? [element, ...below] : below
}

let touch: { shield: HostInstance; x: number; y: number; start: Place; isDrag: boolean } | undefined
let scroll: { view?: Element; top: number; from: number; y: number; time: number; speed: number } | undefined

const findUnderTouch = (tagName: string) =>
  touch?.shield.parentElement ? findAll(touch.shield.parentElement, tagName, touch) : []

const scrollTo = (way: number, isAnimated: boolean) => {
  if (!scroll?.view) return
  const { view, top } = scroll
  const end = view.scrollHeight - view.clientHeight
  scrollView.scrollTo(view, view.scrollLeft, Math.min(Math.max(0, top + way), end), isAnimated)
}

/** Whoever scrolls or types at once presses nothing, and need not wait. */
const handlers = {
  ref: (shield: HostInstance) => {
    shields.add(shield)
    return () => shields.delete(shield)
  },
  onTouchStartCapture: ({ currentTarget, nativeEvent }: GestureResponderEvent) => {
    const { left, top } = currentTarget.getBoundingClientRect()
    const { pageX, pageY, locationX, locationY } = nativeEvent
    touch = {
      shield: currentTarget,
      x: left + locationX,
      y: top + locationY,
      start: { pageX, pageY },
      isDrag: false,
    }
    scroll = undefined
  },
  onTouchMoveCapture: ({ nativeEvent: { pageX, pageY, timestamp } }: GestureResponderEvent) => {
    if (!touch) return
    if (!touch.isDrag) {
      if (Math.hypot(pageX - touch.start.pageX, pageY - touch.start.pageY) < TAP_DISTANCE) return
      touch.isDrag = true
      const view = findUnderTouch('RN:ScrollView').findLast(it => it.scrollHeight > it.clientHeight)
      scroll = { view, top: view?.scrollTop ?? 0, from: pageY, y: pageY, time: timestamp, speed: 0 }
      return
    }
    if (!scroll) return
    const speed = (scroll.y - pageY) / Math.max(1, timestamp - scroll.time)
    scroll = { ...scroll, y: pageY, time: timestamp, speed }
    scrollTo(scroll.from - pageY, false)
  },
  onTouchEndCapture: () => {
    if (scroll?.speed) scrollTo(scroll.from - scroll.y + scroll.speed * GLIDE_MS, true)
    else if (touch && !touch.isDrag && !isSecondTap()) {
      const field = findUnderTouch('RN:TextInput').at(-1) as HostInstance | undefined
      field?.focus()
    }
    touch = scroll = undefined
  },
  // On Android the gestures of what lies below reach through views without any colour.
  style: { backgroundColor: 'rgba(0, 0, 0, 0.004)' },
}

export const shieldProps = handlers as object as ViewProps
