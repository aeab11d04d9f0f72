import { StyleSheet } from 'react-native'
import { Foundation } from '@veltra/design/Foundation'
import { CheckSmall } from '@veltra/design/icons/CheckSmall'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { useTheme } from '@veltra/design/theme'
import { Touchable } from '@veltra/design/touchable'

interface Props {
  text: string
  value: string
  selected: boolean
  showDivider: boolean
  onSelect: (value: string) => void
}

const { color } = Foundation
const DIVIDER_COLORS = { light: color.grey[200], dark: color.grey[900] }

export const LanguageListItem = ({ text, value, selected, showDivider, onSelect }: Props) => {
  const borderBottomColor = DIVIDER_COLORS[useTheme()]
  return (
    <Touchable
      onPress={() => onSelect(value)}
      accessibilityRole="radio"
      accessibilityState={{ checked: selected }}
    >
      <Layout
        horizontal
        align="center"
        justify="between"
        spacingHorizontal={5}
        style={[
          styles.row,
          showDivider && { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor },
        ]}
      >
        <Text type="label1">{text}</Text>
        {selected && <CheckSmall />}
      </Layout>
    </Touchable>
  )
}

const styles = StyleSheet.create({ row: { minHeight: 52 } })
