import { useEffect, useState, type ReactNode } from 'react'
import { Animated, Keyboard, Modal, StyleSheet } from 'react-native'
import { isAndroid } from './os'
import { TopLayer } from './topLayer'

export type DialogWindowProps = {
  isOpen: boolean
  label?: string
  /** The id of the text that browsers read with the label. Phones read the whole window. */
  describedBy?: string
  /** For the back button and its like. */
  onCancel?: () => void
  children: ReactNode
}

const FADE_MS = 200

const ModalWindow = ({ isOpen, label, onCancel, children }: DialogWindowProps) => (
  <Modal
    transparent
    statusBarTranslucent
    visible={isOpen}
    animationType="fade"
    onRequestClose={onCancel}
    aria-label={label}
  >
    {children}
  </Modal>
)

/** iPhones open a modal window only above the first of two modal screens, so this is none. */
const FadingLayer = ({ isOpen, label, onCancel, children }: DialogWindowProps) => {
  const [opacity] = useState(() => new Animated.Value(0))
  const [isGone, setGone] = useState(true)
  if (isOpen && isGone) setGone(false)

  useEffect(() => {
    if (isOpen) Keyboard.dismiss()
    const fade = Animated.timing(opacity, {
      toValue: isOpen ? 1 : 0,
      duration: FADE_MS,
      useNativeDriver: true,
    })
    fade.start(({ finished }) => finished && setGone(!isOpen))
    return () => fade.stop()
  }, [isOpen, opacity])

  if (isGone) return null
  return (
    <TopLayer isModal>
      <Animated.View
        pointerEvents={isOpen ? 'auto' : 'none'}
        onAccessibilityEscape={onCancel}
        aria-label={label}
        style={[StyleSheet.absoluteFill, { opacity }]}
      >
        {children}
      </Animated.View>
    </TopLayer>
  )
}

/** Holds a dialog above the whole app, and fades with it. */
export const DialogWindow = isAndroid ? ModalWindow : FadingLayer
