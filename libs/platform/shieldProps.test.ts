/*
 * Sends touches through the native shield handlers over a hand-built tree of views, then checks
 * which field got the focus and which scroll commands went out. The handlers search from the
 * shield's parent, so the shield and both screens hang under one root.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { notePress } from './pressPlaces'
import { shieldProps } from './shieldProps.ts'

/**
 * Vitest lifts `vi.mock` above the imports, so what its factory returns has to be created up there
 * too.
 */
const phone = vi.hoisted(() => ({ scrollTo: vi.fn() }))
vi.mock('react-native', () => ({ codegenNativeCommands: () => phone }))

interface Node {
  parentElement?: unknown
  contains: (other: unknown) => boolean
}

/** As phones tell of their views. All of them here are as wide as the screen. */
const draw = (tagName: string, top: number, height: number, children: readonly Node[] = []) => {
  const node = {
    tagName,
    children,
    parentElement: undefined as unknown,
    getBoundingClientRect: () => ({ left: 0, right: 390, top, bottom: top + height }),
    contains: (other: unknown): boolean => node === other || children.some(child => child.contains(other)),
    focus: vi.fn(),
    clientHeight: height,
    scrollHeight: height * 3,
    scrollLeft: 0,
    scrollTop: 100,
  }
  for (const child of children) child.parentElement = node
  return node
}

const handlers = shieldProps as unknown as Record<
  'onTouchStartCapture' | 'onTouchMoveCapture' | 'onTouchEndCapture',
  (event: object) => void
> & { ref: (shield: unknown) => () => void }

const field = draw('RN:TextInput', 200, 60)
const coveredField = draw('RN:TextInput', 200, 300)
const list = draw('RN:ScrollView', 100, 700, [field])
const innerShield = draw('RN:View', 100, 744)
const shield = draw('RN:View', 0, 844)
// Called only to set `parentElement`. The second screen holds no registered shield, so the search
// skips `coveredField`, although a touch at 220 lies within its 200 to 500.
draw('RN:View', 0, 844, [
  draw('RN:RNSScreen', 0, 844, [list, innerShield]),
  draw('RN:RNSScreen', 0, 844, [coveredField]),
  shield,
])

/** The finger moves through these heights. */
const touch = (...heights: number[]) => {
  const [start = 0] = heights
  notePress({ x: 50, y: start })
  const place = (y: number, timestamp: number) => ({
    currentTarget: shield,
    nativeEvent: { pageX: 50, pageY: y, locationX: 50, locationY: y, timestamp },
  })
  handlers.onTouchStartCapture(place(start, 0))
  // Moves come 10 ms apart, which fixes the speed that the glide is worked out from.
  heights.slice(1).forEach((y, index) => handlers.onTouchMoveCapture(place(y, 10 * (index + 1))))
  handlers.onTouchEndCapture({})
}

beforeEach(() => {
  vi.clearAllMocks()
  const lower = [shield, innerShield].map(handlers.ref)
  notePress({ x: 50, y: 700 })
  // Vitest runs the returned function after each test, which empties the module's set of shields
  // again.
  return () => lower.forEach(end => end())
})

it('gives the focus to a field that is tapped at once, but to none of a screen below', () => {
  touch(400)
  expect(field.focus).not.toHaveBeenCalled()
  touch(220, 222)
  expect(field.focus).toHaveBeenCalledOnce()
  expect(coveredField.focus).not.toHaveBeenCalled()
})

it('takes the second of two taps for no wish to type', () => {
  notePress({ x: 60, y: 230 })
  touch(220)
  expect(field.focus).not.toHaveBeenCalled()
})

it('scrolls the list under a finger that drags, and lets it glide on', () => {
  // The 15 points to 225 only begin the drag, and scrolling counts from there: 100 + 20, then 100
  // + 40. The last step covers 20 points in 10 ms, so the glide adds 2 * 250 and ends at 640.
  touch(240, 225, 205, 185)
  expect(phone.scrollTo.mock.calls).toEqual([
    [list, 0, 120, false],
    [list, 0, 140, false],
    [list, 0, 640, true],
  ])
  expect(field.focus).not.toHaveBeenCalled()
})
