import { useTranslation } from 'react-i18next'
import { ClearFilled } from '../icons/ClearFilled'
import { Search } from '../icons/Search'
import { AddonButton } from './AddonButton'
import { TextInput, type TextInputProps } from './TextInput'
import { useSearchInput } from './useSearchInput'

export type SearchInputProps = TextInputProps

export const SearchInput = ({ value, onChange, ...props }: SearchInputProps) => {
  const { t } = useTranslation()
  const search = useSearchInput({ value, onChange })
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
          <AddonButton
            icon={ClearFilled}
            accessibilityLabel={t('Shared.clear')}
            onPress={search.handleClear}
          />
        )
      }
      {...props}
      value={search.innerText}
      onChange={search.handleChange}
    />
  )
}
