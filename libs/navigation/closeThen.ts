import { whenDrawn } from '@veltra/platform/whenDrawn'
import { navigatorRef } from './navigationService'
import { takeNextStep } from './nextStep'

const SCREEN_CLOSES_IN_MS = 300
/** An iPhone takes what of its own it opens over a sheet that still slides away along with that, or never shows it. */
export const SHEET_IS_GONE_IN_MS = 700

/** The screen above all others, or the stack that holds it. */
const getFront = () => navigatorRef.getRootState()?.routes.at(-1)?.key

/** Closes screens, and then takes the next step from what lies below, unless something else has opened meanwhile. */
export const closeThen = (close: () => void, next: () => void, closesInMs = SCREEN_CLOSES_IN_MS) => {
  close()
  const below = getFront()
  const goOn = () => getFront() === below && takeNextStep(next)
  void whenDrawn().then(() => setTimeout(goOn, closesInMs))
}
