import { useState, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '../button'
import { Layout } from '../layout'
import { Screen } from '../screen'
import { Text } from '../text'
import { borderRadius } from '../tokens/metrics'
import { Specimens } from './Specimens'

const HISTORY = Array.from({ length: 40 }, (_, index) => `Deposit ${40 - index}`)

const Phone = ({ title, children }: { title: string; children: ReactNode }) => (
  <Specimens title={title}>
    <View style={styles.phone}>{children}</View>
  </Specimens>
)

const ignore = () => undefined

const History = () => {
  const [isLoading, setIsLoading] = useState(false)
  const reload = () => {
    setIsLoading(true)
    setTimeout(() => setIsLoading(false), 1500)
  }
  return (
    <Screen
      scrollable
      header={<Screen.NavBar title="History" subtitle="Spot wallet" onBack={ignore} onClose={ignore} />}
      footer={<Button text="Deposit" spacingHorizontal={5} />}
    >
      <Screen.FlatList
        data={HISTORY}
        keyExtractor={item => item}
        refreshControl={<Screen.RefreshControl refreshing={isLoading} onRefresh={reload} />}
        renderItem={({ item }) => (
          <Layout spacingHorizontal={5} spacingVertical={4}>
            <Text>{item}</Text>
          </Layout>
        )}
      />
    </Screen>
  )
}

export const ScreenGallery = () => (
  <>
    <Phone title="scrollable, with a list: pull to refresh">
      <History />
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

const styles = StyleSheet.create({
  phone: { width: '100%', maxWidth: 390, height: 640, borderRadius: borderRadius[8], overflow: 'hidden' },
})
