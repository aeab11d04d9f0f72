import type { Observable } from 'rxjs'

export type DialogButton = {
  text: string
  style?: 'default' | 'cancel' | 'destructive'
  /** Moves money: it can be pressed once it could be read. */
  isBinding?: boolean
  onPress?: () => void
}

type DialogTexts = {
  title: string
  message?: string
}

export type DialogRequest = DialogTexts & {
  /** Take the place of the first texts as more becomes known, and leave the answer to the user. */
  laterTexts?: Observable<DialogTexts>
  /** One that says "OK" in the user's language when none are given. */
  buttons?: readonly DialogButton[]
  /**
   * Lets a press beside the dialog, Escape or the back button close it. Without it the last two press its cancel button, or
   * its only one.
   */
  cancelable?: boolean
  /** Adds a field, which has the focus, and gets what is in it with each change; `isDone` with the Enter key. */
  onType?: (text: string, isDone: boolean) => void
  /** Closes the dialog without a button, once what it tells is no longer true. */
  until?: Promise<unknown>
}

export type OpenDialog = DialogTexts & {
  id: number
  /** None where the host has to add one. */
  buttons: readonly DialogButton[]
  onType?: DialogRequest['onType']
  press: (button: DialogButton) => void
  /** For a press beside the dialog. */
  cancel: () => void
  /** For Escape, the back button and their like. */
  escape: () => void
}

let queue: readonly OpenDialog[] = []
let lastId = 0
const listeners = new Set<() => void>()

const setQueue = (next: readonly OpenDialog[]) => {
  queue = next
  listeners.forEach(listener => listener())
}

export const getCurrentDialog = () => queue[0]

export const subscribeToDialogs = (listener: () => void) => {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

/**
 * Shows a dialog, after those that are open already. Resolves with the pressed button, or with nothing when the
 * user closed it without one.
 */
export const showDialog = ({
  title,
  message,
  laterTexts,
  buttons,
  cancelable,
  onType,
  until,
}: DialogRequest) =>
  new Promise<DialogButton | undefined>(resolve => {
    const id = ++lastId
    const close = (button?: DialogButton) => {
      // A second press can arrive while the dialog fades.
      if (!queue.some(dialog => dialog.id === id)) return
      following?.unsubscribe()
      setQueue(queue.filter(dialog => dialog.id !== id))
      resolve(button)
      button?.onPress?.()
    }
    const dialog: OpenDialog = {
      id,
      title,
      message,
      buttons: buttons ?? [],
      onType,
      press: close,
      cancel: () => cancelable && close(),
      escape: () => {
        const cancel = buttons?.find(({ style }) => style === 'cancel')
        const hasChoice = buttons !== undefined && buttons.length > 1
        if (cancelable) close()
        else if (cancel || !hasChoice) close(cancel ?? buttons?.[0])
      },
    }
    setQueue([...queue, dialog])
    const following = laterTexts?.subscribe(texts =>
      setQueue(queue.map(other => (other.id === id ? { ...other, ...texts } : other))),
    )
    void until?.then(() => close())
  })
