import type { ComponentType } from 'react'
import { AppRegistry } from 'react-native'

// Lets `import()` load parts of the web bundle. Written as an import, its sources would be type-checked with the app's.
require('expo/src/async-require')

const bundle = globalThis as {
  __loadBundleAsync?: (path: string) => Promise<void>
  /** What the parts share; the build names it. */
  __sharedScript?: string
}
const { __loadBundleAsync: load, __sharedScript: sharedScript } = bundle
if (load && sharedScript) {
  // One after the other: a part that ran without what it shares could never run again.
  bundle.__loadBundleAsync = async path => {
    await load(sharedScript)
    await load(path)
  }
}

/** A browser starts nothing by itself. */
export const mountApp = (name: string, _Root: ComponentType) =>
  AppRegistry.runApplication(name, { rootTag: document.getElementById('root') })
