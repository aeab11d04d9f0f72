import type { ComponentType, ReactNode } from 'react'
import { View } from 'react-native'
import { Container } from '@veltra/design/container'
import { Layout } from '@veltra/design/layout'
import { useScreenBackgroundColor } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'

interface SectionHeaderProps {
  title: ReactNode
  RightButton?: ComponentType
  /** Where it stands in the container that the list draws piece by piece. */
  style?: 'top' | 'mid'
}

/** Heads a part of a list, and hides the rows that scroll on beneath it. */
export const SectionHeader = ({ title, RightButton, style = 'top' }: SectionHeaderProps) => {
  const backgroundColor = useScreenBackgroundColor('primary')
  const Slice = style === 'mid' ? Container.Mid : Container.Top
  return (
    <View style={{ backgroundColor }}>
      <Slice paddingSize="md">
        <Layout horizontal align="center" justify="between" spacingVertical={3}>
          {typeof title === 'string' ? (
            <Layout shrink>
              <Text type="label2" tone="neutral" accessibilityRole="header">
                {title}
              </Text>
            </Layout>
          ) : (
            title
          )}
          {RightButton && <RightButton />}
        </Layout>
      </Slice>
    </View>
  )
}
