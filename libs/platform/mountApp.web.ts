import type { ComponentType } from 'react'
import { AppRegistry } from 'react-native'

// Lets `import()` load parts of the web bundle. Written as an import, its sources would be type-checked with the app's.
require('expo/src/async-require')

const bundle = globalThis as {
  __loadBundleAsync?: (path: string) => Promise<void>
  /** What several parts share, and these parts; the build names them. */
  __sharedScript?: { path?: string; users: readonly string[] }
}
const { __loadBundleAsync: load, __sharedScript: shared } = bundle
if (load && shared?.path) {
  const { path: sharedPath, users } = shared
  // One after the other: a part that ran without what it shares could never run again.
  bundle.__loadBundleAsync = async path => {
    if (users.includes(path)) await load(sharedPath)
    await load(path)
  }
}

/** A browser starts nothing by itself. */
export const mountApp = (name: string, _Root: ComponentType) =>
  AppRegistry.runApplication(name, { rootTag: document.getElementById('root') })
