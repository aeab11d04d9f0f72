import { useState, type ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { Modal, StyleSheet, View } from 'react-native'
import { Foundation } from '@veltra/design/Foundation'
import { useTheme } from '@veltra/design/theme'
import { Pressable } from '@veltra/platform/Pressable'
import { usePressBeside } from '@veltra/platform/pressBeside'
import { OverlayTapDrop } from '@veltra/platform/secondTap'
import { useWindowInsets } from '@veltra/platform/windowInsets'
import { FadeInOut } from '../fade-in-out'
import { useLingering } from '../fade-in-out/useLingering'

const { borderRadius, color, spacing } = Foundation

const BACKGROUND = { light: color.grey[50], dark: color.grey[1000] }
const FADE_MS = 150
const GAP = 10

export type TooltipProps = {
  isOpen: boolean
  /** Of what it explains, in points from the top of the window. */
  anchorTop: number
  /** Places its top this far below that of the anchor, instead of its end above it. */
  offset?: number
  side?: 'left' | 'right'
  accessibilityLabel?: string
  onClose: () => void
  children: ReactNode
}

/** A box over the screen, which the next press closes. */
export const Tooltip = ({ isOpen, onClose, accessibilityLabel, ...props }: TooltipProps) => {
  const { t } = useTranslation()
  usePressBeside(isOpen ? onClose : undefined)
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      visible={useLingering(isOpen, FADE_MS)}
      onRequestClose={onClose}
      aria-label={accessibilityLabel}
    >
      <Pressable
        style={StyleSheet.absoluteFill}
        onPress={onClose}
        accessibilityRole="button"
        accessibilityLabel={t('Shared.close')}
      />
      <TooltipBox isOpen={isOpen} {...props} />
      <OverlayTapDrop />
    </Modal>
  )
}

const TooltipBox = ({
  isOpen,
  anchorTop,
  offset,
  side = 'left',
  children,
}: Omit<TooltipProps, 'onClose' | 'accessibilityLabel'>) => {
  const insets = useWindowInsets()
  const [isPlaced, setIsPlaced] = useState(false)
  const backgroundColor = BACKGROUND[useTheme()]
  // A box that is too high for the space above its anchor grows over the anchor, not out of the window.
  const place = offset
    ? { paddingTop: anchorTop + offset }
    : { minHeight: anchorTop - GAP, paddingTop: insets.top }
  return (
    <View style={[styles.area, place]} onLayout={() => setIsPlaced(true)}>
      <FadeInOut
        visible={isOpen && isPlaced}
        duration={FADE_MS}
        style={[styles.box, styles[side], { backgroundColor }]}
      >
        {children}
      </FadeInOut>
    </View>
  )
}

const styles = StyleSheet.create({
  area: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    justifyContent: 'flex-end',
    pointerEvents: 'box-none',
  },
  box: {
    width: '80%',
    minHeight: 32,
    marginHorizontal: spacing[5],
    paddingHorizontal: spacing[4],
    paddingVertical: spacing[3],
    borderRadius: borderRadius[5],
    boxShadow: '0 4px 8px rgba(16, 24, 40, 0.07), 0 0 3px rgba(16, 24, 40, 0.1)',
  },
  left: { alignSelf: 'flex-start' },
  right: { alignSelf: 'flex-end' },
})
