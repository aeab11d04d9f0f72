import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View, type ViewProps } from 'react-native'
import { KEEPS_FOCUS } from '@veltra/design/input/keepsFocus'
import { useThemeContext } from '@veltra/design/palette'
import { useWindowHeight } from '@veltra/platform/windowHeight'
import { useKeyboardHeight } from '../KeyboardHeight'
import { DropdownInputItem, type DropdownOption } from './DropdownInputItem'

export type DropdownMenuProps<Value> = {
  options: readonly DropdownOption<Value>[]
  onSelect: (value: Value) => void
  /** How much lower than the window above the keyboard the menu stays, in points. */
  bottomSpace?: number
  /** Further options are scrolled to. */
  maxHeight?: number
  activeIndex?: number
  id?: string
  /** Stands below the options. */
  children?: ReactNode
}

export const DropdownMenu = <Value,>({
  options,
  onSelect,
  bottomSpace = 50,
  maxHeight = Infinity,
  activeIndex,
  id,
  children,
}: DropdownMenuProps<Value>) => {
  const { theme } = useThemeContext()
  const height = useWindowHeight()
  return (
    <View
      {...IN_BROWSERS}
      id={id}
      style={[
        styles.menu,
        {
          maxHeight: Math.min(maxHeight, height - useKeyboardHeight() - bottomSpace),
          borderColor: theme.dividerPrimary,
          backgroundColor: theme.backgroundPrimary,
        },
      ]}
    >
      {/* Browsers let Tab stop at what scrolls and holds no other stop. */}
      <ScrollView tabIndex={-1} keyboardDismissMode="none" keyboardShouldPersistTaps="handled">
        {options.map((option, index) => (
          <DropdownInputItem
            key={index}
            id={id && toOptionId(id, index)}
            {...option}
            onSelect={onSelect}
            isFirst={index === 0}
            isActive={index === activeIndex}
          />
        ))}
      </ScrollView>
      {children}
    </View>
  )
}

/** Names a row for the field, which tells screen readers which one is active. */
export const toOptionId = (menuId: string, index: number) => `${menuId}-${index}`

/** The menu would go with the focus, before the press on a row has ended. */
const IN_BROWSERS = { role: 'listbox', ...KEEPS_FOCUS } as object as ViewProps

const styles = StyleSheet.create({
  menu: { borderWidth: 1, borderBottomLeftRadius: 8, borderBottomRightRadius: 8, overflow: 'hidden' },
})
