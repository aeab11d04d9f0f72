import { StyleSheet } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { openSupportService } from '@veltra/support/openSupportService'
import { recordError } from '@veltra/app-shared/recordError'
import { openInAppBrowser } from '@veltra/support/openInAppBrowser'
import { Foundation } from '@veltra/design/Foundation'
import { FileText2 } from '@veltra/design/icons/FileText2'
import { Play } from '@veltra/design/icons/Play'
import { Search } from '@veltra/design/icons/Search'
import { ShieldTick } from '@veltra/design/icons/ShieldTick'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import {
  SecurityAboveEverythingItem,
  type SecurityAboveEverythingItemProps,
} from '../components/SecurityAboveEverythingItem'
import { SecurityImage } from '../components/SecurityImage'
import { SECURITY_ARTICLES_CATEGORY_ID } from '../supportIds'

type Entry = 'supportArticles' | 'videoGuides' | 'securityAtVeltra' | 'veltraSecurityLabs'

interface SecurityAboveEverythingProps {
  onBack?: () => void
  onClose?: () => void
  translations: Record<Entry, SecurityAboveEverythingItemProps['translations']>
}

const ENTRIES = {
  supportArticles: {
    icon: FileText2,
    onPressButton: () =>
      void openSupportService.openCategory(SECURITY_ARTICLES_CATEGORY_ID).catch(recordError),
  },
  videoGuides: { icon: Play, onPressButton: () => void openInAppBrowser('learnSecurityVideos') },
  securityAtVeltra: { icon: ShieldTick, onPressButton: () => void openInAppBrowser('securityInfo') },
  veltraSecurityLabs: { icon: Search, onPressButton: () => void openInAppBrowser('blogSecurityLabs') },
} satisfies Record<Entry, object>

/** Where the user finds out more about security. */
export const SecurityAboveEverything = ({ onBack, onClose, translations }: SecurityAboveEverythingProps) => {
  const { bottom } = useSafeAreaInsets()
  return (
    <Screen scrollable header={<Screen.NavBar onBack={onBack} onClose={onClose} />}>
      <Screen.ScrollView
        contentContainerStyle={[styles.content, { paddingBottom: bottom + Foundation.spacing[5] }]}
      >
        <Layout align="center">
          <SecurityImage size={200} testID="securityAboveEverything.image" />
        </Layout>
        <Layout gap={5}>
          {(Object.keys(ENTRIES) as Entry[]).map(entry => (
            <SecurityAboveEverythingItem key={entry} {...ENTRIES[entry]} translations={translations[entry]} />
          ))}
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}

const styles = StyleSheet.create({
  content: { padding: Foundation.spacing[5], gap: Foundation.spacing[6] },
})
