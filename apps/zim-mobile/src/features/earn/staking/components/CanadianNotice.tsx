import { Trans } from 'react-i18next'
import { useSelector } from 'react-redux'
import { config } from '@veltra/app-shared/config'
import { openInDeviceBrowser } from '@veltra/app-shared/openInDeviceBrowser'
import { getFoundationalComponent } from '@veltra/design/Foundation'
import { Notification } from '@veltra/design/notification'
import { Text } from '@veltra/design/text'
import { accountProfileCountrySelector } from '@veltra/user-account/identity'

const RawText = getFoundationalComponent(Text)

const openDisclaimer = () => void openInDeviceBrowser(`${config.CANADA_DISCLAIMERS_URL}#prs`)

export const CanadianNotice = () =>
  useSelector(accountProfileCountrySelector) === 'CA' && (
    <Notification
      tone="info"
      spacingHorizontal={5}
      renderTextWithLink={() => (
        <Trans
          i18nKey="Staking.disclaimers.CA"
          components={[
            <RawText key="text" />,
            <Text key="link" accessibilityRole="link" onPress={openDisclaimer} />,
          ]}
        />
      )}
    />
  )
