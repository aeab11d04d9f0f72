import type { FlashListRef } from '@shopify/flash-list'
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { AssetListItem } from '@veltra/common-components/asset-list-item'
import { EmptyState } from '@veltra/common-components/empty-states'
import { useTopOfSearch } from '@veltra/common-components/hooks/useTopOfSearch'
import { KeyboardAwareScreen } from '@veltra/common-components/keyboard-aware-screen'
import { Button } from '@veltra/design/button'
import { Check } from '@veltra/design/icons/Check'
import { Search } from '@veltra/design/icons/Search'
import { SearchInput } from '@veltra/design/input'
import { Screen } from '@veltra/design/screen'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { isAndroid } from '@veltra/platform/os'
import { useAssetSelection } from '../hooks/useAssetSelection'

const SEARCH_HEIGHT = 58
const CHECK = <Check tone="neutral" />

/** Limits the history to some assets. */
export const PortfolioHistoryFiltersAsset = () => {
  const { t } = useTranslation()
  const { goBack } = useNavigation()
  const [search, setSearch] = useState('')
  const { entries, selected, toggle } = useAssetSelection(search)
  const list = useTopOfSearch<FlashListRef<(typeof entries)[number]>>(search)
  return (
    <KeyboardAwareScreen
      scrollable
      isModal
      estimatedNavBarChildrenSize={SEARCH_HEIGHT}
      header={
        <Screen.NavBar
          title={t('Portfolio.history.assetFilter.title')}
          {...(isAndroid ? { onBack: goBack } : { onClose: goBack })}
        >
          <SearchInput
            placeholder={t('Portfolio.history.assetFilter.search')}
            value={search}
            onChange={setSearch}
            spacingHorizontal={5}
            spacingBottom={4}
          />
        </Screen.NavBar>
      }
      footer={
        <Button
          fullWidth
          text={t('Portfolio.history.assetFilter.filter')}
          onPress={goBack}
          spacingHorizontal={5}
        />
      }
    >
      <Screen.FlashList
        ref={list}
        data={entries}
        extraData={selected}
        keyExtractor={({ asset }) => asset}
        keyboardShouldPersistTaps="handled"
        renderItem={({ item: { asset, name } }) => (
          <AssetListItem
            asset={asset}
            assetName={name}
            onSelectAsset={toggle}
            right={selected.has(asset) && CHECK}
          />
        )}
        ListEmptyComponent={
          <EmptyState icon={Search} copy={t('Components.emptyResult.title')} spacingVertical={7} />
        }
      />
    </KeyboardAwareScreen>
  )
}
