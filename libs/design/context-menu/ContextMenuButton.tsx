import { useRef, useState, type ReactNode } from 'react'
import type { AccessibilityProps, LayoutRectangle, StyleProp, View, ViewStyle } from 'react-native'
import { Touchable } from '../touchable'
import { FaceContext } from '../touchable/FaceContext'
import { choose, isChosen, type Choice, type ContextMenuButtonItem } from './choice'
import { ContextMenu } from './ContextMenu'
import { triggerProps } from './semantics'

export type ContextMenuButtonProps<Id extends string = string> = AccessibilityProps &
  Choice<Id> & {
    /** What is shown and pressed. An icon button in here needs no press of its own. */
    children?: ReactNode
    items: readonly ContextMenuButtonItem<Id>[]
    onShow?: () => void
    /** After a choice as well as without one. */
    onHide?: () => void
    style?: StyleProp<ViewStyle>
    testID?: string
  }

/** A second press within this time of an opening, in milliseconds, is taken for a slip. */
const PAUSE = 300

export const ContextMenuButton = <Id extends string>({
  children,
  items,
  onShow,
  onHide,
  style,
  testID,
  multiselect,
  value,
  onChange,
  ...accessibilityProps
}: ContextMenuButtonProps<Id>) => {
  const button = useRef<View>(null)
  const openedAt = useRef(-PAUSE)
  const [anchor, setAnchor] = useState<LayoutRectangle>()
  const choice = { multiselect, value, onChange } as Choice<Id>

  const open = () => {
    if (performance.now() - openedAt.current < PAUSE) return
    openedAt.current = performance.now()
    button.current?.measureInWindow((x, y, width, height) => setAnchor({ x, y, width, height }))
    onShow?.()
  }

  const close = () => {
    setAnchor(undefined)
    onHide?.()
  }

  return (
    <>
      <Touchable
        {...triggerProps}
        {...accessibilityProps}
        ref={button}
        accessibilityState={{ expanded: !!anchor }}
        onPress={open}
        activeOpacity={0.6}
        style={style}
        testID={testID}
      >
        <FaceContext value>{children}</FaceContext>
      </Touchable>
      {anchor && (
        <ContextMenu
          anchor={anchor}
          items={items.map(item => ({ ...item, selected: isChosen(choice, item.id) }))}
          multiselect={multiselect}
          onSelect={id => {
            choose(choice, id)
            close()
          }}
          onDismiss={close}
        />
      )}
    </>
  )
}
