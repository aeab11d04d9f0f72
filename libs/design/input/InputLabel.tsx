/*
 * Shows a field's label either as plain text beside the input or as the floating label.
 */
import type { Ref } from 'react'
import { Pressable } from '@veltra/platform/Pressable'
import { Text } from '../text'
import { FloatingLabel } from './FloatingLabel'
import type { FloatingLabelHandle } from './labelPlaces'

export type InputLabelProps = {
  ref?: Ref<FloatingLabelHandle>
  label: string
  isInline: boolean
  isRaisedAtFirst: boolean
  minHeight: number
  /**
   * Inline, it only extends the touch area above and below the text.
   */
  top: number
  fontScale: number
  onPress: () => void
}

/**
 * The inline label attaches no `ref`, so whoever calls `setRaised` has to expect an empty handle.
 */
export const InputLabel = ({ label, isInline, top, onPress, ...props }: InputLabelProps) =>
  isInline ? (
    <Pressable
      onPress={onPress}
      accessible={false}
      tabIndex={-1}
      hitSlop={{ top, bottom: top }}
      style={SHRINKING}
    >
      <Text type="body1" tone="neutral" numberOfLines={1} aria-hidden>
        {label}
      </Text>
    </Pressable>
  ) : (
    <FloatingLabel {...props} top={top}>
      {label}
    </FloatingLabel>
  )

const SHRINKING = { flexShrink: 1 }
