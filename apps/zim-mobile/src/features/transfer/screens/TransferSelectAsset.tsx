import type { FlashListRef } from '@shopify/flash-list'
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { AssetListItem } from '@veltra/common-components/asset-list-item'
import { TopBanners } from '@veltra/common-components/banners'
import { EmptyState } from '@veltra/common-components/empty-states'
import { useSearchAtDesk } from '@veltra/common-components/hooks/useSearchAtDesk'
import { useTopOfSearch } from '@veltra/common-components/hooks/useTopOfSearch'
import { KeyboardAwareScreen } from '@veltra/common-components/keyboard-aware-screen'
import { ListState, LoadNotice } from '@veltra/common-components/list-state'
import { getListStatus } from '@veltra/common-components/list-state/getListStatus'
import { Search } from '@veltra/design/icons/Search'
import { SearchInput } from '@veltra/design/input'
import { NavBar } from '@veltra/design/nav-bar'
import { Screen } from '@veltra/design/screen'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { FUTURES_BANNERS } from '../components/banners'
import { findAssets, useTransferableAssets } from '../hooks/useTransferableAssets'

const SEARCH_HEIGHT = 58

/** What is to move between the wallets. */
export const TransferSelectAsset = () => {
  const { t } = useTranslation()
  const field = useSearchAtDesk()
  const { navigate, closeFlow } = useNavigation()
  const [search, setSearch] = useState('')
  const assets = useTransferableAssets()
  const list = useTopOfSearch<FlashListRef<ReturnType<typeof findAssets>[number]>>(search)
  const selectAsset = (assetId: string) => {
    trackEvent('Transfer Select asset', { assetId })
    navigate(Routes.TransferAmount, { assetName: assetId })
  }
  return (
    <KeyboardAwareScreen
      scrollable
      estimatedNavBarChildrenSize={SEARCH_HEIGHT}
      header={
        <Screen.NavBar
          title={t('Transfer.SelectAsset.title')}
          subtitle={t('Transfer.SelectAsset.subtitle')}
          onClose={closeFlow}
        >
          <NavBar.Top>
            <TopBanners extraBanners={FUTURES_BANNERS} />
          </NavBar.Top>
          <SearchInput
            ref={field}
            placeholder={t('Transfer.SelectAsset.search')}
            value={search}
            onChange={setSearch}
            spacingHorizontal={5}
            spacingBottom={4}
          />
        </Screen.NavBar>
      }
    >
      {getListStatus(assets) === 'content' ? (
        <Screen.FlashList
          ref={list}
          data={findAssets(assets.data ?? [], search)}
          keyExtractor={({ asset }) => asset}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="on-drag"
          renderItem={({ item: { asset, assetName } }) => (
            <AssetListItem asset={asset} assetName={assetName} onSelectAsset={selectAsset} />
          )}
          ListHeaderComponent={
            assets.isError ? <LoadNotice spacing={5} onRetry={assets.refetch} /> : undefined
          }
          ListEmptyComponent={
            <EmptyState icon={Search} copy={t('Components.emptyResult.title')} spacingVertical={7} />
          }
        />
      ) : (
        <Screen.ScrollView contentContainerStyle={styles.fill}>
          <ListState of={assets} empty={t('Transfer.SelectAsset.empty')}>
            {() => null}
          </ListState>
        </Screen.ScrollView>
      )}
    </KeyboardAwareScreen>
  )
}

const styles = StyleSheet.create({ fill: { flexGrow: 1 } })
