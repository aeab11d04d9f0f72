/*
 * Draws the security illustration from the design system's current set inside a square box whose
 * side the caller chooses.
 */
import { View } from 'react-native'
import { useIllustrations } from '@veltra/design/illustrations'

/** The picture of the pages about security. */
export const SecurityImage = ({ size, testID }: { size: number; testID?: string }) => {
  const { security: Picture } = useIllustrations()
  return (
    <View style={{ width: size, height: size }} testID={testID}>
      <Picture />
    </View>
  )
}
