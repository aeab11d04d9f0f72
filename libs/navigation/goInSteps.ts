import type { createNavigationContainerRef } from '@react-navigation/native'
import { takeNextStep } from './nextStep'

export interface Steps {
  navigator: ReturnType<typeof createNavigationContainerRef>
  /** Of the screen that will open. */
  name: string
  go: () => void
  /** The same, once the screen that asks for it may be gone. */
  goLater: () => void
}

type Navigator = Steps['navigator']

// Phones have no history beside that of the screens.

/** Closes screens before others open, for which `navigate` works although its screen may be gone. */
export const goInTurn = (_navigator: Navigator, close: () => void, open: () => void) => {
  close()
  takeNextStep(open)
}

export const goInSteps = ({ go }: Steps) => go()
