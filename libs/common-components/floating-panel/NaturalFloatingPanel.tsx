import { useEffect, useImperativeHandle, useRef, useState, type Ref } from 'react'
import { View, type LayoutChangeEvent, type StyleProp, type ViewStyle } from 'react-native'
import { makeMutable } from 'react-native-reanimated'
import { useDisableKeyboardController } from '@veltra/platform/keyboardController'
import { isAndroid } from '@veltra/platform/os'
import { useWindowHeight } from '@veltra/platform/windowHeight'
import { useWindowInsets } from '@veltra/platform/windowInsets'
import { FloatingPanel } from './FloatingPanel'
import { getFreeGap, MIN_FREE_GAP } from './geometry'
import type { FloatingPanelProps, FloatingPanelRef } from './types'

export interface NaturalFloatingPanelRef {
  dismiss: () => void
}

export interface NaturalFloatingPanelProps extends Omit<
  FloatingPanelProps,
  | 'ref'
  | 'stops'
  | 'initialPosition'
  | 'minContentSpace'
  | 'androidMarginTop'
  | 'visibilityAnimated'
  | 'style'
> {
  ref?: Ref<NaturalFloatingPanelRef>
  contentContainerStyle?: StyleProp<ViewStyle>
  /** Content that grows later leaves the panel as it is. */
  calculateHeightOnce?: boolean
  /** Room for content that comes later. */
  contentExtraHeight?: number
  isModal?: boolean
}

/** All these panels fade as one. */
const visibility = makeMutable(1)

type Measured = Partial<Record<'content' | 'header' | 'footer', number>>

/** A panel that opens as high as what it holds. What doesn't fit into the window scrolls. */
export const NaturalFloatingPanel = ({
  ref,
  contentContainerStyle,
  calculateHeightOnce = false,
  contentExtraHeight = 0,
  isModal = false,
  header,
  footer,
  nonScrolling,
  children,
  ...props
}: NaturalFloatingPanelProps) => {
  const panel = useRef<FloatingPanelRef>(null)
  // One that comes later must not hide the open panel until it is measured.
  const [measured, setMeasured] = useState<Measured>({
    header: header ? undefined : 0,
    footer: footer ? undefined : 0,
  })
  const insets = useWindowInsets()
  const windowHeight = useWindowHeight()
  const topInsets = insets.top * (isModal ? 2 : 1)
  const gap = getFreeGap({
    windowHeight,
    heights: [measured.content, header ? measured.header : 0, footer ? measured.footer : 0],
    insets: topInsets + (props.iosNoSafeBottomPadding ? 0 : insets.bottom),
  })

  useDisableKeyboardController()
  useImperativeHandle(ref, () => ({ dismiss: () => panel.current?.moveTo('hidden') }), [])
  useEffect(() => {
    // Another height must not bring back what was told to close.
    if (gap !== undefined && !panel.current?.isClosing()) panel.current?.moveTo('full')
  }, [gap])

  const measure =
    (part: keyof Measured) =>
    ({ nativeEvent }: LayoutChangeEvent) => {
      if (calculateHeightOnce && gap !== undefined) return
      // Browsers report fractions, for which the panel must not move again.
      const height = Math.ceil(nativeEvent.layout.height)
      setMeasured(before => (before[part] === height ? before : { ...before, [part]: height }))
    }

  const workingGap = gap === undefined ? MIN_FREE_GAP : gap - contentExtraHeight
  return (
    <FloatingPanel
      {...props}
      ref={panel}
      stops={[isAndroid ? windowHeight - workingGap : workingGap]}
      initialPosition="tip"
      androidMarginTop={10}
      visibilityAnimated={visibility}
      nonScrolling={nonScrolling ?? (gap !== undefined && gap > MIN_FREE_GAP)}
      header={header ? <View onLayout={measure('header')}>{header}</View> : undefined}
      footer={footer ? <View onLayout={measure('footer')}>{footer}</View> : undefined}
      style={gap === undefined && HIDDEN}
    >
      <View onLayout={measure('content')} style={contentContainerStyle}>
        {children}
      </View>
    </FloatingPanel>
  )
}

const HIDDEN = { opacity: 0 }
