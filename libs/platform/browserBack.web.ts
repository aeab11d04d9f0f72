// The browser moves between the entries of its history, and tells by `popstate` once it has. The navigation writes an entry for
// each page, with an id as its state, and follows. The listeners below answer what it knows nothing of:
//
// - An order form is no page, but back closes it first. So it gets an entry above that of its page, its step. `popstate` tells
//   when that is taken back; where nothing is left to close, as after a reload, back goes on to the page before.
// - Menus and dialogs have no step. `navigate` comes before the browser moves, and can still keep it from that.
// - Flows that have ended leave entries of pages that are open anyway. `navigate` tells whether the user has moved, and
//   `currententrychange` where to. If the same page still shows a moment later, back goes on.
//
// Older browsers don't tell who moves, nor does Firefox: there back doesn't stop at a dialog, nor go on after a flow.

import { isEqual } from 'es-toolkit/predicate'
import { isCovered } from './focusTrap.web'
import { createUniqueId } from './uniqueId'

/** A step has the id of its page, and the entry of that page the mark of the step. */
type Entry = { id?: string; step?: string } | null

const readEntry = () => window.history.state as Entry

/** What closes the panels that are open, by the marks of their steps. */
const panels = new Map<string, () => boolean>()
/** The address of a page whose panel has closed by itself, while the browser takes its step back. */
let address: string | undefined

window.addEventListener('popstate', event => {
  const { id, step } = (event.state as Entry) ?? {}
  const ownAddress = address
  address = undefined
  if (!step) return
  // The page stays, so there is nothing to follow.
  event.stopImmediatePropagation()
  window.history.replaceState({ id }, '', ownAddress)
  const close = panels.get(step)
  panels.delete(step)
  if (!ownAddress && !close?.()) window.history.back()
})

/**
 * Gives a panel a step of its own. The handler closes it, and answers false where the press is meant for the page. Returns what
 * takes the step back once the panel has closed by itself.
 */
export const onBrowserBack = (handler: () => boolean) => {
  const step = createUniqueId()
  let page: string | undefined
  const open = () => {
    // The browser would take the new step back in place of the last one.
    if (address) return void (opening = setTimeout(open))
    page = readEntry()?.id
    panels.set(step, handler)
    window.history.replaceState({ id: page, step }, '')
    window.history.pushState({ id: page }, '')
  }
  // A page that opens together with its panel has its entry a moment from now.
  let opening = setTimeout(open)
  return () => {
    clearTimeout(opening)
    // By then the page has written down where it leads, as it may show another market. Below other pages the step stays.
    setTimeout(() => {
      if (!panels.delete(step) || readEntry()?.id !== page) return
      address = window.location.href
      window.history.back()
    })
  }
}

window.navigation?.addEventListener('navigate', event => {
  if (event.navigationType !== 'traverse' || !event.userInitiated || !isCovered()) return
  event.preventDefault()
  document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }))
})

/** Whether this very moment the screens change because the user has pressed the browser's back or forward button. */
export const isBrowserMoving = () => window.event?.type === 'popstate'

interface Shown {
  /** Another one whenever the pages have changed. */
  readonly state: unknown
  readonly page: unknown
}

/** Lets a press on back go on past the pages that flows have left, and that show what is open anyway. */
export const passOverRepeats = (read: () => Shown) => {
  const { navigation } = window
  let isPress = false
  let leadsOn = false
  const begin = ({ userInitiated }: NavigateEvent) => {
    isPress = userInitiated || leadsOn
    leadsOn = false
  }
  const end = ({ navigationType, from }: NavigationCurrentEntryChangeEvent) => {
    const isBack = navigationType === 'traverse' && from.index > (navigation?.currentEntry?.index ?? 0)
    // Where a step is taken back, its page stays, and may change as the panel closes.
    if (!isBack || !isPress || readEntry()?.step) return
    const last = read()
    setTimeout(() => {
      const { state, page } = read()
      if (!navigation?.canGoBack || state === last.state || !isEqual(page, last.page)) return
      // Each flow may have left one.
      leadsOn = true
      window.history.back()
    })
  }
  navigation?.addEventListener('navigate', begin)
  navigation?.addEventListener('currententrychange', end)
  return () => {
    navigation?.removeEventListener('navigate', begin)
    navigation?.removeEventListener('currententrychange', end)
  }
}
