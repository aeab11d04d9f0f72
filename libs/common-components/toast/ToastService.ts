import { createRef } from 'react'
import type { NotificationProps } from './types'

export interface ToastControllerHandle {
  add: (toast: NotificationProps) => void
  /** Closes the toast that is shown. */
  remove: () => void
  startTimer: () => void
  clearTimer: () => void
}

export const toastControllerRef = createRef<ToastControllerHandle>()

/** Reaches the mounted controller from anywhere; does nothing while there is none. */
export const ToastControllerService: ToastControllerHandle = {
  add: toast => toastControllerRef.current?.add(toast),
  remove: () => toastControllerRef.current?.remove(),
  startTimer: () => toastControllerRef.current?.startTimer(),
  clearTimer: () => toastControllerRef.current?.clearTimer(),
}

/**
 * Short notices at the top of the window, one after the other.
 *
 *   ToastService.show({ title: t('Errors.Order_Unknown_order.title'), tone: 'negative' })
 */
export const ToastService = { show: ToastControllerService.add }
