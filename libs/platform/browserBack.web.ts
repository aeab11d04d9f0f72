import { isEqual } from 'es-toolkit/predicate'
import { isCovered } from './focusTrap.web'
import { createUniqueId } from './uniqueId'

/** Pages have an id each; a step has that of its page. */
type Entry = { id?: string; below?: string } | null

const readPage = () => (window.history.state as Entry)?.id

/** The steps that were given since the app was loaded. Nobody waits for those from before. */
const marks = new Set<string>()
let lastPage = readPage()

/** A page whose step is being taken back, and where it leads by now. */
let moved: { page?: string; address: string } | undefined
/** The browser is still taking a step back, and would take a new one along. */
let isLeaving = false

// A press that would take back such a step does nothing that anybody sees, so it goes on to the page before.
window.addEventListener('popstate', event => {
  isLeaving = false
  const { id, below } = (event.state as Entry) ?? {}
  const own = moved
  moved = undefined
  if (own && id === own.page) {
    // The navigation would lead back to what the page showed before.
    event.stopImmediatePropagation()
    return window.history.replaceState(event.state, '', own.address)
  }
  const isLeftOver = below !== undefined && !marks.has(below)
  if (isLeftOver && id === lastPage) {
    // The navigation would still be at work on this move when the next one comes.
    event.stopImmediatePropagation()
    window.history.back()
  } else if (isLeftOver) window.history.replaceState({ id }, '')
  lastPage = id
})

// Menus and dialogs lie over all pages: back closes them as Escape does, and leads nowhere. Older browsers don't tell in time.
window.navigation?.addEventListener('navigate', event => {
  if (event.navigationType !== 'traverse' || !event.userInitiated || !isCovered()) return
  event.preventDefault()
  document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }))
})

/** The entry to which the app itself moves. Older browsers don't tell, and it is mostly the user who does. */
let ownTarget: string | undefined
window.navigation?.addEventListener('navigate', ({ userInitiated, destination }) => {
  ownTarget = userInitiated ? undefined : destination.key
})
const isOwnMove = () => !!ownTarget && ownTarget === window.navigation?.currentEntry?.key

/**
 * Gives the browser's back button a step of its own to take back, before that of the page, and runs the handler when the user
 * does. Returns what ends it, and takes the step back if the user hasn't.
 */
export const onBrowserBack = (handler: () => void) => {
  const mark = createUniqueId()
  marks.add(mark)
  let page: string | undefined
  let address: string | undefined
  let isOpen = false
  /** The step itself can't be marked: a page writes its entry anew whenever it changes. */
  const isBelowStep = (entry: Entry) => entry?.below === mark

  /** The page may lead elsewhere by now, as from one market to another. */
  const leaveStep = () => {
    if (window.location.href !== address) moved = { page, address: window.location.href }
    isLeaving = true
    window.history.back()
  }
  const leaveStepLater = () =>
    void setTimeout(() => readPage() === page && !isBelowStep(window.history.state as Entry) && leaveStep())

  const handlePop = (event: PopStateEvent) => {
    // Otherwise a page was closed that lay above.
    if (!isOpen || !isBelowStep(event.state as Entry)) return
    isOpen = false
    if (!isOwnMove()) return handler()
    // The app leaves the page itself, and knows nothing of the step above it.
    event.stopImmediatePropagation()
    window.history.back()
  }
  const open = () => {
    if (isLeaving) return void (opening = setTimeout(open))
    const entry = window.history.state as Entry
    page = entry?.id
    window.history.replaceState({ ...entry, below: mark }, '')
    window.history.pushState({ id: page }, '')
    address = window.location.href
    isOpen = true
    window.addEventListener('popstate', handlePop)
  }
  // A page that opens together with this step gets its own entry in the history first, a moment from now.
  let opening = setTimeout(open)
  return () => {
    clearTimeout(opening)
    window.removeEventListener('popstate', handlePop)
    if (!isOpen) return
    isOpen = false
    // By then the page has written down where it leads.
    setTimeout(() => {
      if (readPage() === page) leaveStep()
      // The step goes once the pages above it are closed.
      else window.addEventListener('popstate', leaveStepLater, { once: true })
    })
  }
}

/** Whether this very moment the screens change because the user has pressed the browser's back or forward button. */
export const isBrowserMoving = () => window.event?.type === 'popstate'

interface Shown {
  /** Another one whenever the pages have changed. */
  readonly state: unknown
  readonly page: unknown
}

/**
 * Flows that have ended can leave pages in the history that show what is open anyway. A press that leads back to one does
 * nothing that anybody sees, so it goes on to the page before. Older browsers don't tell which way a press leads.
 */
export const passOverRepeats = (read: () => Shown) => {
  const { navigation } = window
  let here = readPage()
  let isPress = false
  let leadsOn = false
  const begin = ({ userInitiated }: NavigateEvent) => {
    isPress = userInitiated || leadsOn
    leadsOn = false
  }
  const end = ({ navigationType, from }: NavigationCurrentEntryChangeEvent) => {
    const left = here
    here = readPage()
    const isBack = navigationType === 'traverse' && from.index > (navigation?.currentEntry?.index ?? 0)
    if (!isBack || !isPress || here === left) return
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
