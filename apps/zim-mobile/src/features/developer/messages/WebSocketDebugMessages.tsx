import { useEffect, useState } from 'react'
import { StyleSheet, type ListRenderItem } from 'react-native'
import { useStore } from 'react-redux'
import { KeyboardAwareScreen } from '@veltra/common-components/keyboard-aware-screen'
import { Button } from '@veltra/design/button'
import { Divider } from '@veltra/design/divider'
import { SearchInput } from '@veltra/design/input'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import type { RootState } from '@veltra/framework/state'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { clearWebSocketDebugMessages } from '@veltra/web-socket/state/actions'
import { messagesLoggedSelector } from '@veltra/web-socket/state/selectors'
import { findEntries, type Entry } from './entries'
import { MessageRow } from './MessageRow'

const REFRESH_INTERVAL_IN_MS = 1000
const SEARCH_HEIGHT = 64

const drawRow: ListRenderItem<Entry> = ({ item }) => <MessageRow {...item.message} />
const getKey = ({ key }: Entry) => key

/** What the feeds have received and sent, newest first. It looks once a second, as the busy ones never rest. */
export const WebSocketDebugMessages = () => {
  const { goBack } = useNavigation()
  const { dispatch, getState } = useStore<RootState>()
  const [search, setSearch] = useState('')
  const [entries, setEntries] = useState<readonly Entry[]>([])

  useEffect(() => {
    const show = () => setEntries(findEntries(messagesLoggedSelector(getState()), search))
    const timer = setInterval(show, REFRESH_INTERVAL_IN_MS)
    return () => clearInterval(timer)
  }, [getState, search])

  const clear = () => {
    dispatch(clearWebSocketDebugMessages())
    setEntries([])
  }
  return (
    <KeyboardAwareScreen
      scrollable
      estimatedNavBarChildrenSize={SEARCH_HEIGHT}
      header={
        <Screen.NavBar title="WebSocket Debug" onBack={goBack}>
          <Layout horizontal align="center" gap={3} spacingHorizontal={5} spacingBottom={4}>
            <Layout flex>
              <SearchInput
                placeholder="Search for some JSON"
                autoCapitalize="none"
                value={search}
                onChange={setSearch}
              />
            </Layout>
            <Button text="Clear" emphasis="medium" size="lg" onPress={clear} />
          </Layout>
        </Screen.NavBar>
      }
    >
      <Screen.FlatList
        data={entries}
        // There is nothing else in it by which keys could scroll it.
        tabIndex={0}
        renderItem={drawRow}
        keyExtractor={getKey}
        ItemSeparatorComponent={Divider}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      />
    </KeyboardAwareScreen>
  )
}

const styles = StyleSheet.create({ content: { paddingBottom: 16 } })
