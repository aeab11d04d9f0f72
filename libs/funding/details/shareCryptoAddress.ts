import i18next from 'i18next'
import { ToastService } from '@veltra/common-components/toast'
import { shareText } from '@veltra/platform/share'

/** Offers a text to other apps. Where there are none, it can be pasted, and the user hears of it. */
export const offerText = async (text: string, title: string) => {
  try {
    const outcome = await shareText(text, title)
    if (outcome === 'copied') {
      ToastService.show({ tone: 'positive', title: i18next.t('Shared.copiedToClipboard') })
    }
  } catch {
    // The user has closed the list of apps.
  }
}

interface SharedAddress {
  address?: string
  tag?: string
  memo?: string
}

/** An address without its tag or memo would lose the money. */
export const shareCryptoAddress = (method: { name?: string } | undefined, shared: SharedAddress) => {
  const { address = '', tag, memo } = shared
  return offerText(
    [address, tag || memo].filter(part => part !== undefined && part !== '').join('\n'),
    method?.name ?? '',
  )
}
