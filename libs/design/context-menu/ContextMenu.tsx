import { useRef } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions, View, type LayoutRectangle } from 'react-native'
import { Pressable } from '@veltra/platform/Pressable'
import { OverlayTapDrop } from '@veltra/platform/secondTap'
import { useWindowInsets } from '@veltra/platform/windowInsets'
import { CheckSmall } from '../icons/CheckSmall'
import { FoundationText } from '../text/FoundationText'
import { useTheme } from '../theme'
import { color } from '../tokens/colors'
import { borderRadius, spacing } from '../tokens/metrics'
import { Touchable } from '../touchable'
import type { ContextMenuButtonItem } from './choice'
import { MenuModal } from './MenuModal'
import { MIN_WIDTH, placeMenu } from './placeMenu'
import { getEntryProps, type EntryKind } from './semantics'

export type ContextMenuProps<Id extends string> = {
  /** The frame, within the window, of what the menu belongs to. */
  anchor: LayoutRectangle
  /** The `nativeID` of what gives the menu its name. */
  labelledBy: string
  items: readonly (ContextMenuButtonItem<Id> & { selected: boolean })[]
  multiselect?: boolean
  onSelect: (id: Id) => void
  onDismiss: () => void
}

const { black, grey, white } = color

const COLORS = {
  light: {
    text: grey[700],
    surface: white.pure,
    pressed: grey['opacity-12'],
    border: grey['opacity-12'],
    shadow: black['opacity-16'],
  },
  dark: {
    text: grey[50],
    surface: grey[1000],
    pressed: grey['opacity-24'],
    border: grey['opacity-16'],
    shadow: black['opacity-56'],
  },
}

const ROW_HEIGHT = 44
const PADDING = spacing[2]

/** A list that goes on shows half a row at its end. */
const cutRow = (room: number, rowHeight: number) =>
  PADDING + (Math.max(1, Math.floor((room - PADDING) / rowHeight - 0.5)) + 0.5) * rowHeight

/** A list of choices beside what opened it. Closes with the first choice. */
export const ContextMenu = <Id extends string>({
  anchor,
  labelledBy,
  items,
  multiselect,
  onSelect,
  onDismiss,
}: ContextMenuProps<Id>) => {
  const colors = COLORS[useTheme()]
  const { fontScale, ...screen } = useWindowDimensions()
  const insets = useWindowInsets()
  const scroller = useRef<ScrollView>(null)
  const chosen = useRef<LayoutRectangle>(undefined)
  const visibleHeight = useRef(0)

  const hasSelection = items.some(({ selected }) => selected)
  const kind: EntryKind = multiselect ? 'box' : hasSelection ? 'option' : 'action'
  const rowHeight = ROW_HEIGHT * Math.max(1, fontScale)
  const wholeHeight = items.length * rowHeight + 2 * PADDING
  const { area, room } = placeMenu(anchor, wholeHeight, screen, insets)

  /** Begins at the first entry, unless that would hide the chosen one. */
  const showChosen = () => {
    if (!chosen.current || !visibleHeight.current) return
    const { y, height } = chosen.current
    if (y + height <= visibleHeight.current) return
    scroller.current?.scrollTo({ y: y + 2 * height + PADDING - visibleHeight.current, animated: false })
  }

  return (
    <MenuModal onClose={onDismiss} labelledBy={labelledBy}>
      <Pressable style={StyleSheet.absoluteFill} onPress={onDismiss} tabIndex={-1} aria-hidden />
      <View style={[styles.area, area]}>
        <ScrollView
          ref={scroller}
          role="menu"
          bounces={false}
          onLayout={({ nativeEvent: { layout } }) => {
            visibleHeight.current = layout.height
            showChosen()
          }}
          style={[
            styles.menu,
            {
              minWidth: Math.max(anchor.width, MIN_WIDTH),
              maxHeight: wholeHeight > room ? cutRow(room, rowHeight) : undefined,
              backgroundColor: colors.surface,
              borderColor: colors.border,
              boxShadow: `0 8px 32px ${colors.shadow}`,
            },
          ]}
          contentContainerStyle={styles.entries}
        >
          {items.map(({ id, label, icon: Icon, selected }) => (
            <Touchable
              key={id}
              {...getEntryProps(kind, selected)}
              onPress={() => onSelect(id)}
              onLayout={({ nativeEvent: { layout } }) => {
                if (!selected || multiselect) return
                chosen.current = layout
                showChosen()
              }}
              activeOpacity={1}
              activeBackgroundColor={colors.pressed}
              style={styles.entry}
            >
              {hasSelection && (
                <View style={styles.mark}>
                  {selected && <CheckSmall.foundational size={MARK_SIZE} color={colors.text} />}
                </View>
              )}
              <View style={styles.label}>
                <FoundationText type="plex/16/regular" color={colors.text} numberOfLines={2}>
                  {label}
                </FoundationText>
              </View>
              {Icon && <Icon.foundational size={20} color={colors.text} />}
            </Touchable>
          ))}
        </ScrollView>
      </View>
      <OverlayTapDrop />
    </MenuModal>
  )
}

const MARK_SIZE = 24

const styles = StyleSheet.create({
  area: { position: 'absolute', pointerEvents: 'box-none' },
  menu: {
    flexGrow: 0,
    flexShrink: 1,
    maxWidth: '100%',
    borderRadius: borderRadius[5],
    borderWidth: StyleSheet.hairlineWidth,
  },
  entries: { paddingVertical: PADDING },
  entry: {
    minHeight: ROW_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing[3],
    paddingHorizontal: spacing[5],
    paddingVertical: spacing[3],
    backgroundColor: color.transparent,
  },
  mark: { width: MARK_SIZE, height: MARK_SIZE, marginLeft: -spacing[3] },
  label: { flexGrow: 1, flexShrink: 1 },
})
