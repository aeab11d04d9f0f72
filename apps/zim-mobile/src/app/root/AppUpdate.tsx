import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useDispatch, useSelector } from 'react-redux'
import { appReady, isAppReadySelector } from '@veltra/app-shared/appShared'
import { recordError } from '@veltra/app-shared/recordError'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { restartApp } from '@veltra/platform/restartApp'
import { hasStore } from '@veltra/platform/storeReview'
import { openStore } from '@veltra/support/openStore'
import { useSystemBars } from '../navigation/useSystemBars'
import { Logo } from './Logo'

/** Takes the place of the whole app while the exchange no longer serves this version. */
export const AppUpdate = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const isAppReady = useSelector(isAppReadySelector)
  const { top, bottom } = useSafeAreaInsets()

  useEffect(() => {
    if (!isAppReady) dispatch(appReady())
  }, [dispatch, isAppReady])

  useSystemBars(isAppReady)

  // A browser gets the present version with the page.
  const update = () => void (hasStore() ? openStore('veltra-zim') : restartApp()).catch(recordError)

  return (
    <Layout flex style={{ paddingTop: top, paddingBottom: bottom }}>
      <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.content}>
        <Layout grow align="center" justify="center" spacingHorizontal={8}>
          <Logo />
          <Text type="heading3" textAlign="center" spacingTop={7}>
            {t('UPGRADE_PANEL.TITLE')}
          </Text>
          <Text type="body1" tone="neutral" textAlign="center" spacingTop={3}>
            {t('UPGRADE_PANEL.SUBTITLE')}
          </Text>
        </Layout>
      </ScrollView>
      <Button
        text={t('UPGRADE_PANEL.BUTTON')}
        onPress={update}
        spacingHorizontal={7}
        spacingBottom={bottom > 0 ? 4 : 7}
      />
    </Layout>
  )
}

const styles = StyleSheet.create({ content: { flexGrow: 1 } })
