import { useTranslation } from 'react-i18next'
import type { FlatList } from 'react-native'
import { EmptyState } from '@veltra/common-components/empty-states/EmptyState'
import { useSearchAtDesk } from '@veltra/common-components/hooks/useSearchAtDesk'
import { useTopOfSearch } from '@veltra/common-components/hooks/useTopOfSearch'
import { KeyboardAwareScreen } from '@veltra/common-components/keyboard-aware-screen'
import { SearchInput } from '@veltra/design/input'
import { Screen } from '@veltra/design/screen'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import type { DropdownOption } from '@veltra/onboarding/routes'
import { DROPDOWN_ITEM_HEIGHT, DropdownItem } from '../components/DropdownItem'
import { useSearch } from '../hooks/useSearch'

const getItemLayout = (_rows: unknown, index: number) => ({
  length: DROPDOWN_ITEM_HEIGHT,
  offset: DROPDOWN_ITEM_HEIGHT * index,
  index,
})

/** All options of a dropdown. The screen that the chosen one names gets it. */
export const DropdownOptionsPanel = () => {
  const { t } = useTranslation()
  const { navigate, goBack } = useNavigation()
  const { title, options, searchable = true } = useParams<Routes.DropdownOptionsPanel>()
  const { term, setTerm, found } = useSearch(options)
  const field = useSearchAtDesk()
  const list = useTopOfSearch<FlatList<DropdownOption>>(term)

  const choose = ({ onSelectOption: { route, routeOptions } }: DropdownOption) =>
    navigate(route, routeOptions as never)
  return (
    <KeyboardAwareScreen
      isModal
      scrollable
      header={
        <Screen.NavBar title={title} onClose={goBack}>
          {searchable && (
            <SearchInput
              ref={field}
              value={term}
              onChange={setTerm}
              placeholder={t('ONBOARDING.SEARCH')}
              spacingHorizontal={5}
              spacingBottom={3}
            />
          )}
        </Screen.NavBar>
      }
    >
      <Screen.FlatList
        ref={list}
        data={found}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <DropdownItem item={item} onPress={choose} />}
        ListEmptyComponent={<EmptyState copy={t('Components.emptyResult.title')} spacingVertical={7} />}
        getItemLayout={getItemLayout}
        initialNumToRender={15}
        windowSize={7}
        removeClippedSubviews
        keyboardShouldPersistTaps="handled"
      />
    </KeyboardAwareScreen>
  )
}
