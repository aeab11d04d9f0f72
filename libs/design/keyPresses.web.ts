const CHECKED_BY_SPACE = '[role=checkbox], [role=radio], [role^=menuitem]'
const LINK = '[role=link]:not([href])'

const press = (event: KeyboardEvent, pressed: string) => {
  if (event.defaultPrevented || !(event.target instanceof HTMLElement) || !event.target.matches(pressed))
    return
  event.preventDefault()
  event.target.click()
}

// Browsers press by keys only what is a button or has an address of its own.
document.addEventListener('keydown', event => {
  if (event.key === ' ') press(event, CHECKED_BY_SPACE)
})

// Touchables keep Enter to themselves. One that is held must not press what the link has opened as well.
document.addEventListener(
  'keydown',
  event => {
    if (event.key === 'Enter' && !event.repeat) press(event, LINK)
  },
  { capture: true },
)
