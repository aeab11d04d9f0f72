import type { createNavigationContainerRef } from '@react-navigation/native'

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

/** Closes screens before others open. */
export const goInTurn = (_navigator: Navigator, close: () => void, open: () => void) => {
  close()
  open()
}

export const goInSteps = ({ go }: Steps) => go()
