import { ICON_SIZE } from '../icons/core/constants'
import { color } from '../tokens/colors'
import { borderRadius } from '../tokens/metrics'

const { grey, purple } = color

export type CheckboxSize = 'lg' | 'sm'

const SELECTED = { backgroundColor: purple[500], activeBackgroundColor: purple[400] }
const UNSELECTED = { backgroundColor: grey['opacity-32'], activeBackgroundColor: grey['opacity-48'] }

export const useZimCheckboxStyles = ({ selected }: { selected?: boolean }) =>
  selected ? SELECTED : UNSELECTED

const DIMENSIONS = { lg: { height: 24, width: 24 }, sm: { height: 16, width: 16 } }
const RADIUS = { lg: borderRadius[4], sm: borderRadius[3] }
const CHECKMARK = { lg: ICON_SIZE.md, sm: ICON_SIZE.xs }

export const getCheckboxDimensions = (size: CheckboxSize = 'lg') => DIMENSIONS[size]
export const getCheckboxRadius = (size: CheckboxSize = 'sm') => RADIUS[size]
export const getCheckmarkSize = (size: CheckboxSize = 'sm') => CHECKMARK[size]
