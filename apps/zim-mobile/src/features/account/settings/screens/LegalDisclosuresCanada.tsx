import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { config } from '@veltra/app-shared/config'
import { recordError } from '@veltra/app-shared/recordError'
import { BottomSheet } from '@veltra/common-components/bottom-sheet'
import { CircleIcon } from '@veltra/design/circle-icon'
import { File } from '@veltra/design/icons/File'
import { Hammer } from '@veltra/design/icons/Hammer'
import { Shield } from '@veltra/design/icons/Shield'
import { spacing } from '@veltra/design/tokens/metrics'
import { canOpenLink, openLink } from '@veltra/platform/links'
import { AccountSectionItem } from '@veltra/user-account/rows/AccountSectionItem'

const PAGES = [
  { icon: File, name: 'termsOfService', url: config.CANADA_TERMS_URL },
  { icon: Shield, name: 'privacyNotice', url: config.CANADA_PRIVACY_URL },
  { icon: Hammer, name: 'disclosures', url: config.CANADA_DISCLAIMERS_URL },
]

const open = async (url: string) => {
  if (await canOpenLink(url)) await openLink(url)
}

export const LegalDisclosuresCanada = () => {
  const { t } = useTranslation()
  return (
    <BottomSheet title={t('Account.help.canadaAbout.legalDisclosureButton')}>
      <View style={{ marginHorizontal: -spacing[4] }}>
        {PAGES.map(({ icon, name, url }) => (
          <AccountSectionItem
            key={name}
            left={<CircleIcon icon={icon} />}
            title={t(`Account.help.canadaAbout.items.${name}`)}
            onPress={() => void open(url).catch(recordError)}
          />
        ))}
      </View>
    </BottomSheet>
  )
}
