import FormData from 'react-native/Libraries/Network/FormData'

/** A phone's form names its files by their addresses; the phone itself reads them as it sends. */
const readForm = (form: FormData) => {
  const body = new NodeFormData()
  for (const part of form.getParts()) {
    if ('string' in part) body.append(part.fieldName, part.string)
    else body.append(part.fieldName, new Blob([part.uri]), part.name)
  }
  return body
}
const NodeFormData = globalThis.FormData

/** As much of the phones' client as sends something with its progress. */
class PhoneRequest {
  private method = ''
  private url = ''
  private readonly headers = new Headers()
  upload: { onprogress?: (event: { loaded: number; total: number }) => void } = {}
  onload?: () => void
  onerror?: () => void
  status = 0
  statusText = ''
  responseText = ''
  private replyHeaders = ''

  open(method: string, url: string) {
    Object.assign(this, { method, url })
  }
  setRequestHeader(name: string, value: string) {
    this.headers.set(name, value)
  }
  getAllResponseHeaders() {
    return this.replyHeaders
  }
  abort() {
    this.onload = undefined
  }
  send(form: FormData) {
    this.upload.onprogress?.({ loaded: 1, total: 2 })
    void fetch(this.url, { method: this.method, headers: this.headers, body: readForm(form) }).then(
      async response => {
        this.status = response.status
        this.responseText = await response.text()
        this.replyHeaders = [...response.headers].map(header => header.join(': ')).join('\r\n')
        this.onload?.()
      },
      () => this.onerror?.(),
    )
  }
}

Object.assign(globalThis, { FormData, XMLHttpRequest: PhoneRequest })
