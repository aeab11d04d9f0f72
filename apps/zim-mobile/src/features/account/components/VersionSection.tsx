import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useRef, type ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { ShowDebugValues } from '@veltra/app-shared/flags/featureSelectors'
import { recordError } from '@veltra/app-shared/recordError'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { Touchable } from '@veltra/design/touchable'
import { ftueStepSelector } from '@veltra/orders/firstSteps/ftue'
import { setClipboardText } from '@veltra/platform/clipboard'
import { runningCode } from '@veltra/platform/codeUpdates'

const TAPS_TO_REVEAL = 8

/** Stores take only growing numbers. What comes before ours tells nobody anything. */
const FIRST_BUILD = 400_000_000

const getVersion = () => {
  const build = Number(runningCode.buildNumber)
  return `${runningCode.version} (${build >= FIRST_BUILD ? build - FIRST_BUILD : build})`
}

const getYear = () => new Date().getFullYear()

interface VersionSectionProps {
  showDebugValues: boolean
  setShowDebugValues: (isShown: boolean) => void
  bottomButton?: ReactNode
}

/** Tells support which app this is. To testers it opens the debug values of the page until they leave it. */
export const VersionSection = ({
  showDebugValues,
  setShowDebugValues,
  bottomButton,
}: VersionSectionProps) => {
  const { t } = useTranslation()
  const taps = useRef(0)
  const isTester = useSelector(ShowDebugValues)
  const isSignedIn = useSelector(isAuthenticatedSelector)
  // The card with the next step keeps a distance of its own.
  const isCardShown = !!useSelector(ftueStepSelector)
  const version = getVersion()

  useFocusEffect(
    useCallback(
      () => () => {
        taps.current = 0
        if (showDebugValues) setShowDebugValues(false)
      },
      [setShowDebugValues, showDebugValues],
    ),
  )
  const countTap = () => {
    if (!isSignedIn || !isTester || taps.current === TAPS_TO_REVEAL) return
    taps.current += 1
    if (taps.current === TAPS_TO_REVEAL) setShowDebugValues(true)
  }
  const copy = () =>
    void setClipboardText(version).then(() => ToastService.show({ title: t('Shared.copied') }), recordError)

  return (
    <Layout spacingTop={9} spacingBottom={isCardShown ? 5 : 10}>
      <Touchable activeOpacity={1} onPress={countTap} onLongPress={copy}>
        <Text type="body2" tone="neutral" textAlign="center">
          {t('Account.version', { version })}
        </Text>
        <Text type="body2" tone="neutral" textAlign="center">
          {t('Account.legalNotice', { year: getYear() })}
        </Text>
      </Touchable>
      {bottomButton}
    </Layout>
  )
}
