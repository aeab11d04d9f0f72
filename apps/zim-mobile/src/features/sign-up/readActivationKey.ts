/** The key of a link that ends in "/activate-account?key=…". */
export const readActivationKey = (url: string) => {
  const [address = '', query = ''] = url.split('#', 1).join('').split('?')
  const keys = new URLSearchParams(query).getAll('key')
  return address.endsWith('/activate-account') && keys.length === 1 ? keys[0] : undefined
}
