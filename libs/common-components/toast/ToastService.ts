import { createRef } from 'react'
import { getSession } from '@veltra/framework/session'
import type { NotificationProps } from './types'

export interface ToastControllerHandle {
  add: (toast: NotificationProps) => void
  /** Closes all toasts about this, those too that still wait. */
  takeBack: (about: string) => void
  /** Closes the toast that is shown. */
  remove: () => void
  startTimer: () => void
  clearTimer: () => void
}

export const toastControllerRef = createRef<ToastControllerHandle>()

export interface WaitingToast {
  toast: NotificationProps
  session: number
}

/** The controller is mounted after the first screen, while the effects may have something to tell already. */
let early: WaitingToast[] = []

export const takeEarlyToasts = () => {
  const taken = early
  early = []
  return taken
}

/** Reaches the controller from anywhere. Toasts from before it is mounted wait for it. */
export const ToastControllerService: ToastControllerHandle = {
  add: toast => {
    if (toastControllerRef.current) toastControllerRef.current.add(toast)
    else early.push({ toast, session: getSession() })
  },
  takeBack: about => {
    early = early.filter(({ toast }) => toast.about !== about)
    toastControllerRef.current?.takeBack(about)
  },
  remove: () => toastControllerRef.current?.remove(),
  startTimer: () => toastControllerRef.current?.startTimer(),
  clearTimer: () => toastControllerRef.current?.clearTimer(),
}

/**
 * Short notices at the top of the window, one after the other.
 *
 *   ToastService.show({ title: t('Errors.Order_Unknown_order.title'), tone: 'negative' })
 *
 * One that tells of a refusal says what it is `about`, and is taken back when the same is tried again: by itself for an
 * action, such as `about: transferFunds.type`, and else by `takeBack`.
 */
export const ToastService = { show: ToastControllerService.add, takeBack: ToastControllerService.takeBack }
