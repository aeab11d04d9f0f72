import { useIsFocused } from '@react-navigation/native'
import { useLayoutEffect, useRef } from 'react'
import { ToastController } from './ToastController'
import { ToastView } from './ToastView'
import { addNewRef, removeOldRef, type ToastViewHandle } from './views'

export const ToastComponent = ({ root }: { root: boolean }) => {
  const view = useRef<ToastViewHandle>(null)
  // Before the controller takes any toast.
  useLayoutEffect(() => {
    addNewRef(view)
    return () => removeOldRef(view)
  }, [])
  return <ToastView ref={view} root={root} />
}

const Root = () => <ToastComponent root />

/** Nobody would see a toast in a screen that another one covers. */
const Modal = () => useIsFocused() && <ToastComponent root={false} />

/**
 * `Root` and `Controller` are mounted once, at the app's root. Each modal screen, which would cover that root, ends
 * with a `Modal` of its own.
 */
export const Toast = {
  Root,
  Modal,
  FullScreenModal: Root,
  Controller: ToastController,
}
