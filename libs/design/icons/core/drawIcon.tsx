/*
 * Turns an icon record into an element, either from tone and size names or from a raw colour and
 * points. Both exported hooks end in one shared step, which resolves the spacing and hands the
 * icon's generator a set of prop builders. The generator calls these for its root and its shapes,
 * which keeps colour, size and stroke width out of the icons themselves.
 */
import { buildConfig } from '@veltra/framework/buildConfig'
import type { ReactElement } from 'react'
import { useSpacingStyle } from '../../hooks'
import type { SpacingProps } from '../../styleUtils'
import { useTheme } from '../../theme'
import { ICON_DISABLED_STYLE, ICON_SIZE, ICON_STROKE_WIDTH, ICON_TONE } from './constants'
import type { FoundationIconProps, IconRecord, ZimIconProps } from './createIconComponent'

/** Whether an element is filled and whether it is outlined, in the icon's colour. */
type Paint = { fill?: boolean; stroke?: boolean }

const createBuilders = (name: string, color: string, style: object) => {
  // A missing or false flag gives transparent, so a path with only stroke set is an outline with
  // no fill. The paint keys come last and win over equal keys in the attributes.
  const painted = <Attributes extends object>({ fill, stroke, ...attributes }: Attributes & Paint) => ({
    ...attributes,
    fill: fill ? color : 'transparent',
    stroke: stroke ? color : 'transparent',
    strokeWidth: ICON_STROKE_WIDTH,
  })
  const unchanged = <Attributes extends object>(attributes: Attributes) => attributes
  return {
    svgProps: () => ({ viewBox: '0 0 24 24', style, testID: buildConfig.E2E_MODE ? name : undefined }),
    pathProps: painted,
    lineProps: painted,
    circleProps: painted,
    rectProps: painted,
    clipPathProps: unchanged,
    defsProps: unchanged,
    gProps: unchanged,
  }
}

export type IconGenerator = (builders: ReturnType<typeof createBuilders>) => ReactElement

const useDrawing = (
  { generator, name }: IconRecord,
  { color, size, opacity = 1 }: { color: string; size: number; opacity?: number },
  props: SpacingProps,
) => {
  const { spacingStyle } = useSpacingStyle(props)
  // Size and opacity follow the spacing and so win over equal keys in it.
  return generator(createBuilders(name, color, { ...spacingStyle, width: size, height: size, opacity }))
}

export const useZimIcon = (
  icon: IconRecord,
  { size = 'md', tone = 'primary', disabled, ...props }: ZimIconProps,
) => {
  const theme = useTheme()
  // With no colour in the disabled style, a disabled icon keeps the colour of its tone and only
  // fades to 0.4.
  const dimmed = disabled ? ICON_DISABLED_STYLE : {}
  return useDrawing(
    icon,
    {
      color: dimmed.color?.[theme] ?? ICON_TONE[tone][theme],
      size: ICON_SIZE[size],
      opacity: dimmed.opacity || 1,
    },
    props,
  )
}

export const useFoundationIcon = (icon: IconRecord, { size, color, ...props }: FoundationIconProps) =>
  useDrawing(icon, { size, color }, props)
