import i18next from 'i18next'
import type { ComponentType, ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { isAccountAwaitedSelector } from '@veltra/authentication/zimAuth'
import { EmptyState } from '@veltra/common-components/empty-states/EmptyState'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import type { SpacingProps } from '@veltra/design/styleUtils'
import { Text } from '@veltra/design/text'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { DROPDOWN_BUTTON_PLACEHOLDER_HEIGHT, HAS_MORE, LOADING } from '../constants'
import type { SectionRow } from '../hooks/useSectionRows'

/** Of every row of the user's dealings. */
export const ROW_SPACING: SpacingProps = { spacingHorizontal: 5, spacingVertical: 3 }

interface SectionHeaderProps {
  title: string
  rightActionButton?: ReactNode
}

/** Heads a group of rows. It is as high with a button as without one. */
export const renderSectionHeader = ({ title, rightActionButton }: SectionHeaderProps): SectionRow => ({
  key: title,
  content: (
    <Layout
      horizontal
      align="center"
      justify="between"
      spacingHorizontal={5}
      spacingTop={4}
      spacingBottom={2}
    >
      <Layout shrink>
        <Text type="label2" tone="neutral">
          {title.toLocaleUpperCase(i18next.language)}
        </Text>
      </Layout>
      {rightActionButton ?? <View style={styles.buttonPlaceholder} />}
    </Layout>
  ),
})

export const renderEmptyState = (text: string): SectionRow => ({
  key: text,
  content: <EmptyState copy={text} spacingHorizontal={5} spacingTop={4} spacingBottom={6} />,
})

/** Whatever visitors own shows once they are signed in. */
const SignInButton = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  if (useSelector(isAuthenticatedSelector)) return null
  const signIn = () => navigate(Routes.Login, { screen: Routes.AuthUsernamePasswordSignIn })
  return (
    <Layout align="center" spacingBottom={6}>
      <Button emphasis="medium" size="sm" text={t('Login.signIn')} onPress={signIn} />
    </Layout>
  )
}

/** Nobody knows what is owned by who is signed in while their account can't be opened. */
const NothingOwned = ({ text }: { text: string }) => {
  if (useSelector(isAccountAwaitedSelector)) return <Failure />
  return (
    <>
      {renderEmptyState(text).content}
      <SignInButton />
    </>
  )
}

/** For what the user could own here. */
export const renderNothingOwned = (text: string): SectionRow => ({
  key: text,
  content: <NothingOwned text={text} />,
})

const ShowMoreButton = ({ onPress }: { onPress: () => void }) => {
  const { t } = useTranslation()
  return (
    <Button
      emphasis="medium"
      size="sm"
      tone="neutral"
      text={t('Shared.showMore')}
      spacingHorizontal={5}
      spacingVertical={4}
      onPress={onPress}
    />
  )
}

export const renderFooter = (onPress: () => void): SectionRow => ({
  key: HAS_MORE,
  content: <ShowMoreButton onPress={onPress} />,
})

interface FailureProps {
  /** Left out where it is tried again by itself. */
  onRetry?: () => void
  /** Names what is missing, where that is not all. */
  text?: string
}

const Failure = ({ onRetry, text }: FailureProps) => {
  const { t } = useTranslation()
  return (
    <Layout role="alert" align="center" gap={4} spacingHorizontal={5} spacingVertical={5}>
      <Text type="body2" tone="neutral" textAlign="center">
        {text ?? t('Components.listState.failed')}
      </Text>
      {onRetry && (
        <Button emphasis="medium" size="sm" text={t('Components.listState.retry')} onPress={onRetry} />
      )}
    </Layout>
  )
}

export const renderFailure = (onRetry: () => void, text?: string): SectionRow => ({
  key: `failure-${text}`,
  content: <Failure onRetry={onRetry} text={text} />,
})

/** The rows of a group while they load; `group` tells their keys from those of others. */
export const renderLoading = (Skeleton: ComponentType, group: string, count = 3): SectionRow[] =>
  Array.from({ length: count }, (_, index) => ({
    key: `${LOADING}-${group}-${index}`,
    content: (
      <Layout {...ROW_SPACING}>
        <Skeleton />
      </Layout>
    ),
  }))

const styles = StyleSheet.create({
  buttonPlaceholder: { height: DROPDOWN_BUTTON_PLACEHOLDER_HEIGHT },
})
