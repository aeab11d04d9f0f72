import { StyleSheet, View } from 'react-native'
import type { ReactElement } from 'react'
import { Layout, type LayoutProps } from '../layout'

export type ButtonGroupProps = Omit<LayoutProps, 'children'> & {
  buttons: readonly ReactElement[]
  /** Inline, the first button stands at the right end, where the thumb is. */
  alignment?: 'stacked' | 'inline'
  /** Gives the buttons of a row the same width. */
  itemFlex?: boolean
}

export const ButtonGroup = ({
  buttons,
  alignment = 'stacked',
  itemFlex = true,
  spacingHorizontal = 9,
  spacingVertical = 5,
  ...props
}: ButtonGroupProps) => {
  const isInline = alignment === 'inline'
  return (
    <Layout
      align="center"
      justify="between"
      {...props}
      horizontal={isInline}
      reverse={isInline}
      gap={5}
      spacingHorizontal={spacingHorizontal}
      spacingVertical={spacingVertical}
    >
      {buttons.map((button, index) => (
        <View key={button.key ?? index} style={isInline ? itemFlex && styles.share : styles.stacked}>
          {button}
        </View>
      ))}
    </Layout>
  )
}

const styles = StyleSheet.create({ share: { flex: 1 }, stacked: { width: '100%' } })
