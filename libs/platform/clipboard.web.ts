/** Empty when the user doesn't let the page read the clipboard. */
export const getClipboardText = async () => {
  try {
    return await navigator.clipboard.readText()
  } catch {
    return ''
  }
}

/** Looking would make the browser ask for permission, so a paste is offered wherever reading is possible. */
export const clipboardHasText = async () => Boolean(navigator.clipboard?.readText)

// Pages that are not served safely, such as from another machine of the network, have no clipboard object, and others may be
// refused it.
const copyBySelection = (text: string) => {
  const field = document.createElement('textarea')
  field.value = text
  field.style.position = 'fixed'
  field.style.opacity = '0'
  document.body.append(field)
  field.select()
  const isCopied = document.execCommand('copy')
  field.remove()
  if (!isCopied) throw new Error('The browser does not allow copying')
}

export const setClipboardText = async (text: string) => {
  try {
    await navigator.clipboard.writeText(text)
  } catch {
    copyBySelection(text)
  }
}
