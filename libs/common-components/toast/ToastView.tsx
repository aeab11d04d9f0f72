import { useEffect, useImperativeHandle, useState, type ComponentType, type Ref } from 'react'
import type { FloatingToastProps } from './FloatingToast'
import type { NotificationProps } from './types'
import type { ToastViewHandle } from './views'

export type ToastViewProps = {
  /** Lies over the whole window, not over one modal screen. */
  root?: boolean
  ref?: Ref<ToastViewHandle>
}

type Shown = { toast: NotificationProps; isOpen: boolean; followUp?: () => void }

const PRELOAD_DELAY_MS = 5000

// Reanimated and Gesture Handler are too large for the start of a browser.
const loadFloatingToast = async () => (await import('./FloatingToast')).FloatingToast

/** One place for toasts. It draws what it is told to show. */
export const ToastView = ({ root = false, ref }: ToastViewProps) => {
  const [FloatingToast, setFloatingToast] = useState<ComponentType<FloatingToastProps>>()
  const [shown, setShown] = useState<Shown>()
  const isNeeded = shown !== undefined

  useEffect(() => {
    const load = () =>
      loadFloatingToast().then(
        loaded => setFloatingToast(() => loaded),
        // Without a connection. The next toast tries again.
        () => undefined,
      )
    const timeout = setTimeout(load, isNeeded ? 0 : PRELOAD_DELAY_MS)
    return () => clearTimeout(timeout)
  }, [isNeeded])

  useImperativeHandle(ref, () => ({
    show: toast => setShown({ toast, isOpen: true }),
    hide: followUp => {
      if (shown && FloatingToast) setShown({ ...shown, isOpen: false, followUp })
      else {
        setShown(undefined)
        followUp?.()
      }
    },
  }))

  const handleHidden = () => {
    setShown(undefined)
    shown?.followUp?.()
  }

  return (
    shown &&
    FloatingToast && (
      <FloatingToast toast={shown.toast} isOpen={shown.isOpen} isRoot={root} onHidden={handleHidden} />
    )
  )
}
