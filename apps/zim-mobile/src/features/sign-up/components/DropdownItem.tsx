import { memo } from 'react'
import { StyleSheet } from 'react-native'
import { Text } from '@veltra/design/text'
import { spacing } from '@veltra/design/tokens/metrics'
import { Touchable } from '@veltra/design/touchable'
import type { DropdownOption } from '@veltra/onboarding/routes'

export const DROPDOWN_ITEM_HEIGHT = 56

interface DropdownItemProps {
  item: DropdownOption
  onPress: (item: DropdownOption) => void
}

export const DropdownItem = memo(({ item, onPress }: DropdownItemProps) => (
  <Touchable
    accessible
    accessibilityRole="button"
    accessibilityLabel={item.label}
    onPress={() => onPress(item)}
    style={styles.row}
  >
    <Text numberOfLines={2}>{item.label}</Text>
  </Touchable>
))

const styles = StyleSheet.create({
  row: { height: DROPDOWN_ITEM_HEIGHT, justifyContent: 'center', paddingHorizontal: spacing[5] },
})
