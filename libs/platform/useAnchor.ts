import { useEffect, useState, type RefObject } from 'react'
import { Dimensions, type LayoutRectangle, type View } from 'react-native'
import { measureFrame } from './measureFrame'
import { whenDrawn } from './whenDrawn'

const NOWHERE: LayoutRectangle = { x: 0, y: 0, width: 0, height: 0 }

/** Until panels have glided to where they lie in the new window. */
const SETTLED_AFTER_MS = 400

/** Where something opens beside a view. Its frame follows when the window changes its size, or the phone is turned. */
export const useAnchor = (view: RefObject<View | null>) => {
  const [frame, setFrame] = useState(NOWHERE)
  const [isOpen, setOpen] = useState(false)

  useEffect(() => {
    if (!isOpen) return undefined
    let timer: ReturnType<typeof setTimeout> | undefined
    const follow = () => measureFrame(view.current, setFrame)
    const subscription = Dimensions.addEventListener('change', () => {
      void whenDrawn().then(follow)
      clearTimeout(timer)
      timer = setTimeout(follow, SETTLED_AFTER_MS)
    })
    return () => {
      clearTimeout(timer)
      subscription.remove()
    }
  }, [isOpen, view])

  const open = () =>
    measureFrame(view.current, measured => {
      setFrame(measured)
      setOpen(true)
    })
  return { frame, isOpen, open, close: () => setOpen(false) }
}
