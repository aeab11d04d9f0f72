import type { ReactNode } from 'react'
import { Text, type TextProps } from '@veltra/design/text'

/** Draws a text; an element that the caller has drawn already stays as it is. */
export const TextOrElement = ({ children, ...props }: TextProps & { children?: ReactNode }) =>
  typeof children === 'string' ? <Text {...props}>{children}</Text> : children
