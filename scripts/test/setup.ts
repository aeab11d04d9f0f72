import { cleanup, configure } from '@testing-library/react'
import { deserialize, serialize } from '@ungap/structured-clone'
import { afterEach } from 'vitest'
import { PATIENCE_IN_MS } from './patience'

afterEach(cleanup)

configure({ asyncUtilTimeout: PATIENCE_IN_MS })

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
