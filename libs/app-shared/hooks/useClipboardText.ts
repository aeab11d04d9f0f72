import { useEffect, useState } from 'react'
import { appState$ } from '@veltra/platform/appState'
import { clipboardHasText as askForText, getClipboardText } from '@veltra/platform/clipboard'

/** The clipboard's text for a paste button, and whether there is one. */
export const useClipboardText = () => {
  const [clipboardHasText, setHasText] = useState(false)

  useEffect(() => {
    const look = () => void askForText().then(setHasText, () => setHasText(false))
    look()
    // What is to be pasted is mostly copied in another app.
    const subscription = appState$.subscribe(state => state === 'active' && look())
    return () => subscription.unsubscribe()
  }, [])

  return { clipboardHasText, getClipboardText }
}
