import type { ComponentType } from 'react'
import { AppRegistry } from 'react-native'

/** The native projects that are generated for the phones start the component "main". */
export const mountApp = (_name: string, Root: ComponentType) =>
  AppRegistry.registerComponent('main', () => Root)
