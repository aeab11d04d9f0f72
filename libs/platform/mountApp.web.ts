import type { ComponentType } from 'react'
import { AppRegistry } from 'react-native'

// Lets `import()` load parts of the web bundle. Written as an import, its sources would be type-checked with the app's.
require('expo/src/async-require')

/** A browser starts nothing by itself. */
export const mountApp = (name: string, _Root: ComponentType) =>
  AppRegistry.runApplication(name, { rootTag: document.getElementById('root') })
