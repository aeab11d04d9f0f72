import type { ReactElement } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button, type ButtonProps } from '../button'
import { ShadowView, useContainerShadow } from '../container'
import { DismissButton } from '../icon-button'
import { Layout } from '../layout'
import { Text } from '../text'
import { color } from '../tokens/colors'
import { borderRadius, spacing } from '../tokens/metrics'

export type BannerButton = Pick<ButtonProps, 'text' | 'onPress' | 'emphasis' | 'testID'>

export type ConsumerBannerProps = {
  title?: string
  text?: string
  icon?: ReactElement
  /** At most two are shown. */
  buttonPropsList?: readonly BannerButton[]
  /** Fills the end of the banner, such as a picture. */
  endContainer?: ReactElement
  onDismiss?: () => void
  dismissButtonTestId?: string
  testID?: string
}

export const ConsumerBanner = ({
  title,
  text,
  icon,
  buttonPropsList = [],
  endContainer,
  onDismiss,
  dismissButtonTestId,
  testID,
}: ConsumerBannerProps) => {
  return (
    <ShadowView
      shadow={useContainerShadow({ elevation: '2' })}
      borderRadius={borderRadius[6]}
      testID={testID}
    >
      <View style={styles.box}>
        <View style={styles.start}>
          {icon}
          <View style={[styles.texts, !!icon && styles.beside, !!onDismiss && !endContainer && styles.clear]}>
            {!!title && <Text type="label2">{title}</Text>}
            {!!text && (
              <Layout shrink spacingTop={2} spacingEnd={3}>
                <Text type="body2" tone="neutral">
                  {text}
                </Text>
              </Layout>
            )}
          </View>
          {buttonPropsList.length > 0 && (
            <View style={styles.buttons}>
              {buttonPropsList.slice(0, 2).map((button, index) => (
                <Button key={index} {...button} size="sm" tone="primary" />
              ))}
            </View>
          )}
        </View>
        <View style={styles.end}>{endContainer}</View>
        {onDismiss && (
          <View style={styles.dismiss}>
            <DismissButton emphasis="medium" size="xs" onPress={onDismiss} testID={dismissButtonTestId} />
          </View>
        )}
      </View>
    </ShadowView>
  )
}

const styles = StyleSheet.create({
  box: {
    flexGrow: 1,
    flexDirection: 'row',
    minHeight: 154,
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: borderRadius[6],
    borderColor: color.grey['opacity-8'],
    backgroundColor: color.purple['opacity-12'],
  },
  start: {
    flex: 1,
    justifyContent: 'space-between',
    paddingLeft: spacing[5],
    paddingVertical: spacing[5],
  },
  texts: { flexGrow: 1 },
  beside: { flexDirection: 'row', alignItems: 'flex-end' },
  // Of the dismiss button.
  clear: { paddingRight: spacing[7] },
  buttons: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing[3],
    marginTop: spacing[4],
    // As wide as the text above.
    marginRight: spacing[3],
  },
  end: {
    flexDirection: 'row',
    alignItems: 'center',
    overflow: 'hidden',
    marginLeft: spacing[3],
  },
  dismiss: { position: 'absolute', top: spacing[3], right: spacing[3], zIndex: 100 },
})
