import { type ReactNode, useEffect, useRef } from 'react'
import { ActivityIndicator, type RefreshControlProps, StyleSheet, View } from 'react-native'
import { REFRESH_DISTANCE, watchPull } from './pullGesture'
import { useEffectEvent } from './useEffectEvent'

export type { RefreshControlProps }

/** react-native-web hands the scroll view over as the child. */
export const RefreshControl = ({
  children,
  style,
  refreshing,
  onRefresh,
  enabled = true,
  tintColor,
  progressViewOffset = 0,
  accessibilityLabel,
}: RefreshControlProps & { children?: ReactNode }) => {
  const frame = useRef<View>(null)

  const show = useEffectEvent((distance: number) => {
    const [scroller, indicator] = (frame.current as unknown as HTMLElement)
      .children as unknown as HTMLElement[]
    if (!scroller || !indicator) return
    const shown = refreshing ? REFRESH_DISTANCE : distance
    const transition = distance > 0 ? 'none' : '200ms ease-out'
    scroller.style.transition = `transform ${transition}`
    scroller.style.transform = shown ? `translateY(${shown}px)` : ''
    indicator.style.transition = `opacity ${transition}`
    indicator.style.opacity = String(Math.min(1, shown / REFRESH_DISTANCE))
  })
  const refresh = useEffectEvent(() => onRefresh?.())

  useEffect(() => {
    const scroller = (frame.current as unknown as HTMLElement).firstElementChild
    if (!enabled || !(scroller instanceof HTMLElement)) return undefined
    return watchPull(scroller, { onMove: distance => show(distance), onRefresh: () => refresh() })
  }, [enabled])

  useEffect(() => show(0), [refreshing])

  return (
    <View ref={frame} style={[style, styles.frame]}>
      {children}
      <View style={[styles.indicator, { top: progressViewOffset }]} aria-hidden={!refreshing}>
        <ActivityIndicator
          accessibilityLabel={accessibilityLabel}
          animating={refreshing}
          hidesWhenStopped={false}
          color={tintColor ?? undefined}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  indicator: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: REFRESH_DISTANCE,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
    opacity: 0,
  },
})
