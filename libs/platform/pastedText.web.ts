let pasted = ''
const listeners = new Set<(text: string) => void>()

const tell = (text: string) => {
  pasted = text
  listeners.forEach(onText => onText(text))
}
const note = ({ clipboardData }: ClipboardEvent) => tell(clipboardData?.getData('text') ?? '')

/** Several people may use one browser. */
export const forgetPastedText = () => tell('')

/** A page that looks into the clipboard has to ask for it, so this is what the user has pasted last, anywhere in the app. */
export const watchPasteableText = (onText: (text: string) => void) => {
  if (listeners.size === 0) document.addEventListener('paste', note, { capture: true })
  listeners.add(onText)
  onText(pasted)
  return () => {
    listeners.delete(onText)
    if (listeners.size === 0) document.removeEventListener('paste', note, { capture: true })
  }
}
