import type { ComponentType } from 'react'
import { flushSync } from 'react-dom'
import { AppRegistry } from 'react-native'

/** A browser starts nothing by itself. It draws at once: a pause would only go into a frame that shows nothing yet. */
export const mountApp = (name: string, _Root: ComponentType) =>
  flushSync(() => AppRegistry.runApplication(name, { rootTag: document.getElementById('root') }))
