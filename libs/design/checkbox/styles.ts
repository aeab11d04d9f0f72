import { ICON_SIZE } from '../icons/core/constants'
import { color } from '../tokens/colors'
import { borderRadius } from '../tokens/metrics'

const { grey, purple } = color

export type CheckboxSize = 'lg' | 'sm'

const SELECTED = { backgroundColor: purple[500], activeBackgroundColor: purple[400] }
const UNSELECTED = { backgroundColor: grey['opacity-32'], activeBackgroundColor: grey['opacity-48'] }

export const useZimCheckboxStyles = ({ selected }: { selected?: boolean }) =>
  selected ? SELECTED : UNSELECTED

const LARGE = { height: 24, width: 24 }
const SMALL = { height: 16, width: 16 }

// Each has a size of its own for callers that give none or one that check boxes don't have.
export const getCheckboxDimensions = (size?: CheckboxSize) => (size === 'sm' ? SMALL : LARGE)
export const getCheckboxRadius = (size: CheckboxSize = 'sm') => borderRadius[size === 'sm' ? 3 : 4]
export const getCheckmarkSize = (size?: CheckboxSize) => ICON_SIZE[size === 'lg' ? 'md' : 'xs']
