import { canOpenLink, openLink } from '@veltra/platform/links'

/** Whether the address was opened: nothing happens where nothing on the device can open it. */
export const openFullUrl = async (url: string) => {
  const canOpen = await canOpenLink(url)
  if (canOpen) await openLink(url)
  return canOpen
}
