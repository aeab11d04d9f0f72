/*
 * Joins a text field to a menu that lies over whatever follows it. Focus and typing open the menu;
 * blur, Escape and a choice close it. `useActiveOption` turns key presses into an active index,
 * which goes to the field for screen readers and to the menu for its highlight. The options aren't
 * filtered here and a choice doesn't change the text: both are up to the caller.
 */
import { useId, useState } from 'react'
import { StyleSheet, View, type LayoutChangeEvent, type TextInputProps } from 'react-native'
import { layout } from '@veltra/design/palette'
import { dismissKeyboard } from '@veltra/platform/keyboard'
import { FadeInOut } from '../fade-in-out'
import { Input, type InputProps } from '../text-input'
import type { DropdownOption } from './DropdownInputItem'
import { DropdownMenu, toOptionId, type DropdownMenuProps } from './DropdownMenu'
import { useActiveOption } from './useActiveOption'

export type DropdownInputProps<Value = string> = InputProps &
  Pick<DropdownMenuProps<Value>, 'options' | 'onSelect' | 'bottomSpace'>

/** Tells screen readers in browsers what belongs to the field. Phones read the options as they come. */
export const toComboBoxProps = (menuId: string, isOpen: boolean, activeIndex: number): TextInputProps =>
  ({
    role: 'combobox',
    'aria-autocomplete': 'list',
    'aria-expanded': isOpen,
    'aria-controls': isOpen ? menuId : undefined,
    'aria-activedescendant': isOpen && activeIndex >= 0 ? toOptionId(menuId, activeIndex) : undefined,
  }) as object

/** A field that offers options below it while the user types. */
export const DropdownInput = <Value = string,>({
  options,
  onSelect,
  onChangeText,
  onFocus,
  onBlur,
  bottomSpace,
  ...props
}: DropdownInputProps<Value>) => {
  // Follows the focus only loosely: Escape and a choice set it to false even if the field keeps
  // the focus. With `autoFocus` it starts as true, so the menu needn't wait for a focus event.
  const [isFocused, setIsFocused] = useState(!!props.autoFocus)
  const [place, setPlace] = useState({ left: 0, top: 0, width: 0 })
  const menuId = useId()
  // With no options the menu is closed, and it opens by itself if some arrive while the field is
  // in use.
  const isOpen = isFocused && options.length > 0

  // Both a pressed row and the Enter key end here. The menu is told to close before the caller
  // hears of the value.
  const select = (value: Value) => {
    setIsFocused(false)
    dismissKeyboard()
    onSelect(value)
  }
  const { activeIndex, onKeyPress } = useActiveOption(
    options,
    (option: DropdownOption<Value>) => select(option.value),
    () => setIsFocused(false),
  )
  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    const { x, y, width, height } = nativeEvent.layout
    // The menu is placed absolutely, so it needs the field's lower edge: a field at y 10 that is
    // 48 high puts the menu at 58, with the same left edge and width.
    setPlace({ left: x, top: y + height, width })
  }

  return (
    <>
      <View style={styles.field} onLayout={measure}>
        <Input
          onKeyPress={isOpen ? onKeyPress : undefined}
          {...toComboBoxProps(menuId, isOpen, activeIndex)}
          {...props}
          marginBottom={0}
          onChangeText={text => {
            // The field may have kept the focus since the menu has closed.
            setIsFocused(true)
            onChangeText?.(text)
          }}
          onFocus={event => {
            onFocus?.(event)
            setIsFocused(true)
          }}
          onBlur={event => {
            onBlur?.(event)
            setIsFocused(false)
          }}
        />
      </View>
      <FadeInOut visible={isOpen} unmountWhenHidden style={[styles.menu, place]}>
        <DropdownMenu
          options={options}
          onSelect={select}
          bottomSpace={bottomSpace}
          activeIndex={activeIndex}
          id={menuId}
        />
      </FadeInOut>
    </>
  )
}

/**
 * The margin is on the wrapper, while the input's own is set to zero. The measured height
 * therefore ends at the field itself, and the menu touches it instead of starting below a gap.
 */
const styles = StyleSheet.create({
  field: { marginBottom: 2 * layout.SPACING },
  menu: { position: 'absolute', zIndex: 100 },
})
