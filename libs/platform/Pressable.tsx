import type { ComponentProps } from 'react'
// oxlint-disable-next-line no-restricted-imports
import { Pressable as PlainPressable } from 'react-native'
import { unlessCaught } from './tapShield'

/** The platform's own, but for the second of two taps that hits what has just come into view. */
export const Pressable = ({ onPress, onLongPress, ...props }: ComponentProps<typeof PlainPressable>) => (
  <PlainPressable {...props} onPress={unlessCaught(onPress)} onLongPress={unlessCaught(onLongPress)} />
)
