import { act, cleanup, configure, getConfig } from '@testing-library/react'
import { deserialize, serialize } from '@ungap/structured-clone'
import { createRoot } from 'react-dom/client'
import { afterEach } from 'vitest'
import { PATIENCE_IN_MS } from './patience'

afterEach(cleanup)

const elsewhere = createRoot(document.createElement('div'))
const { asyncWrapper } = getConfig()

configure({
  asyncUtilTimeout: PATIENCE_IN_MS,
  // On a busy machine a test finds what has just been drawn before its effects have run, and acts sooner than any user could.
  // React runs them before it draws anything else.
  asyncWrapper: async wait => {
    const found = await asyncWrapper(wait)
    act(() => elsewhere.render(null))
    return found
  },
})

// Each file runs in a realm of its own. Node's versions of these make objects of another realm, whose constructors
// differ, and with them nothing equals anything.
window.structuredClone = value => deserialize(serialize(value))
Response.prototype.json = async function (this: Response) {
  return JSON.parse(await this.text())
}

// What jsdom lacks and the libraries ask for at once.
window.matchMedia ??= query =>
  Object.assign(new EventTarget(), {
    matches: false,
    media: query,
    onchange: null,
    addListener() {},
    removeListener() {},
  })

window.ResizeObserver ??= class {
  observe() {}
  unobserve() {}
  disconnect() {}
}

performance.mark ??= () => ({}) as PerformanceMark
