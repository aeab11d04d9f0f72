import { useLayoutEffect, useRef } from 'react'
import { View } from 'react-native'
import type { LiveStyle, LiveViewProps } from './liveView'
import { useEffectEvent } from './useEffectEvent'

export type { LiveStyle, LiveViewProps } from './liveView'

const toCss = (style: LiveStyle): Partial<CSSStyleDeclaration> => {
  if ('opacity' in style) return { opacity: String(style.opacity) }
  if ('width' in style) return style
  if ('paddingBottom' in style) return { paddingBottom: `${style.paddingBottom}px` }
  if ('scale' in style) return { transform: `scale(${style.scale})` }
  return { transform: style.translateY ? `translateY(${style.translateY}px)` : '' }
}

// Reanimated numbers its own listeners upwards.
let lastId = 0

/** A view whose style follows a number without a render. */
export const LiveView = ({ value, toStyle, ...props }: LiveViewProps) => {
  const view = useRef<View>(null)
  const write = useEffectEvent((current: number) => {
    Object.assign((view.current as unknown as HTMLElement).style, toCss(toStyle(current)))
  })
  // After each render: what the style is made of may have changed.
  useLayoutEffect(() => write(value?.get() ?? 0))
  useLayoutEffect(() => {
    if (!value) return
    const id = --lastId
    value.addListener(id, current => write(current))
    return () => value.removeListener(id)
  }, [value])
  return <View ref={view} {...props} />
}
