import { useState } from 'react'
import { getEventTime, type TimedEvent } from './eventTime'
import { startBlockingTime } from './blockingTime'

/** An older press did not lead to the screen that opens now. */
const LONGEST_TRANSITION_IN_MS = 10_000

/** The way to a screen, from the press that leads there. */
interface Transition {
  readonly screen: string
  readonly start: number
  isMeasured: boolean
}

let transition: Transition | undefined

const findTransition = (screen: string) =>
  transition?.screen === screen && performance.now() - transition.start < LONGEST_TRANSITION_IN_MS
    ? transition
    : undefined

/** Call it at the press, before navigating: what the screen's `TimeToRender` measures counts from here. */
export const markNavigationTransitionStart = (screen: string, pressEvent?: TimedEvent) => {
  const start = getEventTime(pressEvent)
  performance.mark(screen, { startTime: start })
  transition = { screen, start, isMeasured: false }
}

/** Lets the `TimeToRender` of the same name count from the screen's first render, unless a press led here. */
export const useRunMarkerOnce = (screen: string) => {
  useState(() => {
    if (!findTransition(screen)) performance.mark(screen)
  })
}

const measureTransition = (screen: string) => {
  const current = findTransition(screen)
  if (current && !current.isMeasured) {
    performance.measure(`ui.${screen}.navigation`, { start: current.start, end: performance.now() })
    current.isMeasured = true
  }
  transition = current
}

/**
 * For the navigation container, when a screen has come to the front. The name is that of the measure:
 * "ui.Portfolio.ntbt". It ends the way to the screen and begins to count how long the app is too busy to react.
 */
export const markNavigationTotalBlockingTimeStart = (name: string) => {
  const screen = /^ui\.(.+)\.ntbt$/.exec(name)?.[1]
  if (screen) measureTransition(screen)
  startBlockingTime(name)
}
