import type { ComponentType } from 'react'
import { AppRegistry } from 'react-native'

/** A browser starts nothing by itself. */
export const mountApp = (name: string, _Root: ComponentType) =>
  AppRegistry.runApplication(name, { rootTag: document.getElementById('root') })
