import { useEffect, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { ListFooterButton } from '@veltra/common-components/asset-list-item'
import { EmptyState } from '@veltra/common-components/empty-states'
import { useAutofocusAfterNavigationFocused } from '@veltra/common-components/hooks/useAutofocusAfterNavigationFocused'
import type { RowListHandle } from '@veltra/common-components/rowList'
import { Toast } from '@veltra/common-components/toast'
import { IconButton } from '@veltra/design/icon-button'
import { CloseSmall } from '@veltra/design/icons/CloseSmall'
import { Search } from '@veltra/design/icons/Search'
import { SearchInput, type InputRef } from '@veltra/design/input'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { UnseenTitle } from '@veltra/design/screen/UnseenTitle'
import { MissingMarkets } from '../../home/components/MissingMarkets'
import { useMissingMarkets } from '../../home/hooks/useMarketsFailure'
import { SearchMarketList } from '../components/SearchMarketList'
import { useSearchScreen } from '../hooks/useSearchScreen'
import { cleanQuery } from '../state/searchMarkets'

/** Finds markets by their codes and names. */
export const MarketsSearch = () => {
  const { t } = useTranslation()
  const search = useSearchScreen()
  const { contentType } = search
  const isSearching = contentType === 'searchList' || contentType === 'emptyState'
  const { areMissing, ...missing } = useMissingMarkets()
  const field = useRef<InputRef>(null)
  useAutofocusAfterNavigationFocused(field)
  const list = useRef<RowListHandle>(null)
  // The best matches come first.
  useEffect(() => list.current?.scrollToTop(), [search.search])

  const getNotice = () => {
    if (search.rows.length > 0) return undefined
    if (areMissing) return <MissingMarkets {...missing} />
    if (contentType !== 'emptyState') return undefined
    return (
      <EmptyState.Container
        icon={Search}
        copy={t('Markets.search.emptyResults.title')}
        buttonCopy={t('Markets.search.emptyResults.reset')}
        onPress={search.resetSearch}
      />
    )
  }

  return (
    <Screen
      hasSafeArea
      header={
        <Layout horizontal align="center" gap={3} spacingHorizontal={3} spacingVertical={3}>
          <Layout flex>
            <SearchInput
              ref={field}
              autoCapitalize="characters"
              placeholder={t('Markets.search.searchPlaceholder')}
              clean={cleanQuery}
              value={search.inputSearch}
              onChange={search.handleChangeText}
            />
          </Layout>
          <IconButton
            icon={CloseSmall}
            size="lg"
            tone="neutral"
            emphasis="medium"
            accessibilityLabel={t('Shared.close')}
            onPress={search.handleClose}
          />
        </Layout>
      }
    >
      <UnseenTitle>{t('Markets.sections.search')}</UnseenTitle>
      <SearchMarketList
        ref={list}
        data={search.rows}
        hasTabs={isSearching}
        selectedTabId={search.selectedTabId}
        setSelectedTab={search.setSelectedTab}
        notice={getNotice()}
        footer={<ListFooterButton hidden={!isSearching || !search.hasMore} onPress={search.setPage} />}
      />
      <Toast.Modal />
    </Screen>
  )
}
