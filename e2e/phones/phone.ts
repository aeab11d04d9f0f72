import { format } from 'node:util'
import { createElement } from 'react'
import { expect, jest, test } from '@jest/globals'
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react-native/pure'
import { AppRegistry, StyleSheet, type TextStyle } from 'react-native'
import { initialWindowMetrics } from 'react-native-safe-area-context'
import type { ReactTestInstance } from 'react-test-renderer'
import manifest from '../../apps/zim-mobile/app.json'
import type { Sandbox } from '../../apps/sandbox/createSandbox'
import type { ServiceLogEntry } from '../../libs/platform/serviceLog'

const PATIENCE_IN_MS = 30_000

/** What a phone tells a view about itself, once it is there; some show nothing before. */
const REPORTS = {
  onAppear: {},
  onLayout: { layout: { x: 0, y: 0, width: 358, height: 64 } },
  onInsetsChange: initialWindowMetrics,
}
/** Any other is drawn in the system's own font. */
const FONTS = JSON.stringify(manifest.expo.plugins)

const informed = new WeakSet<ReactTestInstance>()

const informViews = () => {
  const views = screen.UNSAFE_root.findAll(view => typeof view.type === 'string' && !informed.has(view))
  if (views.length === 0) return
  // Phones crash where a text stands outside of the views for texts.
  const strays = views.filter(({ type }) => !String(type).includes('Text')).flatMap(view => view.children)
  expect(strays.filter(child => typeof child === 'string')).toEqual([])
  const fonts = views.map(({ props }) => StyleSheet.flatten<TextStyle>(props.style)?.fontFamily)
  expect(fonts.filter(font => font && !FONTS.includes(`"${font}"`))).toEqual([])
  const allProps = views.map(view => (informed.add(view), view.props))
  act(() => {
    for (const props of allProps) {
      for (const [name, nativeEvent] of Object.entries(REPORTS)) props[name]?.({ nativeEvent })
      // Lists draw their later rows only once they know how long they are.
      props.onContentSizeChange?.(358, 2000)
    }
  })
}

type Name = string | RegExp
type View = ReactTestInstance

/** From a view up to the window. */
const getLineage = (view: View): View[] => [view, ...(view.parent ? getLineage(view.parent) : [])]

/** Tabs that are left stay mounted, and count as hidden nowhere. */
const isInFront = (view: View) => !getLineage(view).some(({ props }) => props.activityState === 0)

/** Panels stay mounted over each other, so the last one is in front. */
const find = (name: Name, as = (view: View): View | undefined => view) => {
  informViews()
  const byLabel = screen.queryAllByLabelText(name)
  return [...screen.queryAllByText(name), ...byLabel]
    .filter(isInFront)
    .flatMap(view => as(view) ?? [])
    .at(-1)
}

/** What a finger presses there. A heading is nothing to press, even where it is called like a button that is yet to come. */
const getPressed = (view: View) =>
  getLineage(view).find(({ type, props }) => typeof type === 'string' && (props.onClick ?? props.onPress))

const pause = () => new Promise(next => setTimeout(next, 100))

/** Waits for what no screen shows. */
export const until = async (isDone: () => boolean) => {
  while (!isDone()) await pause()
}

const isEnabled = ({ props }: View) => !props.accessibilityState?.disabled

const see = async (name: Name, as?: (view: View) => View | undefined, isReady = (_found: View) => true) => {
  for (const end = Date.now() + PATIENCE_IN_MS; Date.now() < end;) {
    const found = find(name, as)
    if (found && isReady(found)) return found
    await pause()
  }
  const labels = screen.queryAllByLabelText(/./).map(({ props }) => props.accessibilityLabel as string)
  const texts = screen.queryAllByText(/./).flatMap(({ props }) => props.children as unknown)
  throw new Error(`No "${name}" on the screen, but: ${[...labels, ...texts].join(', ')}`)
}

const HIDDEN_TOO = { includeHiddenElements: true }
const PRESS = { nativeEvent: {}, stopPropagation() {}, preventDefault() {} }

/** What a user does, by the labels and texts on the screen. Each step waits until it can be done. */
const phone = {
  see: async (name: Name) => void (await see(name)),
  press: async (name: Name) => void fireEvent.press(await see(name, getPressed, isEnabled), PRESS),
  /** Taps beside the panel in front, where no screen reader gets. */
  closePanel: () => void fireEvent.press(screen.getAllByLabelText('Close', HIDDEN_TOO).at(-1)!, PRESS),
  turnOn: async (name: Name) => void fireEvent(await see(name, undefined, isEnabled), 'valueChange', true),
  type: async (field: Name, text: string) => void fireEvent.changeText(await see(field), text),
  /** As a double tap does it with a screen reader, for what others swipe. */
  activate: async (name: Name) => {
    const event = process.env.EXPO_OS === 'ios' ? 'accessibilityTap' : 'accessibilityAction'
    fireEvent(await see(name, undefined, isEnabled), event, { nativeEvent: { actionName: 'activate' } })
  },
}

export type Phone = typeof phone

declare const exchange: Sandbox
declare const serviceLog: readonly ServiceLogEntry[]

/** Starts the app as the native projects do, which know it as "main". */
const startApp = async () => {
  await import('../../apps/zim-mobile')
  expect(AppRegistry.getAppKeys()).toContain('main')
  const { CodePushApp } = await import('../../apps/zim-mobile/src/app/root/App')
  render(createElement(CodePushApp))
}

/**
 * What is so on purpose: the tab of the balances and its first screen are both called Balances, and some panels take a
 * function that hears what was chosen there.
 */
const EXPECTED = /^(Found screens with the same name nested|Non-serializable values were found)/

const watchComplaints = () => {
  const spies = [jest.spyOn(console, 'error'), jest.spyOn(console, 'warn')].map(spy => spy.mockReturnValue())
  return () => [
    ...spies
      .flatMap(({ mock }) => mock.calls.map(call => format(...call)))
      .filter(text => !EXPECTED.test(text)),
    ...serviceLog
      .filter(({ call }) => call.startsWith('capture'))
      .map(({ data }) => JSON.stringify(data, null, 2).replaceAll(String.raw`\n`, '\n')),
  ]
}

/**
 * A user's way through the app with the files of phones, one in each file: it has a phone and an exchange of its own.
 * It fails on any warning or error in the console too, and on any that the app reports.
 */
export const onPhone = (title: string, play: (scene: { phone: Phone; exchange: Sandbox }) => Promise<void>) =>
  test(title, async () => {
    const getComplaints = watchComplaints()
    try {
      await startApp()
      await play({ phone, exchange })
    } catch (error) {
      if (error instanceof Error) error.message += `\n\n${getComplaints().join('\n')}`
      throw error
    } finally {
      cleanup()
    }
    expect(getComplaints()).toEqual([])
  })
