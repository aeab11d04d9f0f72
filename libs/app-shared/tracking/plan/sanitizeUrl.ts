// Part of the package's interface; the app's own screens don't call these.

/** The query's parameters, with the values hidden of those that are named, in lower case. */
export const sanitizeQueryParams = (query: string, names: readonly string[]) => {
  const hide = ([name, value]: [string, string]) => [
    name,
    names.includes(name.toLowerCase()) ? '****' : value,
  ]
  return new URLSearchParams([...new URLSearchParams(query)].map(hide))
}

/** The address as an event may tell it. */
export const sanitizeUrl = (address: string, names: readonly string[]) => {
  const { pathname, search: fullSearch } = new URL(address)
  const query = sanitizeQueryParams(fullSearch, names).toString()
  const search = query && `?${query}`
  return { name: pathname, search, url: address.replace(/\?[^#]*/, () => search) }
}
