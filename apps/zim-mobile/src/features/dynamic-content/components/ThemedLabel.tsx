import type { ComponentProps } from 'react'
import { Label } from '@veltra/common-components/legacy/Label'
import { Typography } from '@veltra/design/palette'

type LabelProps = ComponentProps<typeof Label>

export interface ThemedLabelProps extends Omit<LabelProps, 'type'> {
  type?: string
  marginTop?: number
  marginBottom?: number
  marginLeft?: number
  marginRight?: number
}

const isKnown = (type: string): type is keyof typeof Typography => Object.hasOwn(Typography, type)

/** Content names headings too, in words of its own. */
const toType = (type: string) => {
  if (isKnown(type)) return type
  return type.startsWith('callout') ? 'headline2' : 'body1'
}

/** A text whose margins stand beside its other properties. A style of its own replaces them. */
export const ThemedLabel = ({
  type = 'body1',
  marginTop,
  marginBottom,
  marginLeft,
  marginRight,
  ...props
}: ThemedLabelProps) => (
  <Label style={{ marginTop, marginBottom, marginLeft, marginRight }} type={toType(type)} {...props} />
)
