import type { Ref } from 'react'
import { Pressable } from 'react-native'
import { ICON_SIZE } from '../icons/core/constants'
import { Text } from '../text'
import { spacing } from '../tokens/metrics'
import { FloatingLabel } from './FloatingLabel'
import type { FloatingLabelHandle } from './labelPlaces'

export type InputLabelProps = {
  ref?: Ref<FloatingLabelHandle>
  label: string
  isInline: boolean
  isRaisedAtFirst: boolean
  hasIcon: boolean
  minHeight: number
  top: number
  fontScale: number
  onPress: () => void
}

export const InputLabel = ({ label, isInline, hasIcon, top, onPress, ...props }: InputLabelProps) =>
  isInline ? (
    <Pressable onPress={onPress} accessible={false} tabIndex={-1} hitSlop={{ top, bottom: top }}>
      <Text type="body1" tone="neutral" aria-hidden>
        {label}
      </Text>
    </Pressable>
  ) : (
    <FloatingLabel {...props} top={top} left={spacing[4] + (hasIcon ? ICON_SIZE.sm + spacing[3] : 0)}>
      {label}
    </FloatingLabel>
  )
