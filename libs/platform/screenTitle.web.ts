const TITLES = ':is(h1, h2, h3, h4, h5, h6, [role=heading]):not([inert] *)'
const APP_NAME = document.title

/** Screens come in parts: first their code, then what they show. */
const LOOKS_AFTER_MS = [0, 200, 600, 1500, 4000]

/** The heading that comes first of those in sight. */
export const findTitle = (root: Element) =>
  [...root.querySelectorAll<HTMLElement>(TITLES)].find(title => title.getClientRects().length > 0)

/** Looks a few times, until it answers that it has found what it looks for. Returns what ends the search. */
export const lookFor = (look: () => boolean) => {
  const timers = LOOKS_AFTER_MS.map(delay => setTimeout(() => look() && stop(), delay))
  const stop = () => timers.forEach(clearTimeout)
  return stop
}

let stopLooking: (() => void) | undefined

/** Names the page after the screen that has just opened, in the browser's tab and its history. */
export const showPageTitle = () => {
  stopLooking?.()
  document.title = APP_NAME
  stopLooking = lookFor(() => {
    const title = findTitle(document.body)?.textContent
    if (title) document.title = `${title} · ${APP_NAME}`
    return !!title
  })
}
