/*
 * Holds the measures of a button in three tables, for horizontal, vertical and text-only buttons,
 * and a hook-named lookup that picks one entry. The entries leave out what doesn't apply, and
 * Button fills in zero for a missing vertical padding or text margin. Button also derives its
 * touch margin from these numbers, so changing a padding or a type changes more than the look.
 */
import type { IconSize } from '../icons/core/constants'
import { borderRadius, spacing } from '../tokens/metrics'
import type { TypeToken } from '../tokens/typography'
import type { ButtonEmphasis } from './colors'

export type ButtonSize = 'xl' | 'lg' | 'md' | 'sm' | 'xs'
export type ButtonDirection = 'horizontal' | 'vertical'

type Sizes = {
  /**
   * The text-only sizes leave out the corners and both paddings, so such a button is no larger
   * than its content.
   */
  borderRadius?: number
  paddingHorizontal?: number
  paddingVertical?: number
  iconSize: IconSize
  /** Between an icon and the text. */
  iconMargin: number
  textType: TypeToken
  /**
   * Added above and below the text. A value of -1 makes the button 2 lower than its line height
   * and padding add up to; a positive one makes it taller.
   */
  textMargin?: number
}

export const BORDER_RADIUS_MAP: Record<ButtonSize, number> = {
  xl: borderRadius[5],
  lg: borderRadius[5],
  md: borderRadius[5],
  sm: borderRadius[4],
  xs: borderRadius[4],
}

/**
 * Types and text margins go together here: both sizes with 16 point type pull the text in by 1 on
 * each side, and xs adds room around its smaller type.
 */
const HORIZONTAL: Record<ButtonSize, Sizes> = {
  xl: {
    borderRadius: BORDER_RADIUS_MAP.xl,
    paddingHorizontal: spacing[5],
    paddingVertical: spacing[5],
    iconSize: 'sm',
    iconMargin: spacing[3],
    textType: 'plex/16/medium',
    textMargin: -1,
  },
  lg: {
    borderRadius: BORDER_RADIUS_MAP.lg,
    paddingHorizontal: spacing[5],
    paddingVertical: spacing[4],
    iconSize: 'sm',
    iconMargin: spacing[3],
    textType: 'plex/16/medium',
    textMargin: -1,
  },
  md: {
    borderRadius: BORDER_RADIUS_MAP.md,
    paddingHorizontal: spacing[4],
    paddingVertical: spacing[3],
    iconSize: 'sm',
    iconMargin: 6,
    textType: 'plex/14/medium',
  },
  sm: {
    borderRadius: BORDER_RADIUS_MAP.sm,
    paddingHorizontal: spacing[4],
    paddingVertical: 6,
    iconSize: 'sm',
    iconMargin: 6,
    textType: 'plex/14/medium',
  },
  xs: {
    borderRadius: BORDER_RADIUS_MAP.xs,
    paddingHorizontal: spacing[3],
    paddingVertical: spacing[2],
    iconSize: 'sm',
    iconMargin: spacing[2],
    textType: 'plex/12/medium',
    textMargin: spacing[1],
  },
}

/**
 * The vertical sizes share this box, so they differ in their icons, gaps and type alone.
 */
const VERTICAL_BOX = {
  borderRadius: borderRadius[5],
  paddingHorizontal: spacing[2],
  paddingVertical: spacing[4],
}
const VERTICAL_LARGE: Sizes = {
  ...VERTICAL_BOX,
  iconSize: 'md',
  iconMargin: spacing[3],
  textType: 'plex/14/medium',
}
const VERTICAL_SMALL: Sizes = {
  ...VERTICAL_BOX,
  iconSize: 'sm',
  iconMargin: spacing[1],
  textType: 'plex/12/medium',
}
/**
 * Five names for two looks: xl and lg are the large one, the rest the small one. The full record
 * lets a caller change the direction without changing the size.
 */
const VERTICAL: Record<ButtonSize, Sizes> = {
  xl: VERTICAL_LARGE,
  lg: VERTICAL_LARGE,
  md: VERTICAL_SMALL,
  sm: VERTICAL_SMALL,
  xs: VERTICAL_SMALL,
}

/**
 * The icons don't follow the type step by step: md keeps the larger icon of xl and lg though its
 * text is smaller.
 */
const TEXT_ONLY: Record<ButtonSize, Sizes> = {
  xl: { iconSize: 'md', iconMargin: 6, textType: 'plex/16/medium' },
  lg: { iconSize: 'md', iconMargin: 6, textType: 'plex/16/medium' },
  md: { iconSize: 'md', iconMargin: 6, textType: 'plex/14/medium' },
  sm: { iconSize: 'xs', iconMargin: 6, textType: 'plex/12/medium' },
  xs: { iconSize: 'xs', iconMargin: 6, textType: 'plex/12/medium' },
}

/**
 * Emphasis none wins over the direction, so a vertical text-only button gets the text-only sizes.
 * With any other emphasis, vertical and md give the small vertical look with 12 point type.
 */
export const useZimButtonSizes = (direction: ButtonDirection, size: ButtonSize, emphasis: ButtonEmphasis) =>
  (emphasis === 'none' ? TEXT_ONLY : direction === 'vertical' ? VERTICAL : HORIZONTAL)[size]
