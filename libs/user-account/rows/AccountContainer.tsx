/*
 * Lays out a titled group of rows: an optional heading above a container without padding, so the
 * rows set their own insets. Spacing props go to the outer view and so move heading and rows
 * together.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { Container } from '@veltra/design/container'
import { useSpacingStyle } from '@veltra/design/hooks'
import { Layout } from '@veltra/design/layout'
import type { SpacingProps } from '@veltra/design/styleUtils'
import { Text } from '@veltra/design/text'

interface AccountContainerProps extends SpacingProps {
  /**
   * Left out or empty, no heading is drawn.
   */
  title?: string
  children?: ReactNode
}

/** A group of `AccountSectionItem`s. */
export const AccountContainer = ({ title, children, ...props }: AccountContainerProps) => {
  const { spacingStyle } = useSpacingStyle(props)
  return (
    <View style={spacingStyle}>
      {!!title && (
        <Layout spacingHorizontal={5} spacingVertical={3}>
          <Text type="label2" tone="neutral" accessibilityRole="header">
            {title}
          </Text>
        </Layout>
      )}
      <Container paddingSize="none">{children}</Container>
    </View>
  )
}
