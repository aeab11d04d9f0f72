import type { ComponentType } from 'react'
import { flushSync } from 'react-dom'
import { AppRegistry } from 'react-native'

// Lets `import()` load parts of the web bundle. Written as an import, its sources would be type-checked with the app's.
require('expo/src/async-require')

const bundle = globalThis as {
  __loadBundleAsync?: (path: string) => Promise<void>
  /** The scripts that a part has in common with others, by the part's path; the build writes them down. */
  __sharedScripts?: Readonly<Record<string, readonly string[]>>
}
const { __loadBundleAsync: load, __sharedScripts: sharedScripts } = bundle
if (load && sharedScripts) {
  bundle.__loadBundleAsync = async path => {
    // A part that ran without what it shares could never run again.
    await Promise.all((sharedScripts[path] ?? []).map(load))
    await load(path)
  }
}

/** A browser starts nothing by itself. It draws at once: a pause would only go into a frame that shows nothing yet. */
export const mountApp = (name: string, _Root: ComponentType) =>
  flushSync(() => AppRegistry.runApplication(name, { rootTag: document.getElementById('root') }))
