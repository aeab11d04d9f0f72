import { useImperativeHandle, useRef, type Ref } from 'react'
import { ScrollView, StyleSheet, type LayoutChangeEvent } from 'react-native'
import { arrowKeyProps } from '../arrowKeys'
import { useConstCallback, useSpacingStyle } from '../hooks'
import type { SpacingProps } from '../styleUtils'
import { spacing } from '../tokens/metrics'
import { TabButton, type Tab } from './TabButton'

/** Between two tabs. */
export const TAB_BUTTON_SPACING = spacing[2]

/** Whether a strip that scrolls sideways gives way a little beyond its ends. */
export const SCROLL_VIEW_OVERFLOW = true

export type TabsRef<Id extends string = string> = { scrollToTab: (id: Id) => void }

/** The spacing props are the room around the tabs within the strip, which scrolls along with them. */
export type TabsProps<Id extends string = string> = SpacingProps & {
  tabs: readonly Tab<Id>[]
  selectedTabId?: Id
  /** Also called for the selected tab. */
  onChange: (id: Id) => void
  tabsRef?: Ref<TabsRef<Id>>
  /** Shows the selected tab in a strip that is longer than the screen. */
  scrollToTabOnLayout?: boolean
}

export const Tabs = <Id extends string>({
  tabs,
  selectedTabId,
  onChange,
  tabsRef,
  scrollToTabOnLayout = false,
  ...props
}: TabsProps<Id>) => {
  const { spacingStyle } = useSpacingStyle(props, undefined, 'padding')
  const scrollView = useRef<ScrollView>(null)
  const positions = useRef<Partial<Record<Id, number>>>({})

  const scrollToTab = (id: Id) => {
    const x = positions.current[id]
    if (x === undefined) return
    const start = x - TAB_BUTTON_SPACING - (spacingStyle.paddingLeft ?? 0)
    scrollView.current?.scrollTo({ x: Math.max(start, 0) })
  }
  useImperativeHandle(tabsRef, () => ({ scrollToTab }))

  const recordPosition = useConstCallback((id: Id, { nativeEvent }: LayoutChangeEvent) => {
    positions.current[id] = nativeEvent.layout.x
    if (scrollToTabOnLayout && id === selectedTabId) scrollToTab(id)
  })

  return (
    <ScrollView
      ref={scrollView}
      {...arrowKeyProps}
      horizontal
      accessibilityRole="tablist"
      showsHorizontalScrollIndicator={false}
      bounces={SCROLL_VIEW_OVERFLOW}
      overScrollMode={SCROLL_VIEW_OVERFLOW ? 'auto' : 'never'}
      // A press beside an open keyboard closes it and still counts.
      keyboardShouldPersistTaps="handled"
      style={styles.strip}
      contentContainerStyle={[styles.row, spacingStyle]}
    >
      {tabs.map(tab => (
        <TabButton
          key={tab.id}
          {...tab}
          selected={tab.id === selectedTabId}
          onChange={onChange}
          onLayout={tabsRef || scrollToTabOnLayout ? recordPosition : undefined}
        />
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  // A strip is as high as its tabs, also in a column with room to spare.
  strip: { flexGrow: 0 },
  row: { flexDirection: 'row', alignItems: 'center', gap: TAB_BUTTON_SPACING },
})
