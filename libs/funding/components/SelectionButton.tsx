import { memo, type ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { Card } from '@veltra/design/card'
import { Foundation } from '@veltra/design/Foundation'
import { IconButton } from '@veltra/design/icon-button'
import { Edit } from '@veltra/design/icons/Edit'
import { Trash } from '@veltra/design/icons/Trash'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { Touchable } from '@veltra/design/touchable'
import { ChangeButton } from './ChangeButton'

export interface SelectionButtonProps {
  isLoading?: boolean
  leftNode?: ReactNode
  rightNode?: ReactNode
  title?: string
  titleIcon?: ReactNode
  description?: string
  onPress?: () => void
  /** Offers to edit and to delete, in place of choosing anew. */
  isEditing?: boolean
  onEdit?: () => void
  onDelete?: () => void
}

const Actions = ({ isEditing, onEdit, onDelete, onPress }: SelectionButtonProps) => {
  const { t } = useTranslation()
  if (!isEditing) return onPress ? <ChangeButton onPress={onPress} /> : null
  const look = { size: 'md', emphasis: 'medium' } as const
  return (
    <Layout horizontal gap={3}>
      <IconButton {...look} icon={Edit} accessibilityLabel={t('Shared.edit')} onPress={onEdit} />
      <IconButton {...look} icon={Trash} accessibilityLabel={t('Shared.delete')} onPress={onDelete} />
    </Layout>
  )
}

/** What has been chosen from a list, or an entry of it. */
export const SelectionButton = memo((props: SelectionButtonProps) => {
  const { isLoading, leftNode, rightNode, title, titleIcon, description, onPress } = props
  if (isLoading) {
    return (
      <Card>
        <SkeletonLoader width={192} height={36} />
      </Card>
    )
  }
  return (
    <Card>
      <Touchable
        holdsControls
        accessibilityLabel={[title, description].filter(Boolean).join(', ')}
        disabled={!onPress}
        onPress={onPress}
        activeOpacity={0.6}
        style={styles.row}
      >
        {leftNode}
        <Layout flex>
          <Layout horizontal align="center" gap={2}>
            {!!title && (
              <Layout shrink>
                <Text numberOfLines={1}>{title}</Text>
              </Layout>
            )}
            {titleIcon}
          </Layout>
          {!!description && (
            <Text type="body2" tone="neutral">
              {description}
            </Text>
          )}
        </Layout>
        {rightNode}
        <Actions {...props} />
      </Touchable>
    </Card>
  )
})

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Foundation.spacing[4] },
})
