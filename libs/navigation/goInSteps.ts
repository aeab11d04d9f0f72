import type { createNavigationContainerRef } from '@react-navigation/native'

export interface Steps {
  navigator: ReturnType<typeof createNavigationContainerRef>
  /** Of the screen that will open. */
  name: string
  go: () => void
  /** The same, once the screen that asks for it may be gone. */
  goLater: () => void
}

/** Phones have no history beside that of the screens. */
export const goInSteps = ({ go }: Steps) => go()
