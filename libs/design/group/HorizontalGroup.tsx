import type { ReactNode } from 'react'
import { View } from 'react-native'
import type { GroupPosition } from '../groupPosition'
import { useSpacingStyle } from '../hooks'
import { TextInput } from '../input'
import type { SpacingProps } from '../styleUtils'
import { spacing } from '../tokens/metrics'
import { assignPlaces, type Allowed } from './assignPlaces'

export type HorizontalGroupProps = SpacingProps & {
  children?: ReactNode
  /** Kinds that take a place besides text inputs. */
  allowed?: readonly Allowed[]
  /** In points. */
  gap?: number
  /** Given by the group around the row. */
  groupPosition?: GroupPosition
}

/** Fields side by side that look like one block. */
export const HorizontalGroup = ({
  children,
  allowed = [],
  gap = spacing[1],
  groupPosition,
  ...props
}: HorizontalGroupProps) => {
  const { spacingStyle } = useSpacingStyle(props)
  return (
    <View style={[{ flex: 1, flexDirection: 'row', gap }, spacingStyle]}>
      {assignPlaces(children, [TextInput, ...allowed], horizontalGroupPosition => ({
        horizontalGroupPosition,
        groupPosition,
      }))}
    </View>
  )
}
