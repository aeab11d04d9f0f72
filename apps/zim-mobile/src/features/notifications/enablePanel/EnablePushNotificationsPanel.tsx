import { useTranslation } from 'react-i18next'
import { BottomSheet, useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { Illustration } from '@veltra/common-components/illustration'
import { Button } from '@veltra/design/button'
import { CircleIcon } from '@veltra/design/circle-icon'
import { Settings } from '@veltra/design/icons/Settings'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { openNotificationSettings } from '@veltra/notifications/permission/openNotificationSettings'
import { isPermissionOfBrowser } from '@veltra/platform/notificationPermission'
import { isAndroid } from '@veltra/platform/os'
import { useAnswerOnLeave } from './useAnswerOnLeave'

const Heading = () => {
  const { t } = useTranslation()
  return (
    <Text type="heading5" textAlign="center" accessibilityRole="header" spacingBottom={3}>
      {t('PushNotifications.turnOnTitle')}
    </Text>
  )
}

const Invitation = () => {
  const { t } = useTranslation()
  const sheet = useBottomSheetRef()
  const allow = useAnswerOnLeave()
  const close = () => void sheet.current?.dismiss()
  const enable = () => {
    allow()
    close()
  }
  return (
    <BottomSheet
      ref={sheet}
      accessibilityLabel={t('PushNotifications.turnOnTitle')}
      footer={
        <Layout gap={3}>
          <Button text={t('PushNotifications.enable')} onPress={enable} />
          <Button text={t('PushNotifications.notNow')} emphasis="none" onPress={close} />
        </Layout>
      }
    >
      <Illustration name="notifications" context="bottom-sheet" spacingBottom={5} />
      <Heading />
      <Text type="body1" tone="neutral" textAlign="center">
        {t('PushNotifications.turnOnDescription')}
      </Text>
    </BottomSheet>
  )
}

interface Guide {
  description: string
  steps: readonly string[]
}

const ALLOW = 'PushNotifications.turnOnAllowNotifications'

const getGuide = (): Guide => {
  if (isPermissionOfBrowser)
    return { description: 'PushNotifications.browserSettings.description', steps: [] }
  return isAndroid
    ? { description: 'PushNotifications.turnOnBlockedAndroidDescription', steps: [ALLOW] }
    : {
        description: 'PushNotifications.turnOnBlockediOSDescription',
        steps: ['PushNotifications.goToNotifications', ALLOW],
      }
}

/** Only the settings can turn notifications on again. */
const BlockedNotice = () => {
  const { t } = useTranslation()
  const sheet = useBottomSheetRef()
  const { description, steps } = getGuide()
  useAnswerOnLeave()
  const openSettings = () => {
    if (!isPermissionOfBrowser) void openNotificationSettings()
    void sheet.current?.dismiss()
  }
  return (
    <BottomSheet
      ref={sheet}
      accessibilityLabel={t('PushNotifications.turnOnTitle')}
      footer={
        <Button
          text={t(isPermissionOfBrowser ? 'Shared.done' : 'PushNotifications.openSettings')}
          onPress={openSettings}
        />
      }
    >
      <Heading />
      <Text type="body1" tone="neutral" textAlign="center">
        {t(description)}
      </Text>
      {steps.map(step => (
        <Layout key={step} horizontal align="center" gap={4} spacingTop={5}>
          <CircleIcon icon={Settings} />
          <Layout flex>
            <Text type="body1">{t(step)}</Text>
          </Layout>
        </Layout>
      ))}
    </BottomSheet>
  )
}

/** Invites the user to allow notifications, or shows how when the system blocks them. */
export const EnablePushNotificationsPanel = () =>
  useParams<Routes.EnablePushNotificationsPanel>().isBlocked ? <BlockedNotice /> : <Invitation />
