import { useEffect, useImperativeHandle, useRef } from 'react'
import { skip } from 'rxjs'
import { getSession } from '@veltra/framework/session'
import { areNoticesHeld, areNoticesHeld$ } from '@veltra/navigation/heldNotices'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { useEffectOnce } from '../hooks/useEffectOnce'
import {
  takeEarlyToasts,
  ToastControllerService,
  toastControllerRef,
  type WaitingToast,
} from './ToastService'
import type { NotificationProps } from './types'
import { useTimeout } from './useTimeout'
import { getAllRefs, getRef, subscribeToRemovals, type ToastViewRef } from './views'

export const DEFAULT_TIMEOUT = 3000

const useToastQueue = () => {
  const toasts = useRef<readonly WaitingToast[]>([])
  const shownBy = useRef<ToastViewRef>(undefined)
  const isClosing = useRef(false)
  const { startTimer, clearTimer } = useTimeout(ToastControllerService.remove, DEFAULT_TIMEOUT)

  const showFirst = () => {
    // What still waits from an earlier session may tell the next user of the last one's money.
    toasts.current = toasts.current.filter(({ session }) => session === getSession())
    const [first] = toasts.current
    if (!first || areNoticesHeld()) return
    shownBy.current = getRef()
    // The view starts the time, as its code may come late.
    if (shownBy.current?.current) return shownBy.current.current.show(first.toast)
    console.warn('No handlers found. Make sure to have <Toast.Root /> component in your component tree.')
    startTimer()
  }

  const dropFirst = () => {
    const [dropped, ...rest] = toasts.current
    toasts.current = rest
    isClosing.current = false
    showFirst()
    dropped?.toast.onDismiss?.()
  }

  const add = (toast: NotificationProps) => {
    toasts.current = [...toasts.current, { toast, session: getSession() }]
    if (toasts.current.length === 1) showFirst()
  }

  const remove = () => {
    if (isClosing.current || toasts.current.length === 0) return
    isClosing.current = true
    clearTimer()
    getAllRefs().forEach(ref => ref !== shownBy.current && ref.current?.hide())
    if (shownBy.current?.current) shownBy.current.current.hide(dropFirst)
    else dropFirst()
  }

  const takeBack = (about: string) => {
    const [first, ...waiting] = toasts.current
    const taken = waiting.filter(({ toast }) => toast.about === about)
    toasts.current = toasts.current.filter(waitingToast => !taken.includes(waitingToast))
    taken.forEach(({ toast }) => toast.onDismiss?.())
    if (first?.toast.about === about) remove()
  }

  /** A modal screen takes its toast along: one that was still to be read moves to the view below. */
  const handleRemoval = (removed: ToastViewRef) => {
    if (removed !== shownBy.current) return
    if (isClosing.current) dropFirst()
    else showFirst()
  }

  /** Takes away the toast that is shown, and shows it anew once it may be pressed. */
  const handleHold = (isHeld: boolean) => {
    if (isClosing.current) return
    if (!isHeld) return showFirst()
    clearTimer()
    shownBy.current?.current?.hide()
  }

  return { add, takeBack, remove, startTimer, clearTimer, handleRemoval, handleHold }
}

/** Keeps the toasts that wait. Mounted once; draws nothing. */
export const ToastController = () => {
  const { handleRemoval, handleHold, ...handle } = useToastQueue()
  useImperativeHandle(toastControllerRef, () => handle)
  useEffect(() => subscribeToRemovals(handleRemoval))
  const followHold = useEffectEvent(handleHold)
  useEffect(() => {
    const subscription = areNoticesHeld$.pipe(skip(1)).subscribe(isHeld => followHold(isHeld))
    return () => subscription.unsubscribe()
  }, [])
  useEffectOnce(() =>
    takeEarlyToasts().forEach(({ toast, session }) => session === getSession() && handle.add(toast)),
  )
  return null
}
