import { Screen } from '@veltra/design/screen'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { ContentBody } from '../components/ContentBody'
import { useContentItem } from '../hooks/useNotice'

/** Something to read, as often as the user likes. */
export const ContentScreen = () => (
  <Screen scrollable header={<Screen.NavBar onBack={useNavigation().goBack} />}>
    <ContentBody item={useContentItem()} />
  </Screen>
)
