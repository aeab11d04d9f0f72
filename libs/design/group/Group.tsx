import { View } from 'react-native'
import { Card } from '../card'
import { DropdownButton } from '../dropdown-button'
import { useSpacingStyle } from '../hooks'
import { PasswordInput, TextInput } from '../input'
import { spacing } from '../tokens/metrics'
import { assignPlaces } from './assignPlaces'
import { HorizontalGroup, type HorizontalGroupProps } from './HorizontalGroup'

export type GroupProps = Omit<HorizontalGroupProps, 'groupPosition'> & { testID?: string }

const MEMBERS = [Card, DropdownButton, HorizontalGroup, PasswordInput, TextInput]

const VerticalGroup = ({ children, allowed = [], gap = spacing[1], testID, ...props }: GroupProps) => {
  const { spacingStyle } = useSpacingStyle(props)
  return (
    <View style={[{ gap }, spacingStyle]} testID={testID}>
      {assignPlaces(children, [...MEMBERS, ...allowed], groupPosition => ({ groupPosition }))}
    </View>
  )
}

/** Fields or cards that look like one block, whichever of them are shown. */
export const Group = Object.assign(VerticalGroup, { Horizontal: HorizontalGroup })
