import { appState$ } from './appState'
import { clipboardHasText, getClipboardText } from './clipboard'

/** Calls with what can be pasted now, and again when the user comes back from an app where they have copied something. */
export const watchPasteableText = (onText: (text: string) => void) => {
  const look = async () => onText((await clipboardHasText()) ? await getClipboardText() : '')
  const tryToLook = () => void look().catch(() => onText(''))
  tryToLook()
  const subscription = appState$.subscribe(state => state === 'active' && tryToLook())
  return () => subscription.unsubscribe()
}
