import type { RefObject } from 'react'
import type { NotificationProps } from './types'

/** One place where toasts can appear: the app's own, and one in each modal screen that would cover it. */
export interface ToastViewHandle {
  /** Starts the controller's timer once the toast can be read. */
  show: (toast: NotificationProps) => void
  /** Calls back once nothing is to be seen any more. */
  hide: (followUp?: () => void) => void
}

export type ToastViewRef = RefObject<ToastViewHandle | null>

let refs: readonly ToastViewRef[] = []
const listeners = new Set<(removed: ToastViewRef) => void>()

export const addNewRef = (ref: ToastViewRef) => {
  refs = [...refs, ref]
}

export const removeOldRef = (ref: ToastViewRef) => {
  refs = refs.filter(other => other !== ref)
  listeners.forEach(listener => listener(ref))
}

export const getAllRefs = () => refs

/** The latest lies on top of the others. */
export const getRef = () => refs.at(-1)

export const subscribeToRemovals = (listener: (removed: ToastViewRef) => void) => {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}
