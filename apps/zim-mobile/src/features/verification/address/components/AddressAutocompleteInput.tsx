import { useId, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { DropdownMenu } from '@veltra/common-components/dropdown-input'
import { toComboBoxProps } from '@veltra/common-components/dropdown-input/DropdownInput'
import { useActiveOption } from '@veltra/common-components/dropdown-input/useActiveOption'
import { TextInput, type TextInputProps } from '@veltra/design/input'
import { Text } from '@veltra/design/text'
import { spacing } from '@veltra/design/tokens/metrics'

/** The page scrolls no further than the fields that the menu lies over. */
const MAX_MENU_HEIGHT = 6 * spacing[10]

interface AddressAutocompleteInputProps extends TextInputProps {
  predictions: readonly { readonly id: string; readonly address: string }[]
  /** Gets the id. */
  onPredictionSelect: (id: string) => void
}

/** The street, with whole addresses that begin like it. */
export const AddressAutocompleteInput = ({
  predictions,
  onPredictionSelect,
  ...props
}: AddressAutocompleteInputProps) => {
  const { t } = useTranslation()
  const menuId = useId()
  const [isFocused, setIsFocused] = useState(false)
  // Others come with the next letter.
  const [dismissed, setDismissed] = useState<typeof predictions>()
  const isOpen = isFocused && predictions.length > 0 && predictions !== dismissed
  const { activeIndex, onKeyPress } = useActiveOption(
    predictions,
    ({ id }) => onPredictionSelect(id),
    () => setDismissed(predictions),
  )
  return (
    <View style={isOpen && styles.inFront}>
      <TextInput
        {...(toComboBoxProps(menuId, isOpen, activeIndex) as object)}
        {...props}
        onKeyPress={isOpen ? onKeyPress : undefined}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
      />
      {isOpen && (
        <View style={styles.menu}>
          <DropdownMenu
            id={menuId}
            activeIndex={activeIndex}
            maxHeight={MAX_MENU_HEIGHT}
            options={predictions.map(({ id, address }) => ({ value: id, label: address }))}
            onSelect={onPredictionSelect}
          >
            <Text type="body2" tone="neutral" spacingVertical={3} spacingHorizontal={4} textAlign="right">
              {t('ONBOARDING.ADDRESS.SUGGESTIONS_BY')}
            </Text>
          </DropdownMenu>
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  inFront: { zIndex: 1 },
  /** Lies over the fields below. */
  menu: { position: 'absolute', top: '100%', right: 0, left: 0 },
})
