import { FlashList, type FlashListRef } from '@shopify/flash-list'
import { useEffect, useImperativeHandle, useMemo, useRef, type ReactElement, type Ref } from 'react'
import type { ScrollViewProps } from 'react-native'
import { useConstCallback } from '@veltra/design/hooks'

export interface RowListHandle {
  scrollToTop: () => void
}

export interface RowListProps<Item> extends Pick<
  ScrollViewProps,
  'refreshControl' | 'keyboardDismissMode' | 'keyboardShouldPersistTaps' | 'bounces' | 'contentContainerStyle'
> {
  data: readonly Item[]
  keyExtractor: (item: Item) => string
  /** Must keep its identity, or every row is drawn anew. */
  renderItem: (item: Item) => ReactElement
  /** Scrolls away above the rows. */
  header?: ReactElement
  /** Lies between header and rows, and stays at the top while the rows scroll on beneath it. */
  stickyHeader?: ReactElement
  footer?: ReactElement
  /** Another one tells that the rows are of another list, which begins anew. */
  listKey?: string
  /** Hears which rows are seen. It can't be another one later on. */
  onViewableItemsChanged?: (change: { viewableItems: { item: Item }[] }) => void
  ref?: Ref<RowListHandle>
  testID?: string
}

/** Stands for the sticky header, which a phone's list takes for its first row. */
const STICKY = Symbol('sticky header')
type Entry<Item> = Item | typeof STICKY

/** A long list of rows. Phones draw those near the screen and use them again for others as the list scrolls. */
export const RowList = <Item,>({
  data,
  keyExtractor,
  renderItem,
  header,
  stickyHeader,
  footer,
  onViewableItemsChanged,
  ref,
  ...props
}: RowListProps<Item>) => {
  const list = useRef<FlashListRef<Entry<Item>>>(null)
  useImperativeHandle(
    ref,
    () => ({ scrollToTop: () => list.current?.scrollToOffset({ offset: 0, animated: true }) }),
    [],
  )
  const hasSticky = !!stickyHeader
  const entries = useMemo((): Entry<Item>[] => (hasSticky ? [STICKY, ...data] : [...data]), [hasSticky, data])
  const seenPlaces = useRef<readonly number[]>([])
  const reportViewable = useConstCallback(() => {
    const seen = seenPlaces.current.map(place => entries[place])
    onViewableItemsChanged?.({
      viewableItems: seen.flatMap(item => (item === undefined || item === STICKY ? [] : [{ item }])),
    })
  })
  // The list tells which of its places are seen, but not when other rows take them.
  useEffect(reportViewable, [reportViewable, entries])
  const keepPlaces = useConstCallback(({ viewableItems }: { viewableItems: { index: number | null }[] }) => {
    seenPlaces.current = viewableItems.flatMap(({ index }) => index ?? [])
    reportViewable()
  })
  return (
    <FlashList
      {...props}
      ref={list}
      data={entries}
      extraData={stickyHeader}
      // Otherwise it would follow its first row to wherever a search or another order puts that.
      maintainVisibleContentPosition={{ disabled: true }}
      keyExtractor={entry => (entry === STICKY ? 'sticky' : keyExtractor(entry))}
      getItemType={entry => (entry === STICKY ? 'sticky' : 'row')}
      renderItem={({ item }) => (item === STICKY ? (stickyHeader ?? null) : renderItem(item))}
      stickyHeaderIndices={hasSticky ? [0] : undefined}
      ListHeaderComponent={header}
      ListFooterComponent={footer}
      onViewableItemsChanged={keepPlaces}
    />
  )
}
