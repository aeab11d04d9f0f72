import { View } from 'react-native'
import { Screen } from '@veltra/design/screen'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { TouchableAssetPairIcon } from '../rows/TouchableAssetPairIcon'
import { isAndroid } from '@veltra/platform/os'

/** As wide as the control on the other side, so that the market stands in the middle. */
const COUNTERWEIGHT = <View style={{ width: 52 }} />

interface DetailNavBarProps {
  /** Exchange codes; without them the bar has no market. */
  base?: string
  quote?: string
  instrument?: string
}

/** The way out of a modal screen, and to the market that it speaks of. */
export const DetailNavBar = ({ base, quote, instrument }: DetailNavBarProps) => {
  const { goBack } = useNavigation()
  return (
    <Screen.NavBar
      headerCenter={
        base && quote ? (
          <TouchableAssetPairIcon base={base} quote={quote} instrument={instrument} />
        ) : undefined
      }
      {...(isAndroid
        ? { onBack: goBack, headerRight: COUNTERWEIGHT }
        : { onClose: goBack, headerLeft: COUNTERWEIGHT })}
    />
  )
}
