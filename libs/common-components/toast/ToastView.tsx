import { useEffect, useImperativeHandle, useState, type ComponentType, type Ref } from 'react'
import { TopLayer } from '@veltra/platform/topLayer'
import type { FloatingToastProps } from './FloatingToast'
import type { NotificationProps } from './types'
import type { ToastViewHandle } from './views'

export type ToastViewProps = {
  /** Lies over the whole window, not over one modal screen. */
  root?: boolean
  ref?: Ref<ToastViewHandle>
}

type Shown = { toast: NotificationProps; layer: number; isOpen: boolean; followUp?: () => void }

let lastLayer = 0

const PRELOAD_DELAY_MS = 5000
const RETRY_DELAY_MS = 2000

// Reanimated and Gesture Handler are too large for the start of a browser.
const loadFloatingToast = async () => (await import('./FloatingToast')).FloatingToast

/** One place for toasts. It draws what it is told to show. */
export const ToastView = ({ root = false, ref }: ToastViewProps) => {
  const [FloatingToast, setFloatingToast] = useState<ComponentType<FloatingToastProps>>()
  const [shown, setShown] = useState<Shown>()
  const isNeeded = shown !== undefined

  useEffect(() => {
    let timeout: ReturnType<typeof setTimeout> | undefined
    const loadIn = (delay: number) => {
      timeout = setTimeout(
        () => loadFloatingToast().then(loaded => setFloatingToast(() => loaded), retry),
        delay,
      )
    }
    // Without a connection. What there is to tell is told late rather than never.
    const retry = () => isNeeded && timeout && loadIn(RETRY_DELAY_MS)
    loadIn(isNeeded ? 0 : PRELOAD_DELAY_MS)
    return () => {
      clearTimeout(timeout)
      timeout = undefined
    }
  }, [isNeeded])

  useImperativeHandle(ref, () => ({
    show: toast => setShown({ toast, layer: (lastLayer += 1), isOpen: true }),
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

  if (!shown || !FloatingToast) return null
  const toast = <FloatingToast toast={shown.toast} isOpen={shown.isOpen} onHidden={handleHidden} />
  // Made anew for each toast, so that it lies above the modal screens that have opened since the last one.
  return root ? <TopLayer key={shown.layer}>{toast}</TopLayer> : toast
}
