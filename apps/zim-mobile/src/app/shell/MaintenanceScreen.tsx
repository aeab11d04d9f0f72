import { useEffect } from 'react'
import { Trans, useTranslation } from 'react-i18next'
import { ScrollView } from 'react-native'
import { useSelector } from 'react-redux'
import { isAppReadySelector } from '@veltra/app-shared/appShared'
import { config } from '@veltra/app-shared/config'
import { maintenanceModeFullScreenEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { useScreenSize } from '@veltra/common-components/hooks/useScreenSize'
import { Illustration } from '@veltra/common-components/illustration/Illustration'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { canOpenLink, openLink } from '@veltra/platform/links'

const openStatusPage = async () => {
  if (await canOpenLink(config.VELTRA_STATUS_URL)) await openLink(config.VELTRA_STATUS_URL)
}

/** The only screen while the exchange is being maintained. Leaves by itself when that is over. */
export const MaintenanceScreen = () => {
  const { t } = useTranslation()
  const isAppReady = useSelector(isAppReadySelector)
  const isMaintenance = useSelector(maintenanceModeFullScreenEnabledSelector)
  const { height, isScreenShort } = useScreenSize()

  useEffect(() => {
    if (isAppReady && !isMaintenance) navigationService.reset({ index: 0, routes: [{ name: Routes.Root }] })
  }, [isAppReady, isMaintenance])

  return (
    <ScrollView alwaysBounceVertical={false}>
      <Layout
        align="center"
        spacingHorizontal={8}
        spacingBottom={8}
        style={{ paddingTop: (height - (isScreenShort ? 140 : 210)) / 4 }}
      >
        <Illustration name="warning" />
        <Text type="heading3" textAlign="center" spacingTop={8}>
          {t('Shared.maintenanceWeWilBeBackSoon')}
        </Text>
        <Text type="body1" tone="neutral" textAlign="center" spacingTop={3}>
          {t('Shared.maintenanceHeader')}
        </Text>
        <Text type="body2" tone="neutral" textAlign="center" spacingTop={7}>
          <Trans
            i18nKey="Shared.maintenanceInfo"
            components={[
              <Text key="news" type="body2" tone="neutral" />,
              <Text
                key="link"
                type="body2"
                tone="brand"
                accessibilityRole="link"
                onPress={() => void openStatusPage()}
              />,
            ]}
          />
        </Text>
      </Layout>
    </ScrollView>
  )
}
