import { useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, type FlatList } from 'react-native'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { WithdrawalAddress } from '@veltra/api/operations/fundingRecords'
import { useTopOfSearch } from '@veltra/common-components/hooks/useTopOfSearch'
import { KeyboardAwareScreen } from '@veltra/common-components/keyboard-aware-screen'
import { ListState, LoadNotice } from '@veltra/common-components/list-state'
import { getListStatus } from '@veltra/common-components/list-state/getListStatus'
import { Button } from '@veltra/design/button'
import { CircleIcon } from '@veltra/design/circle-icon'
import { Foundation } from '@veltra/design/Foundation'
import { Wallet } from '@veltra/design/icons/Wallet'
import { SearchInput, type InputRef } from '@veltra/design/input'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { AddressInfo } from '@veltra/funding/components/AddressInfo'
import { AddressInfoLoader } from '@veltra/funding/components/AddressInfoLoader'
import { FundingNavBar } from '@veltra/funding/components/FundingNavBar'
import { FundingNavBarVariant } from '@veltra/funding/components/fundingTitles'
import { FundingMode } from '@veltra/funding/fundingMode'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { useAddressBook } from '../hooks/useAddressBook'
import { useRemovalFailure } from '../hooks/useRemovalFailure'
import { useWithdrawTo } from '../hooks/useWithdrawTo'

const LOADERS = ['a', 'b', 'c', 'd', 'e']
const SEARCH_HEIGHT = 54

const keyExtractor = ({ id }: WithdrawalAddress) => `address-${id}`
const Gap = () => <Layout spacingTop={3} />

interface OfAsset {
  assetId: string
}

const NoAddresses = ({ assetId }: OfAsset) => {
  const { t } = useTranslation()
  return (
    <Layout grow align="center" justify="center" gap={3} spacingHorizontal={5}>
      <CircleIcon icon={Wallet} size="xl" />
      <Text type="heading5" textAlign="center">
        {t('Funding.noWalletAddresses', { asset: getCommonAssetName(assetId) })}
      </Text>
      <Text tone="neutral" textAlign="center">
        {t('Funding.pleaseAddAddress')}
      </Text>
    </Layout>
  )
}

type Book = ReturnType<typeof useAddressBook>

const Unlisted = ({ isFirstLoad, list, assetId }: Pick<Book, 'isFirstLoad' | 'list'> & OfAsset) => {
  if (isFirstLoad) return LOADERS.map(key => <AddressInfoLoader key={key} />)
  if (getListStatus(list) === 'empty') return <NoAddresses assetId={assetId} />
  return (
    <ListState of={list} empty="" skeleton={<AddressInfoLoader spacingBottom={3} />}>
      {() => null}
    </ListState>
  )
}

/** The first step of a withdrawal of a coin: where it goes. */
export const WithdrawalAddressSelect = () => {
  const { t } = useTranslation()
  const { assetId } = useParams<Routes.WithdrawalAddressSelect>()
  const { isFirstLoad, list, found, query, setQuery, addNew } = useAddressBook(assetId)
  const { withdrawTo } = useWithdrawTo(assetId)
  useRemovalFailure(false)
  const field = useRef<InputRef>(null)
  const rows = useTopOfSearch<FlatList<WithdrawalAddress>>(query)
  const count = list.data?.length ?? 0

  return (
    <KeyboardAwareScreen
      scrollable
      header={
        <FundingNavBar
          variant={FundingNavBarVariant.WithdrawalAddressSelect}
          asset={assetId}
          mode={FundingMode.Withdraw}
          estimatedChildrenSize={SEARCH_HEIGHT}
        >
          {!isFirstLoad && count > 1 && (
            <SearchInput
              ref={field}
              value={query}
              onChange={setQuery}
              placeholder={t('Funding.searchAddresses')}
              spacingHorizontal={5}
              spacingBottom={3}
            />
          )}
        </FundingNavBar>
      }
      footer={
        !isFirstLoad && (
          <Layout spacingHorizontal={5}>
            <Button
              text={t('Funding.newAddress.newAddressButton')}
              onPress={() => {
                field.current?.blur()
                addNew()
              }}
            />
          </Layout>
        )
      }
    >
      {isFirstLoad || count === 0 ? (
        <Screen.ScrollView contentContainerStyle={styles.fill}>
          <Layout grow gap={3} spacingHorizontal={5} spacingVertical={5}>
            <Unlisted isFirstLoad={isFirstLoad} list={list} assetId={assetId} />
          </Layout>
        </Screen.ScrollView>
      ) : (
        <Screen.FlatList
          ref={rows}
          data={found}
          keyExtractor={keyExtractor}
          renderItem={({ item }) => (
            <AddressInfo hasDropdown assetId={assetId} address={item} onPress={withdrawTo} />
          )}
          ItemSeparatorComponent={Gap}
          ListHeaderComponent={
            list.isError ? <LoadNotice spacingBottom={5} onRetry={list.refetch} /> : undefined
          }
          ListEmptyComponent={
            <Text tone="neutral" textAlign="center">
              {t('Funding.noMatches')}
            </Text>
          }
          keyboardDismissMode="on-drag"
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.list}
        />
      )}
    </KeyboardAwareScreen>
  )
}

const { spacing } = Foundation

const styles = StyleSheet.create({ fill: { flexGrow: 1 }, list: { padding: spacing[5] } })
