import { FlashList, type FlashListRef } from '@shopify/flash-list'
import { useImperativeHandle, useRef, type ReactElement, type Ref } from 'react'

export interface RowListHandle {
  scrollToTop: () => void
}

export interface RowListProps<Item> {
  data: readonly Item[]
  keyExtractor: (item: Item) => string
  /** Must keep its identity, or every row is drawn anew. */
  renderItem: (item: Item) => ReactElement
  /** Hears which rows are seen. It can't be another one later on. */
  onViewableItemsChanged?: (change: { viewableItems: { item: Item }[] }) => void
  ref?: Ref<RowListHandle>
  testID?: string
}

/** A long list of rows. Phones draw those near the screen and use them again for others as the list scrolls. */
export const RowList = <Item,>({ renderItem, ref, ...props }: RowListProps<Item>) => {
  const list = useRef<FlashListRef<Item>>(null)
  useImperativeHandle(
    ref,
    () => ({ scrollToTop: () => list.current?.scrollToOffset({ offset: 0, animated: true }) }),
    [],
  )
  return <FlashList ref={list} renderItem={({ item }) => renderItem(item)} {...props} />
}
