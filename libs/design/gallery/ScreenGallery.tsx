/*
 * Shows Screen inside a box the size of a phone, once scrollable with a search field, list and
 * pull to refresh, and once fixed with a long title. In the first, the search text narrows the
 * list, a press on a row stores its code, and a stored code enables the footer button. The refresh
 * is simulated with a timer and loads nothing.
 */
import { useState, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '../button'
import { SearchInput } from '../input'
import { Layout } from '../layout'
import { ListItem } from '../list-item'
import { Screen } from '../screen'
import { Text } from '../text'
import { borderRadius } from '../tokens/metrics'
import { Specimens } from './Specimens'

/**
 * The code serves as the list key and as the stored selection, so it must be unique; the search
 * looks at the name.
 */
const CURRENCIES = [
  ['XBT', 'Bitcoin'],
  ['ETH', 'Ethereum'],
  ['SOL', 'Solana'],
  ['XRP', 'Ripple'],
  ['ADA', 'Cardano'],
  ['DOT', 'Polkadot'],
  ['XDG', 'Dogecoin'],
  ['LTC', 'Litecoin'],
  ['LINK', 'Chainlink'],
  ['ATOM', 'Cosmos'],
  ['UNI', 'Uniswap'],
  ['USDT', 'Tether'],
  ['USDC', 'USD Coin'],
  ['EUR', 'Euro'],
] as const

/**
 * Gives the screen a bounded height to fill, which it would otherwise have to take from the
 * gallery page around it.
 */
const Phone = ({ title, children }: { title: string; children: ReactNode }) => (
  <Specimens title={title}>
    <View style={styles.phone}>{children}</View>
  </Specimens>
)

const ignore = () => undefined

/**
 * The filter ignores case and matches anywhere in the name: 'coin' leaves Bitcoin, Dogecoin,
 * Litecoin and USD Coin, while 'xbt' leaves nothing. An empty search matches all names.
 */
const CurrencySearch = () => {
  const [isLoading, setIsLoading] = useState(false)
  const [search, setSearch] = useState('')
  // Undefined until a row is pressed, which keeps Continue disabled. The choice outlives the
  // search, so the button stays enabled even when the chosen row is filtered out.
  const [selected, setSelected] = useState<string>()
  // Raises the flag at once so that the refresh control shows its spinner, then lowers it after
  // 1.5 seconds.
  const reload = () => {
    setIsLoading(true)
    setTimeout(() => setIsLoading(false), 1500)
  }
  return (
    <Screen
      scrollable
      estimatedNavBarChildrenSize={56}
      header={
        <Screen.NavBar title="Deposit" subtitle="Choose a currency" onBack={ignore} onClose={ignore}>
          <SearchInput
            placeholder="Search"
            value={search}
            onChange={setSearch}
            spacingHorizontal={5}
            spacingBottom={4}
          />
        </Screen.NavBar>
      }
      footer={<Button text="Continue" disabled={!selected} spacingHorizontal={5} />}
    >
      <Screen.FlatList
        data={CURRENCIES.filter(([, name]) => name.toLowerCase().includes(search.toLowerCase()))}
        keyExtractor={([asset]) => asset}
        refreshControl={<Screen.RefreshControl refreshing={isLoading} onRefresh={reload} />}
        renderItem={({ item: [asset, name] }) => (
          <ListItem
            icon={<ListItem.AssetIcon asset={asset} />}
            selected={asset === selected}
            onPress={() => setSelected(asset)}
          >
            <ListItem.Left>
              <ListItem.LeftPrimaryLabel>{name}</ListItem.LeftPrimaryLabel>
            </ListItem.Left>
          </ListItem>
        )}
      />
    </Screen>
  )
}

export const ScreenGallery = () => (
  <>
    <Phone title="scrollable: search, list, pull to refresh">
      <CurrencySearch />
    </Phone>
    <Phone title="not scrollable, long title">
      <Screen
        header={<Screen.NavBar title="Address for withdrawals of Bitcoin on Lightning" onBack={ignore} />}
        footer={<Button text="Continue" spacing={5} />}
      >
        <Layout spacing={5}>
          <Text type="body1">The header, the content and the footer stand one below the other.</Text>
        </Layout>
      </Screen>
    </Phone>
  </>
)

/**
 * The hidden overflow clips the screen to the rounded corners.
 */
const styles = StyleSheet.create({
  phone: { width: '100%', maxWidth: 390, height: 640, borderRadius: borderRadius[8], overflow: 'hidden' },
})
