/*
 * Shows an explanation from the route's params in a bottom sheet, with a link below it when there
 * is a URL or an article to open.
 */
import { openSupportService } from '@veltra/support/openSupportService'
import { CircleIcon } from '@veltra/design/circle-icon'
import { Help } from '@veltra/design/icons/Help'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { BottomSheet } from '../bottom-sheet'
import type { SimpleTooltipPanelParams } from './panelParams'

const openExplanation = async ({ linkURL, linkSupportArticleId }: SimpleTooltipPanelParams) => {
  // The URL goes first. Without one, or when openFullUrl resolves to something falsy, the article
  // is opened instead if there is an id; a rejection ends the function before it gets that far.
  const isOpened = !!linkURL && (await openSupportService.openFullUrl(linkURL))
  if (!isOpened && linkSupportArticleId) await openSupportService.openArticle(linkSupportArticleId)
}

/** Explains one thing, and leads to more about it. */
export const SimpleTooltipPanel = () => {
  const params = useParams<Routes.SimpleTooltipPanel>()
  // LabelWithTooltip sends its text already translated and gives no title, so the sheet shows what
  // it receives as it is.
  const { title, text, linkText, linkURL, linkSupportArticleId, isModal } = params
  return (
    <BottomSheet title={title} isInsideModal={isModal}>
      <Layout align="start" gap={5}>
        <CircleIcon icon={Help} size="md" />
        <Text type="body1" tone="neutral">
          {text}
        </Text>
        {(linkURL || linkSupportArticleId) && (
          <Text tone="brand" accessibilityRole="link" onPress={() => void openExplanation(params)}>
            {linkText}
          </Text>
        )}
      </Layout>
    </BottomSheet>
  )
}
