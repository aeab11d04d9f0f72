import { useEffect, useState, type ReactNode } from 'react'
import { Animated, Modal, useWindowDimensions } from 'react-native'

export type MenuModalProps = { children: ReactNode; labelledBy: string; onClose: () => void }

/**
 * Lies over everything. It goes at once: a choice may open a dialog, which iPhones don't show while another one is on
 * its way out.
 */
export const MenuModal = ({ children, onClose }: MenuModalProps) => {
  const [opacity] = useState(() => new Animated.Value(0))
  const { width, height } = useWindowDimensions()
  useEffect(() => {
    Animated.timing(opacity, { toValue: 1, duration: 120, useNativeDriver: true }).start()
  }, [opacity])
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      // iPhones would turn a chart upright that is held sideways.
      supportedOrientations={width > height ? ['landscape'] : ['portrait']}
      onRequestClose={onClose}
    >
      <Animated.View style={{ flex: 1, opacity }} onAccessibilityEscape={onClose}>
        {children}
      </Animated.View>
    </Modal>
  )
}
