import type { CountryInfo } from '@veltra/api/operations/locale'

const createPattern = (format: string) => {
  try {
    return new RegExp(`^(?:${format})$`, 'i')
  } catch {
    // What nobody can read forbids nothing.
    return undefined
  }
}

/** Whether post codes of the country look like it. Where it has none, or nobody knows them, anything will do. */
export const isPostCodeValid = (postCode: string, localeInfo?: CountryInfo) =>
  !localeInfo?.zip_format || (createPattern(localeInfo.zip_format)?.test(postCode.trim()) ?? true)
