/*
 * Wraps the filters given as children in a bottom sheet, with an even gap between them and a
 * translated name for screen readers.
 */
import { useTranslation } from 'react-i18next'
import { Layout } from '@veltra/design/layout'
import { BottomSheet, type BottomSheetProps } from '../bottom-sheet'

export type FilterPanelProps = Pick<BottomSheetProps, 'children' | 'isInsideModal'>

/** The sheet that holds the filters of a list. */
export const FilterPanel = ({ children, isInsideModal }: FilterPanelProps) => {
  const { t } = useTranslation()
  return (
    <BottomSheet isInsideModal={isInsideModal} accessibilityLabel={t('Shared.filters')}>
      <Layout gap={4} spacingTop={2}>
        {children}
      </Layout>
    </BottomSheet>
  )
}
