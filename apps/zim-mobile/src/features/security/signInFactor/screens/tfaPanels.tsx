import { useTranslation } from 'react-i18next'
import { useOpenSupportPressHandler } from '@veltra/support/useOpenSupportPressHandler'
import { getNextTfaRoute } from '@veltra/security/two-factor/getNextTfaRoute'
import { getSpecificTfaMethodTranslations } from '@veltra/security/two-factor/getSpecificTfaMethodTranslations'
import { BottomSheet } from '@veltra/common-components/bottom-sheet'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { useSheet } from '../../hooks/useSheet'
import { useOpenSetup } from '../hooks/useForgetSetup'
import { useGuardedChange } from '../hooks/useGuardedChange'

const Description = ({ text }: { text?: string }) => (
  <Text type="body2" tone="neutral" textAlign="center" spacingBottom={3}>
    {text}
  </Text>
)

const useTfaPanel = () => {
  const { method } = useParams<Routes.ManageTfaPanel>()
  const { sheet, close } = useSheet()
  const openSetup = useOpenSetup()
  const openFlow = (mode: 'replace' | 'opposite') => () => {
    const flow = getNextTfaRoute(method, mode)
    if (flow) sheet.current?.leadOn(() => openSetup(flow))
    else close()
  }
  return { method, sheet, openFlow }
}

/** Replaces the second factor of the sign-in, or leads to its removal. */
export const ManageTfaPanel = () => {
  const { t } = useTranslation()
  const { method, sheet, openFlow } = useTfaPanel()
  const [title, description] = getSpecificTfaMethodTranslations('Security.manageTfaPanel', method, [
    'title',
    'description',
  ])
  // The screen beneath has fetched it.
  const { isBusy, start } = useGuardedChange(openFlow('replace'), { fetchChallengeOnMount: false })
  const remove = () => sheet.current?.leadTo(Routes.RemoveTfaPanel, { method })
  return (
    <BottomSheet ref={sheet} title={title}>
      <Layout gap={4}>
        <Description text={description} />
        <Button text={t('Security.replace')} loading={isBusy} onPress={start} />
        <Button emphasis="medium" text={t('Security.remove')} onPress={isBusy ? undefined : remove} />
      </Layout>
    </BottomSheet>
  )
}

/** An account is never left without a second factor: one of the other kind takes the place of the removed one. */
export const RemoveTfaPanel = () => {
  const { t } = useTranslation()
  const { method, sheet, openFlow } = useTfaPanel()
  const { handlePress } = useOpenSupportPressHandler()
  const support = () => sheet.current?.leadOn(() => void handlePress())
  const [title, description, buttonText = ''] = getSpecificTfaMethodTranslations(
    'Security.removeTfaPanel',
    method,
    ['title', 'description', 'ctaButtonTitle'],
  )
  const { isBusy, start } = useGuardedChange(openFlow('opposite'))
  return (
    <BottomSheet ref={sheet} title={title}>
      <Layout gap={4}>
        <Description text={description} />
        <Button text={buttonText} loading={isBusy} onPress={start} />
        <Button
          emphasis="medium"
          text={t('Security.contactSupport')}
          onPress={isBusy ? undefined : support}
        />
      </Layout>
    </BottomSheet>
  )
}

export const NeedHelpWithTfaPanel = () => {
  const { t } = useTranslation()
  const { sheet, close } = useSheet()
  const { handlePress } = useOpenSupportPressHandler()
  return (
    <BottomSheet ref={sheet} title={t('Security.needHelpWithTfaPanel.title')}>
      <Layout gap={4}>
        <Description text={t('Security.needHelpWithTfaPanel.description')} />
        <Button
          text={t('Security.needHelpWithTfaPanel.chatWithSupport')}
          onPress={() => sheet.current?.leadOn(() => void handlePress())}
        />
        <Button emphasis="medium" text={t('Security.needHelpWithTfaPanel.gotIt')} onPress={() => close()} />
      </Layout>
    </BottomSheet>
  )
}
