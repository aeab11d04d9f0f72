import { useEffect, useRef, type KeyboardEvent } from 'react'
import { Modal, View, type ViewStyle } from 'react-native'
import { usePressBeside } from '@veltra/platform/pressBeside'
import { addDocumentStyle } from '../documentStyle'
import type { MenuModalProps } from './MenuModal'

// The menu clips what lies outside of it.
addDocumentStyle('[role^=menuitem]:focus-visible{outline-offset:-2px}')

const STEPS: Record<string, (index: number, count: number) => number> = {
  ArrowUp: (index, count) => (index + count - 1) % count,
  ArrowDown: (index, count) => (index + 1) % count,
  Home: () => 0,
  End: (_, count) => count - 1,
}

const getItems = (menu: HTMLElement) => [...menu.querySelectorAll<HTMLElement>('[role^=menuitem]')]

const moveFocus = (event: KeyboardEvent<HTMLElement>) => {
  const items = getItems(event.currentTarget)
  const target = STEPS[event.key]?.(items.indexOf(event.target as HTMLElement), items.length)
  if (target === undefined) return
  event.preventDefault()
  items[target]?.focus()
}

export const MenuModal = ({ children, labelledBy, onClose }: MenuModalProps) => {
  const content = useRef<View>(null)
  // Has its place here because the modal first notes, in effects of its own, where the focus has to return to.
  useEffect(() => {
    const items = getItems(content.current as unknown as HTMLElement)
    const start = items.find(item => item.ariaChecked === 'true') ?? items[0]
    start?.focus()
  }, [])
  usePressBeside(onClose)
  return (
    <Modal transparent onRequestClose={onClose} aria-labelledby={labelledBy}>
      <View ref={content} style={APPEAR} {...{ onKeyDown: moveFocus }}>
        {children}
      </View>
    </Modal>
  )
}

// Only react-native-web knows keyframes.
const APPEAR = {
  flex: 1,
  animationDuration: '120ms',
  animationKeyframes: { from: { opacity: 0 }, to: { opacity: 1 } },
} as ViewStyle
