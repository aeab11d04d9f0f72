/*
 * Draws a rounded triangle with an exclamation mark.
 */
import { Circle, Path } from '../../icons/core/svg'
import type { PictureColors } from '../colors'

/**
 * The stroke of 14 rounds the corners and adds 7 outside, so the dim half starts at 56 - 7 = 49.
 */
export const Warning = ({ ink, gold, dim }: PictureColors) => (
  <>
    <Path d="M100 56l48 84H52z" fill={gold} stroke={gold} strokeWidth={14} strokeLinejoin="round" />
    <Path d="M100 49a7 7 0 0 1 6 3.5l48 84a7 7 0 0 1-6 10.5h-48z" fill={dim} />
    <Path d="M100 82v28" stroke={ink} strokeWidth={10} strokeLinecap="round" />
    <Circle cx={100} cy={129} r={6} fill={ink} />
  </>
)
