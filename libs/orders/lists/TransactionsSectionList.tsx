import type { ComponentType, ReactElement, Ref } from 'react'
import {
  SectionList,
  StyleSheet,
  View,
  type ScrollViewProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native'
import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { useContainerStyle } from '@veltra/design/container/styles'
import { spacing } from '@veltra/design/tokens/metrics'
import { SectionHeader } from './SectionHeader'

export interface TransactionsSection<Item> {
  /** Absent while it loads. */
  title?: string
  data: readonly Item[]
  renderItem: (row: { item: Item; index: number }) => ReactElement
  keyExtractor: (item: Item, index: number) => string
}

type Part = ComponentType | ReactElement

interface TransactionsSectionListProps<Item> {
  sections: readonly TransactionsSection<Item>[]
  /** Runs at the end of the list; whether there is more is for the caller to know. */
  onFetchMore?: () => void
  refreshControl?: ScrollViewProps['refreshControl']
  ListHeaderComponent?: Part
  ListFooterComponent?: Part
  ListEmptyComponent?: Part
  contentContainerStyle?: StyleProp<ViewStyle>
  sectionListRef?: Ref<SectionList<Item, TransactionsSection<Item>>>
}

/** What the user has done, by period, in one container whose headers stay in sight. */
export const TransactionsSectionList = <Item,>({
  sections,
  onFetchMore,
  contentContainerStyle,
  sectionListRef,
  ...parts
}: TransactionsSectionListProps<Item>) => {
  const { borderRadius } = useContainerStyle()
  const corners = { borderTopLeftRadius: borderRadius, borderTopRightRadius: borderRadius }
  return (
    <View style={[styles.frame, corners]}>
      <SectionList<Item, TransactionsSection<Item>>
        {...parts}
        ref={sectionListRef}
        sections={sections}
        stickySectionHeadersEnabled
        initialNumToRender={10}
        scrollIndicatorInsets={{ top: borderRadius }}
        contentContainerStyle={[corners, contentContainerStyle]}
        renderSectionHeader={({ section: { title } }) => (
          <SectionHeader style="mid" title={title ?? <SkeletonLoader.Text width={80} />} />
        )}
        onEndReached={() => onFetchMore?.()}
        onEndReachedThreshold={0.1}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { flex: 1, marginHorizontal: spacing[3], overflow: 'hidden' },
})
