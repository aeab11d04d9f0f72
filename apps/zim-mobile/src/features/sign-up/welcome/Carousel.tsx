import { useRef, useState, type ReactNode } from 'react'
import {
  ScrollView,
  StyleSheet,
  View,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native'
import { Layout } from '@veltra/design/layout'
import { Pressable } from '@veltra/platform/Pressable'
import { CarouselDot } from './CarouselDot'

interface CarouselProps<Item> {
  items: readonly Item[]
  renderPage: (item: Item) => ReactNode
  /** How long a page shows, in milliseconds. */
  duration?: number
}

/** Pages that turn by themselves, up to the last one. Who holds a finger on one can read it to its end. */
export const Carousel = <Item,>({ items, renderPage, duration }: CarouselProps<Item>) => {
  const pages = useRef<ScrollView>(null)
  const [width, setWidth] = useState(0)
  const [current, setCurrent] = useState(0)
  const [isPaused, setIsPaused] = useState(false)

  const measure = ({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width)
  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    if (width > 0) setCurrent(Math.round(nativeEvent.contentOffset.x / width))
  }
  const goOn = () => {
    if (current >= items.length - 1) return
    setCurrent(current + 1)
    pages.current?.scrollTo({ x: (current + 1) * width, animated: false })
  }

  return (
    <View style={styles.carousel} onLayout={measure}>
      <ScrollView
        ref={pages}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={50}
        onScroll={follow}
        style={styles.carousel}
      >
        {items.map((item, index) => (
          <Pressable
            key={index}
            accessible={false}
            tabIndex={-1}
            delayLongPress={200}
            onLongPress={() => setIsPaused(true)}
            onPressOut={() => setIsPaused(false)}
            style={[styles.page, { width }]}
          >
            {renderPage(item)}
          </Pressable>
        ))}
      </ScrollView>
      <Layout horizontal justify="center" gap={2} spacingVertical={5} aria-hidden>
        {items.map((_item, index) => (
          <CarouselDot
            key={index}
            isPrevious={index < current}
            isCurrent={index === current}
            isLast={index === items.length - 1}
            isPaused={isPaused}
            duration={duration}
            onNext={goOn}
          />
        ))}
      </Layout>
    </View>
  )
}

const styles = StyleSheet.create({
  carousel: { flex: 1 },
  // In a browser the pages stand in frames, which don't make them as high as themselves.
  page: { height: '100%' },
})
