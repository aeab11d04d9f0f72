const TITLES = ':is(h1, h2, h3, h4, h5, h6, [role=heading]):not([inert] *)'
const APP_NAME = document.title

/** Screens come in parts: first their code, then what they show. */
const LOOKS_AFTER_MS = [0, 200, 600, 1500, 4000]

const findTitles = (root: Element) =>
  [...root.querySelectorAll<HTMLElement>(TITLES)].filter(title => title.getClientRects().length > 0)

/** The heading that comes first of those in sight. */
export const findTitle = (root: Element) => findTitles(root)[0]

/** "25.00 DOT", "5 BTC", "$5", "5 €" */
const AMOUNT = /\d[.,٫]\d|\p{Sc}\s?\d|\d\s?\p{Sc}|\d\s[A-Z]{2,}/u

/** Browsers keep the names of pages in their history, where nobody should read what the user owns. */
export const findPageName = (root: Element) =>
  findTitles(root)
    .map(({ textContent }) => textContent)
    .find(text => text && !AMOUNT.test(text))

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
    const title = findPageName(document.body)
    if (title) document.title = `${title} · ${APP_NAME}`
    return !!title
  })
}
