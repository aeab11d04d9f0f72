import { memo } from 'react'
import { StyleSheet } from 'react-native'
import { Text } from '@veltra/design/text'
import { MAX_FONT_SCALE_IN_FIXED_BOX } from '@veltra/design/text/fontScale'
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
    <Text numberOfLines={2} maxFontSizeMultiplier={MAX_FONT_SCALE_IN_FIXED_BOX}>
      {item.label}
    </Text>
  </Touchable>
))

const styles = StyleSheet.create({
  row: { height: DROPDOWN_ITEM_HEIGHT, justifyContent: 'center', paddingHorizontal: spacing[5] },
})
