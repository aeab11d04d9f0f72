/*
 * Shows the same instructions in two frames, a full screen and a sheet. In both, `method` drives
 * the body and the button together: while it is undefined the body shows a loader and the button
 * is disabled, and once it is there the lines appear and the button works. Nothing is fetched by
 * the frames themselves, so the caller has to pass the method when it arrives.
 */
import type { ComponentType, ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { AssetIcon } from '@veltra/design/asset-icon'
import { Button } from '@veltra/design/button'
import { Foundation } from '@veltra/design/Foundation'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text, type TextType } from '@veltra/design/text'
import { FundingMode } from '../fundingMode'
import type { FundingMethodRecord, FundingSDKMethod } from '../methods/types'
import { FundingNavBar } from './FundingNavBar'
import { FundingNavBarVariant } from './fundingTitles'
import { InstructionLines } from './InstructionLines'
import { MethodsLoad } from './MethodsLoad'

interface InstructionsProps {
  /** The exchange code. */
  asset: string
  /** Writes a decimal text as an amount of the asset. */
  formatAsset: (amount: string) => string
  /** Absent while it loads. */
  method?: FundingMethodRecord | FundingSDKMethod
  onConfirm: () => void
}

/**
 * Tells the two shapes apart by the mere presence of `models`. A plain record must never get a
 * property of that name, or `models.method` would be read from it.
 */
const isSDKMethod = (method: FundingMethodRecord | FundingSDKMethod): method is FundingSDKMethod =>
  'models' in method

const Instructions = ({
  titleType,
  ...props
}: Omit<InstructionsProps, 'onConfirm'> & { titleType: TextType }) => {
  const { t } = useTranslation()
  // The props still hold `method` when they are spread into `InstructionLines`, so the explicit
  // `method` has to come after the spread to replace it with the plain record. An SDK method also
  // brings its own processing time; for a plain record undefined is passed, and the time is worked
  // out from the network.
  const { method } = props
  return (
    <Layout gap={5}>
      <Text type={titleType} textAlign="center" accessibilityRole="header">
        {t('COMMON.INSTRUCTIONS')}
      </Text>
      {method ? (
        <InstructionLines
          {...props}
          method={isSDKMethod(method) ? method.models.method : method}
          processingTime={isSDKMethod(method) ? method.texts.processingTime : undefined}
        />
      ) : (
        <MethodsLoad />
      )}
    </Layout>
  )
}

/** Nobody confirms what they haven't been shown yet. */
const Confirm = ({ method, onConfirm }: Pick<InstructionsProps, 'method' | 'onConfirm'>) => {
  const { t } = useTranslation()
  return <Button text={t('COMMON.I_UNDERSTAND')} disabled={!method} onPress={onConfirm} />
}

/**
 * Both callbacks replace what `FundingNavBar` does by itself, so the caller must do the leaving
 * and the opening of help. Going back is not passed on and stays with the bar.
 */
export type BaseDepositInstructionsViewProps = InstructionsProps & {
  onClose: () => void
  onSupport: () => void
}

/** What users have to know before they see a deposit address, as a screen. */
export const BaseDepositInstructionsView = ({
  onConfirm,
  onClose,
  onSupport,
  ...props
}: BaseDepositInstructionsViewProps) => (
  <Screen
    scrollable
    header={
      <FundingNavBar
        variant={FundingNavBarVariant.DepositInstructions}
        mode={FundingMode.Deposit}
        asset={props.asset}
        onClose={onClose}
        onSupport={onSupport}
      />
    }
    footer={
      <Layout spacingHorizontal={5}>
        <Confirm method={props.method} onConfirm={onConfirm} />
      </Layout>
    }
  >
    <Screen.ScrollView contentContainerStyle={styles.content}>
      <AssetIcon asset={props.asset} size="xl" alignSelf="center" />
      <Instructions titleType="heading4" {...props} />
    </Screen.ScrollView>
  </Screen>
)

/**
 * `sheet` is renamed to `Sheet` where it is used, because JSX takes lower-case tags for built-in
 * elements. Pass the same component on each render: a new one would make React unmount the
 * contents and mount them again.
 */
export type BaseDepositInstructionsPanelProps = InstructionsProps & {
  onDismiss: () => void
  /** What the panel is drawn into. */
  sheet: ComponentType<{ onDismiss?: () => void; footer?: ReactNode; children?: ReactNode }>
}

/** The same as a sheet. */
export const BaseDepositInstructionsPanel = ({
  onConfirm,
  onDismiss,
  sheet: Sheet,
  ...props
}: BaseDepositInstructionsPanelProps) => (
  <Sheet onDismiss={onDismiss} footer={<Confirm method={props.method} onConfirm={onConfirm} />}>
    <Instructions titleType="heading5" {...props} />
  </Sheet>
)

const styles = StyleSheet.create({
  content: { padding: Foundation.spacing[5], gap: Foundation.spacing[5] },
})
