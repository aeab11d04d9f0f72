/** Whether the server gives out other scripts than this page began with. */
const isOutdated = async () => {
  const answer = await fetch('/', { cache: 'no-store' })
  if (!answer.ok) return false
  const page = await answer.text()
  return [...document.scripts].some(({ src }) => src !== '' && !page.includes(new URL(src).pathname))
}

/** A release takes the code away that a page from before it hasn't loaded yet: begin anew with the present one. */
export const renewIfOutdated = async () => {
  if (await isOutdated().catch(() => false)) location.reload()
}
