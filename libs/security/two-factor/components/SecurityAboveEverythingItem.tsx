/*
 * Draws an entry with an icon, a title, a text and a button below them. It holds no state and
 * leaves to the caller where the button leads.
 */
import { Button } from '@veltra/design/button'
import { CircleIcon } from '@veltra/design/circle-icon'
import type { IconComponent } from '@veltra/design/icons/core/createIconComponent'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'

/**
 * All fields are required, so an entry can't appear without its button.
 */
export interface SecurityAboveEverythingItemProps {
  icon: IconComponent
  /**
   * Runs on the button only; the rest of the entry doesn't react to presses.
   */
  onPressButton: () => void
  translations: { title: string; text: string; buttonText: string }
}

/** Leads to one source of information about security. */
export const SecurityAboveEverythingItem = ({
  icon,
  onPressButton,
  translations,
}: SecurityAboveEverythingItemProps) => (
  <Layout horizontal align="start" gap={4}>
    <CircleIcon size="md" tone="primary" icon={icon} />
    <Layout shrink align="start" gap={1}>
      <Text type="label1">{translations.title}</Text>
      <Text type="body2" tone="neutral">
        {translations.text}
      </Text>
      <Button size="md" emphasis="none" text={translations.buttonText} onPress={onPressButton} />
    </Layout>
  </Layout>
)
