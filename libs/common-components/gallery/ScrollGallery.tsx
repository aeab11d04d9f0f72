import { use, useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import { Foundation } from '@veltra/design/Foundation'
import { Specimens } from '@veltra/design/gallery/Specimens'
import { ListItem } from '@veltra/design/list-item'
import { Text } from '@veltra/design/text'
import { LiveView, type LiveStyle } from '@veltra/platform/liveView'
import { ListFooterButton } from '../asset-list-item'
import { ContextFlatList, ScrollContext } from '../context-scroll'
import { SampleScreen } from './SampleScreen'

const ROW_HEIGHT = 52

const toBadgeStyle = (position: number): LiveStyle => {
  'worklet'
  return { opacity: Math.min(1, Math.max(0, position / ROW_HEIGHT)) }
}

/** Stands in the list, and knows how far it is scrolled. */
const ScrolledBadge = () => {
  const list = use(ScrollContext)
  const [sizeChanges, setSizeChanges] = useState(0)
  useEffect(() => list?.onLayout(() => setSizeChanges(count => count + 1)), [list])
  return (
    <LiveView value={list?.scrollPosition} toStyle={toBadgeStyle} style={styles.badge}>
      <Text type="label3" tone="neutral">{`scrolled · ${sizeChanges} sizes`}</Text>
    </LiveView>
  )
}

const List = () => {
  const [count, setCount] = useState(12)
  return (
    <ContextFlatList
      data={Array.from({ length: count }, (_, index) => `Row ${index + 1}`)}
      keyExtractor={row => row}
      renderItem={({ item }) => (
        <ListItem>
          <ListItem.Left>
            <ListItem.LeftPrimaryLabel>{item}</ListItem.LeftPrimaryLabel>
          </ListItem.Left>
        </ListItem>
      )}
      stickyHeaderIndices={[0]}
      ListHeaderComponent={ScrolledBadge}
      ListFooterComponent={<ListFooterButton onPress={() => setCount(count + 12)} hidden={count > 30} />}
    />
  )
}

export const ScrollGallery = () => (
  <Specimens title="a header that follows the list">
    <SampleScreen component={List} height={400} />
  </Specimens>
)

const styles = StyleSheet.create({
  badge: { padding: Foundation.spacing[3], alignItems: 'center' },
})
