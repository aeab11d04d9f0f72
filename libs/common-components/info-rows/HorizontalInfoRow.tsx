import type { ReactNode } from 'react'
import type { DimensionValue } from 'react-native'
import { Layout, type LayoutProps } from '@veltra/design/layout'
import type { TextProps } from '@veltra/design/text'
import { useScreenSize } from '../hooks/useScreenSize'
import { SkeletonLoader } from '../skeleton'
import { TextOrElement } from './TextOrElement'

export type HorizontalInfoRowProps = Omit<LayoutProps, 'children'> & {
  /** The label: a text or an element. */
  left?: ReactNode
  leftType?: TextProps['type']
  leftTone?: TextProps['tone']
  /** The value: a text or an element. */
  right?: ReactNode
  rightType?: TextProps['type']
  rightTone?: TextProps['tone']
  rightMaxWidth?: DimensionValue
  rightNumberOfLines?: number
  rightEllipsizeMode?: TextProps['ellipsizeMode']
  loading?: boolean
}

/** A label and its value, at the two ends of a row. */
export const HorizontalInfoRow = ({
  left,
  leftType = 'body2',
  leftTone = 'neutral',
  right,
  rightType = 'label1',
  rightTone = 'primary',
  rightMaxWidth = '80%',
  rightNumberOfLines,
  rightEllipsizeMode,
  loading = false,
  ...props
}: HorizontalInfoRowProps) => {
  const { width, isScreenNarrow } = useScreenSize()
  return (
    <Layout horizontal align="center" justify="between" gap={3} wrap={isScreenNarrow} {...props}>
      {/* Where a line has no room for both, the value goes to the next one, and doesn't cover the label. */}
      <Layout flex={!isScreenNarrow} grow shrink align="start">
        <TextOrElement type={leftType} tone={leftTone}>
          {left}
        </TextOrElement>
      </Layout>
      <Layout
        align={isScreenNarrow ? undefined : 'end'}
        style={{ maxWidth: isScreenNarrow ? '100%' : rightMaxWidth, marginStart: 'auto' }}
      >
        {loading ? (
          <SkeletonLoader.Text width={width / 3} />
        ) : (
          <TextOrElement
            type={rightType}
            tone={rightTone}
            textAlign="right"
            numberOfLines={rightNumberOfLines}
            ellipsizeMode={rightEllipsizeMode}
          >
            {right}
          </TextOrElement>
        )}
      </Layout>
    </Layout>
  )
}
