/*
 * Works out how high a sheet can stand from its stops, the window, the insets and the keyboard,
 * and draws it, with a backdrop unless it is modeless. Those measures go to usePanelMotion, which
 * gives back the drag gestures, the animated styles and `moveTo`. The backdrop, the escape action
 * and the handle all close the panel through `moveTo`. That handle reaches the parent by `ref` and
 * the content by context. When the keyboard or the measured window changes, a new render derives
 * all the sizes afresh.
 */
import { createContext, useImperativeHandle, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { GestureDetector } from 'react-native-gesture-handler'
import Animated from 'react-native-reanimated'
import { BlurView } from '@veltra/design/blur'
import { useThemeContext } from '@veltra/design/palette'
import { color } from '@veltra/design/tokens/colors'
import { borderRadius } from '@veltra/design/tokens/metrics'
import { getDragDismissal } from '@veltra/platform/dragDismissal'
import { useFocusTrap } from '@veltra/platform/focusTrap'
import { useLiveNumber } from '@veltra/platform/liveNumber'
import { isAndroid } from '@veltra/platform/os'
import { Pressable } from '@veltra/platform/Pressable'
import { useScrollByKeys } from '@veltra/platform/scrollByKeys'
import { scrollTo } from '@veltra/platform/scrollTo'
import { useScrollToInput } from '@veltra/platform/scrollToInput'
import { SecondTapDrop } from '@veltra/platform/secondTap'
import { useWindowHeight } from '@veltra/platform/windowHeight'
import { useWindowInsets } from '@veltra/platform/windowInsets'
import { useKeyboardHeight } from '../KeyboardHeight'
import { FloatingPanelPanHandle } from './FloatingPanelPanHandle'
import type { FloatingPanelProps, FloatingPanelRef } from './types'
import { useBottomSheetBackgroundColor } from './useBottomSheetBackgroundColor'
import { usePanelMotion } from './usePanelMotion'

/** Beside the keyboard of a phone that is turned, a panel this low has no room for its header. */
const LOWEST_WITH_HEADER = 220

/** The panel around, for content that moves or closes it. */
export const FloatingPanelContext = createContext<FloatingPanelRef | null>(null)

/** A sheet over the screen, which can be dragged between resting positions and closed by dragging it down. */
export const FloatingPanel = ({
  ref,
  stops,
  minContentSpace,
  style,
  header,
  footer,
  backgroundColor = 'vdsPanelBackground',
  hasBlur = false,
  noHandle = false,
  nonScrolling = false,
  disableBackdropTap = false,
  isModeless = false,
  androidMarginTop = 0,
  androidKeyboardShouldPersistTaps = 'handled',
  androidKeyboardDismissMode = 'none',
  iosNoSafeBottomPadding = false,
  iosDisableSafeBottomPaddingForKeyboard = false,
  iosDisableNativeKeyboardDetection = false,
  accessibilityLabel,
  children,
  ...motion
}: FloatingPanelProps) => {
  const { t } = useTranslation()
  // `backgroundColor` may be a name in the theme or a colour itself, which is used as it is when
  // the theme lacks it.
  const { theme } = useThemeContext()
  const insets = useWindowInsets()
  const windowHeight = useWindowHeight()
  const keyboardHeight = useKeyboardHeight()
  const solidColor = useBottomSheetBackgroundColor()
  const panel = useRef<View>(null)
  const scrollView = useRef<ScrollView>(null)
  // Written by onScroll, and handed to what scrolls a view or an input into sight.
  const scrollPosition = useLiveNumber()
  // Android may take the keyboard off what holds the panel, and not off the window.
  const [room, setRoom] = useState(windowHeight)
  // What the layout has already lost to the keyboard, and must not be counted twice. With a window
  // of 800, a keyboard of 300 and a top inset of 24, a layout cut to 500 gives taken 300 and lift
  // 0, an uncut one taken 0 and lift 300. The largest height is 476 in both.
  const taken = isAndroid ? Math.max(0, windowHeight - room) : 0

  // Stops are heights on Android and free space above the panel elsewhere; from here on all are
  // gaps. In a window of 800 with a margin of 10, an Android stop of 600 gives 200, and one of 795
  // gives 10 instead of 5.
  const gaps = stops.map(stop => (isAndroid ? Math.max(androidMarginTop, windowHeight - stop) : stop))
  const isLifted = isAndroid || !iosDisableNativeKeyboardDetection
  const lift = isLifted ? Math.max(0, keyboardHeight - taken) : 0
  // The height at the highest stop, which has the smallest gap, counted from below the top inset.
  // `stops` must hold at least one value, since Math.min() of nothing is Infinity.
  const openHeight = windowHeight - insets.top - Math.min(...gaps)
  const largestHeight = windowHeight - taken - insets.top - lift
  const height = Math.min(openHeight, largestHeight)
  // What the keyboard leaves no room for has to be scrolled to.
  const isScrolling = !nonScrolling || height < openHeight
  // A header that changes place gets another parent, so React mounts it anew and its own state is
  // lost.
  const isHeaderScrolling = height < LOWEST_WITH_HEADER
  const isKeyboardPadded = iosDisableSafeBottomPaddingForKeyboard && keyboardHeight > 0
  // Despite their names, both flags count on Android too.
  const bottomPadding = iosNoSafeBottomPadding || isKeyboardPadded ? 0 : insets.bottom

  // The measures follow the spread, so nothing in `motion` can replace them.
  const { createGesture, moveTo, isClosing, panelStyle, backdropStyle } = usePanelMotion({
    ...motion,
    gaps,
    height,
    lift,
    windowHeight,
  })
  const close = () => moveTo('hidden')
  // With the backdrop tap disabled, neither the focus trap nor the screen reader's escape gets a
  // way to close.
  const escape = disableBackdropTap ? undefined : close

  useFocusTrap(panel, escape, isModeless)
  useScrollByKeys(scrollView)
  useScrollToInput(scrollView, { scrollPosition, top: 0, bottom: 0, isAboveKeyboard: true })
  // Built anew at each render, and put into the ref each time, as no dependency list is given. The
  // ref thus has the current `moveTo`, and readers of the context render again with the panel.
  const handle: FloatingPanelRef = {
    moveTo,
    isClosing,
    scrollToBottom: (animated = false) => scrollView.current?.scrollToEnd({ animated }),
    reveal: view => scrollTo(scrollView.current, view, scrollPosition),
  }
  useImperativeHandle(ref, () => handle)

  return (
    <FloatingPanelContext value={handle}>
      <View
        style={styles.window}
        onLayout={isAndroid ? ({ nativeEvent }) => setRoom(nativeEvent.layout.height) : undefined}
      >
        {!isModeless && (
          <Animated.View style={[StyleSheet.absoluteFill, styles.backdrop, backdropStyle]}>
            <Pressable
              style={StyleSheet.absoluteFill}
              disabled={disableBackdropTap}
              onPress={close}
              accessibilityRole="button"
              accessibilityLabel={t('Shared.close')}
            />
          </Animated.View>
        )}
        {/* The whole panel can be dragged, or its header alone where the content scrolls. */}
        <GestureDetector gesture={createGesture(!isScrolling)}>
          <Animated.View
            ref={panel}
            role="dialog"
            aria-modal={!isModeless}
            accessibilityViewIsModal={!isModeless}
            accessibilityLabel={accessibilityLabel}
            onAccessibilityEscape={escape}
            style={[
              styles.panel,
              isModeless && styles.edge,
              { maxHeight: largestHeight, bottom: lift, paddingBottom: bottomPadding },
              { backgroundColor: theme[backgroundColor] ?? backgroundColor },
              panelStyle,
              style,
            ]}
          >
            {hasBlur && <BlurView solidColor={solidColor} style={StyleSheet.absoluteFill} />}
            <GestureDetector gesture={createGesture(isScrolling)}>
              <View>
                {!noHandle && <FloatingPanelPanHandle />}
                {!isHeaderScrolling && header}
              </View>
            </GestureDetector>
            <ScrollView
              ref={scrollView}
              style={[styles.body, { minHeight: minContentSpace }]}
              scrollEnabled={isScrolling}
              bounces={false}
              keyboardShouldPersistTaps={androidKeyboardShouldPersistTaps}
              {...getDragDismissal(androidKeyboardDismissMode)}
              onScroll={({ nativeEvent }) => scrollPosition.set(nativeEvent.contentOffset.y)}
              scrollEventThrottle={16}
            >
              {isHeaderScrolling && header}
              {children}
            </ScrollView>
            {footer}
            <SecondTapDrop />
          </Animated.View>
        </GestureDetector>
      </View>
    </FloatingPanelContext>
  )
}

/**
 * The window itself takes no touches ('box-none'), so the screen beneath a modeless panel, which
 * has no backdrop, can still be used beside it.
 */
const styles = StyleSheet.create({
  window: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    overflow: 'hidden',
    pointerEvents: 'box-none',
  },
  backdrop: { backgroundColor: color.black.pure },
  panel: {
    position: 'absolute',
    left: 0,
    right: 0,
    overflow: 'hidden',
    borderTopLeftRadius: borderRadius[7],
    borderTopRightRadius: borderRadius[7],
  },
  /** No backdrop sets it off from what it covers. */
  edge: { boxShadow: '0 0 12px rgba(0, 0, 0, 0.16)' },
  body: { flex: 1 },
})
