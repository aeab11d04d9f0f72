/*
 * Draws a shield with a check mark on it.
 */
import { Path } from '../../icons/core/svg'
import type { PictureColors } from '../colors'

/**
 * The dim path repeats the right half of the shield's outline, so both have to change together.
 */
export const Security = ({ main, mark, dim }: PictureColors) => (
  <>
    <Path d="M100 44l46 16v36c0 30-19 49-46 60-27-11-46-30-46-60V60z" fill={main} />
    <Path d="M100 44l46 16v36c0 30-19 49-46 60z" fill={dim} />
    <Path
      d="M80 100l14 14 27-29"
      fill="none"
      stroke={mark}
      strokeWidth={9}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </>
)
