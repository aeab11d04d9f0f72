/*
 * Draws a letter standing in an open envelope. The order gives the depth: first the darkened back,
 * then the sheet, then the front, which hides the sheet's lower part.
 */
import { Path, Rect } from '../../icons/core/svg'
import type { PictureColors } from '../colors'

export const Email = ({ surface, line, main, dim }: PictureColors) => (
  <>
    <Path d="M48 94l46-34a10 10 0 0 1 12 0l46 34v14H48z" fill={main} />
    <Path d="M48 94l46-34a10 10 0 0 1 12 0l46 34v14H48z" fill={dim} />
    <Rect x={66} y={50} width={68} height={84} rx={8} fill={surface} />
    <Path d="M80 68h40M80 82h26" stroke={line} strokeWidth={6} strokeLinecap="round" />
    <Path d="M48 94l52 34 52-34v46a10 10 0 0 1-10 10H58a10 10 0 0 1-10-10z" fill={main} />
    <Path d="M100 128l52-34v46a10 10 0 0 1-10 10h-42z" fill={dim} />
  </>
)
