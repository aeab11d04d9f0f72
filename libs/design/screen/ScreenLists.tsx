/*
 * Fits the three kinds of list into a scrollable screen. Each passes its props on to the animated
 * container, then spreads the hook's result over them, so the hook wins wherever both set a prop.
 */
import type { FlashListProps, FlashListRef } from '@shopify/flash-list'
import type { Ref } from 'react'
import type { DefaultSectionT, FlatList, FlatListProps, SectionList, SectionListProps } from 'react-native'
import { Scrollers } from './scrollers'
import { useScreenListProps } from './useScreenListProps'

export type ScreenFlatListProps<Item> = FlatListProps<Item> & { ref?: Ref<FlatList<Item>> }
export type ScreenSectionListProps<Item, Section> = SectionListProps<Item, Section> & {
  ref?: Ref<SectionList<Item, Section>>
}
export type ScreenFlashListProps<Item> = FlashListProps<Item> & { ref?: Ref<FlashListRef<Item>> }

/**
 * The caller's content style survives being replaced, because the hook has read it first: a
 * padding of 8 below a header of 100 comes back as 108.
 */
export const ScreenFlatList = <Item,>(props: ScreenFlatListProps<Item>) => (
  <Scrollers.FlatList {...props} {...useScreenListProps(props.contentContainerStyle)} />
)

export const ScreenSectionList = <Item, Section = DefaultSectionT>(
  props: ScreenSectionListProps<Item, Section>,
) => <Scrollers.SectionList {...props} {...useScreenListProps(props.contentContainerStyle)} />

/** For long lists: phones use the rows that have left the screen again for others. */
export const ScreenFlashList = <Item,>(props: ScreenFlashListProps<Item>) => (
  <Scrollers.FlashList {...props} {...useScreenListProps(props.contentContainerStyle)} />
)
