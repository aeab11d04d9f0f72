/*
 * Turns the text input into a search field with an icon and a clear button. `useSearchInput` holds
 * the text that shows; typing goes through its `handleChange`, the button through its
 * `handleClear`.
 */
import { useImperativeHandle, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { ClearFilled } from '../icons/ClearFilled'
import { Search } from '../icons/Search'
import { AddonButton } from './AddonButton'
import { TextInput, type TextInputProps } from './TextInput'
import type { InputRef } from './useFieldText'
import { useSearchInput } from './useSearchInput'

export type SearchInputProps = TextInputProps & Pick<Parameters<typeof useSearchInput>[0], 'clean'>

export const SearchInput = ({ ref, value, onChange, clean, ...props }: SearchInputProps) => {
  const { t } = useTranslation()
  const search = useSearchInput({ value, onChange, clean })
  const field = useRef<InputRef>(null)
  // `clear` needs a ref of its own, so the caller's ref is given the same handle.
  useImperativeHandle(ref, () => field.current as InputRef)

  const clear = () => {
    search.handleClear()
    // The button goes, and whoever cleared a search wants to write another.
    field.current?.focus()
  }
  // `props` may replace the defaults above it, such as the size, but not `ref`, `value` and
  // `onChange`, which tie the field to the search.
  return (
    <TextInput
      icon={Search}
      size="md"
      autoComplete="off"
      autoCorrect={false}
      spellCheck={false}
      importantForAutofill="no"
      returnKeyType="search"
      addon={
        search.isClearButtonVisible && (
          <AddonButton icon={ClearFilled} accessibilityLabel={t('Shared.clear')} onPress={clear} />
        )
      }
      {...props}
      ref={field}
      value={search.innerText}
      onChange={search.handleChange}
    />
  )
}
