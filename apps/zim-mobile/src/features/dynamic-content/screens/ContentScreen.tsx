import { useRoute } from '@react-navigation/native'
import { useSelector } from 'react-redux'
import { Screen } from '@veltra/design/screen'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { ContentBody } from '../components/ContentBody'
import { DynamicComponentsRenderer } from '../components/DynamicComponent'
import { useBasicDynamicContentScreens } from '../hooks/useBasicDynamicContentScreens'
import { dynamicContentFactsSelector } from '../state/facts'

/** Something to read, as often as the user likes. */
export const ContentScreen = () => {
  const { name } = useRoute()
  const { basicDynamicContentScreens: screens } = useBasicDynamicContentScreens()
  const facts = useSelector(dynamicContentFactsSelector)
  return (
    <Screen scrollable header={<Screen.NavBar onBack={useNavigation().goBack} />}>
      <ContentBody>
        <DynamicComponentsRenderer
          content={{ config: screens.filter(({ id }) => id === name) }}
          facts={facts}
          route={name}
        />
      </ContentBody>
    </Screen>
  )
}
