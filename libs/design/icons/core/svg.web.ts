/*
 * Renders the shapes as plain DOM elements, while their types stay those of react-native-svg,
 * which is imported for types alone. The root renames testID to data-testid and flattens its
 * style, since React DOM takes one style object and no arrays.
 */
import { createElement } from 'react'
import { StyleSheet } from 'react-native'
import type * as kit from 'react-native-svg'

// A browser draws these itself, without the components that phones need.

export const Svg = ({ style, testID, ...props }: kit.SvgProps) =>
  createElement('svg', {
    ...(props as object),
    'data-testid': testID,
    style: StyleSheet.flatten(style) as object,
  })

type Shape = 'Circle' | 'ClipPath' | 'Defs' | 'G' | 'Line' | 'Path' | 'Rect'
/**
 * Only the type is cast: at run time the value is the tag string itself.
 */
const element = <Name extends Shape>(tag: Uncapitalize<Name>) => tag as unknown as (typeof kit)[Name]

export const Circle = element<'Circle'>('circle')
export const ClipPath = element<'ClipPath'>('clipPath')
export const Defs = element<'Defs'>('defs')
export const G = element<'G'>('g')
export const Line = element<'Line'>('line')
export const Path = element<'Path'>('path')
export const Rect = element<'Rect'>('rect')
