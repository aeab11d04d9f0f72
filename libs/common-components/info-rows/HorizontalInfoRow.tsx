import type { ReactNode } from 'react'
import { useWindowDimensions, type DimensionValue } from 'react-native'
import { Layout, type LayoutProps } from '@veltra/design/layout'
import type { TextProps } from '@veltra/design/text'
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
  const { width } = useWindowDimensions()
  return (
    <Layout horizontal align="center" justify="between" gap={3} {...props}>
      <Layout flex align="start">
        <TextOrElement type={leftType} tone={leftTone}>
          {left}
        </TextOrElement>
      </Layout>
      <Layout align="end" style={{ maxWidth: rightMaxWidth }}>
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
