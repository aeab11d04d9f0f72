import { recordError } from '@veltra/app-shared/recordError'
import { openLink } from '@veltra/platform/links'
import { useOpenSupportPressHandler } from '@veltra/support/useOpenSupportPressHandler'
import { isExternalUrlValid } from '../state/isExternalUrlValid'
import { ThemedLabel, type ThemedLabelProps } from './ThemedLabel'

/** Leads to a page of the exchange, and nowhere else. */
export const ExternalLinkTextButton = ({ link, ...props }: ThemedLabelProps & { link: string }) => (
  <ThemedLabel
    color="textLink"
    accessibilityRole="link"
    onPress={() => {
      if (isExternalUrlValid(link)) openLink(link).catch(recordError)
    }}
    {...props}
  />
)

export const OpenSupportTextButton = (props: ThemedLabelProps) => {
  const { handlePress } = useOpenSupportPressHandler()
  return <ThemedLabel color="textLink" accessibilityRole="link" onPress={handlePress} {...props} />
}
